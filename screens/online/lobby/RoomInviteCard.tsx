import { useEffect, useRef } from 'react'
import { useTranslation } from 'react-i18next'
import { Image, View } from 'react-native'
import Animated, {
  Easing,
  FadeInDown,
  FadeOutUp,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withSequence,
  withTiming,
} from 'react-native-reanimated'
import { resultImages } from '@/core/artwork'
import { fonts, withAlpha } from '@/core/palette'
import { useVibration } from '@/services/vibration'
import { BouncePressable } from '@/ui-kit/BouncePressable'
import { ShareUploadIcon } from '@/ui-kit/icons'
import { LEFT_TO_RIGHT } from '@/ui-kit/leftToRight'
import { shadow } from '@/ui-kit/shadow'
import { useStageSize } from '@/ui-kit/stageSize'
import { Text } from '@/ui-kit/Text'
import { TouchSlop } from '@/ui-kit/TouchSlop'
import { createStyles, useTheme } from '@/ui-kit/theme'
import { useAnnounced } from '@/ui-kit/useAnnounced'
import { InviteQrCode } from './InviteQrCode'
import { useCopiedCode } from './useCopiedCode'

const PEEK_DELAY_MS = 450
const RISE = { duration: 340, easing: Easing.out(Easing.cubic) }
const SETTLE = { duration: 180, easing: Easing.inOut(Easing.quad) }
const MAKE_ROOM = { duration: 260, easing: Easing.inOut(Easing.quad) }
/** Wholly behind the card. */
const HIDDEN_AT = 90
const LABEL_APPEARS = FadeInDown.duration(200).withInitialValues({
  transform: [{ translateY: 10 }],
})
const LABEL_LEAVES = FadeOutUp.duration(140)
const CODE_SLOP = 8
/** The smallest phones show a smaller code, so that the players' names stand clear of the button. */
const SMALL_QR = { least: 96, most: 128, besides: 464 }
const SMALL_TABLET_QR = 150
const FLAT_QR = 112

/** How much room the card leaves to the players: the fox ducks, and at last the letters move beside the squares. */
export type InviteLayout = 'poster' | 'compact' | 'flat'

interface RoomInviteCardProps {
  code: string
  link: string
  layout: InviteLayout
  onShare: () => void
}

/** The poster of the party: the fox holds up the room's code, to be read and scanned across a table. */
export function RoomInviteCard({ code, link, layout, onShare }: RoomInviteCardProps) {
  const { t } = useTranslation()
  const { isPhone, isShort } = useTheme()
  const styles = useStyles()
  const { triggerVibration } = useVibration()
  const { isCopied, copy } = useCopiedCode(code)
  useAnnounced(isCopied && t('online.code_copied'))
  const { height } = useStageSize()
  const isFlat = layout === 'flat'
  const isCompact = layout !== 'poster'
  const qrSize = {
    poster: isPhone ? 155 : 188,
    compact: isPhone
      ? Math.max(SMALL_QR.least, Math.min(SMALL_QR.most, height - SMALL_QR.besides))
      : SMALL_TABLET_QR,
    flat: FLAT_QR,
  }[layout]
  const headroom = isCompact || isShort ? 14 : isPhone ? 66 : 80
  const place = useAnimatedStyle(() => ({ marginTop: withTiming(headroom, MAKE_ROOM) }))
  return (
    <Animated.View style={[styles.place, place]}>
      <PeekingFox isHidden={isCompact} />
      <Image
        source={resultImages.hand}
        accessible={false}
        style={[styles.hand, styles.leftHand, isFlat && styles.flatHand]}
      />
      <Image
        source={resultImages.hand}
        accessible={false}
        style={[styles.hand, styles.rightHand, isFlat && styles.flatHand]}
      />
      <View style={[styles.card, isFlat && styles.flatCard]}>
        <InviteQrCode link={link} size={qrSize} />
        <View style={[styles.panel, isFlat && styles.flatPanel]}>
          <View style={[styles.codeArea, isFlat && styles.flatCodeArea]}>
            <CodeLabel text={t(isCopied ? 'online.code_copied' : 'online.room_code')} />
            <BouncePressable
              aria-label={t('online.copy_code_label', { code })}
              hitSlop={CODE_SLOP}
              onPress={() => {
                triggerVibration()
                void copy()
              }}
              style={LEFT_TO_RIGHT}
            >
              <TouchSlop size={CODE_SLOP} />
              <Text
                aria-hidden
                allowFontScaling={false}
                style={[styles.code, isFlat && styles.flatCode]}
              >
                {code}
              </Text>
            </BouncePressable>
          </View>
          <BouncePressable
            aria-label={t('for_friends_modal.share')}
            onPress={() => {
              triggerVibration()
              onShare()
            }}
            style={styles.share}
          >
            <ShareUploadIcon size={isPhone ? 24 : 28} />
          </BouncePressable>
        </View>
      </View>
    </Animated.View>
  )
}

function PeekingFox({ isHidden }: { isHidden: boolean }) {
  const styles = useStyles()
  const offset = useSharedValue(24)
  useEffect(() => {
    offset.set(
      isHidden
        ? withTiming(HIDDEN_AT, MAKE_ROOM)
        : withDelay(PEEK_DELAY_MS, withSequence(withTiming(-7, RISE), withTiming(-3, SETTLE))),
    )
  }, [offset, isHidden])
  const peek = useAnimatedStyle(() => ({ transform: [{ translateY: offset.get() }] }))
  return (
    <Animated.View style={[styles.fox, peek]}>
      <Image
        source={resultImages.charImposterWin}
        accessible={false}
        resizeMode="contain"
        style={{ width: '100%', height: '100%' }}
      />
    </Animated.View>
  )
}

/** A new text rises into the place of the old one. */
function CodeLabel({ text }: { text: string }) {
  const styles = useStyles()
  const firstText = useRef<string | null>(text)
  if (text !== firstText.current) firstText.current = null
  return (
    <View style={styles.labelLine}>
      <Animated.View
        key={text}
        entering={firstText.current === null ? LABEL_APPEARS : undefined}
        exiting={LABEL_LEAVES}
        style={{ position: 'absolute', start: 0 }}
      >
        <Text style={styles.label}>{text}</Text>
      </Animated.View>
    </View>
  )
}

const useStyles = createStyles(({ colors, isPhone, isShort }) => ({
  place: { alignSelf: 'center', width: isPhone ? 283 : 340 },
  fox: {
    position: 'absolute',
    alignSelf: 'center',
    top: isPhone ? -66 : -80,
    width: isPhone ? 110 : 132,
    height: isPhone ? 93 : 112,
  },
  hand: {
    position: 'absolute',
    top: isPhone ? 88 : 105,
    width: isPhone ? 49 : 59,
    height: isPhone ? 24 : 29,
  },
  leftHand: { left: isPhone ? -30 : -36, transform: [{ rotate: '90deg' }] },
  rightHand: { right: isPhone ? -30 : -36, transform: [{ rotate: '-90deg' }] },
  card: {
    alignItems: 'center',
    gap: isShort ? 8 : 16,
    paddingTop: isShort ? 10 : 18,
    paddingBottom: 10,
    paddingHorizontal: 10,
    borderRadius: 34,
    backgroundColor: colors.white,
    ...shadow(colors.red950, 8, 12, 0.35),
  },
  panel: {
    alignSelf: 'stretch',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingVertical: isShort ? 4 : isPhone ? 10 : 14,
    paddingStart: 20,
    paddingEnd: 12,
    borderRadius: 26,
    backgroundColor: colors.violet950,
  },
  codeArea: { flex: 1, alignItems: 'flex-start' },
  flatHand: { top: 54 },
  flatCard: { flexDirection: 'row', gap: 10, paddingTop: 10 },
  flatPanel: {
    flex: 1,
    flexDirection: 'column',
    paddingVertical: 6,
    paddingStart: 12,
  },
  flatCodeArea: { flex: 0, alignSelf: 'stretch' },
  flatCode: { fontSize: 28, lineHeight: 34, letterSpacing: 3 },
  labelLine: { height: isPhone ? 18 : 22, alignSelf: 'stretch' },
  label: {
    color: withAlpha(colors.white, 0.7),
    fontFamily: fonts.semiBold,
    fontSize: isPhone ? 12 : 15,
  },
  code: {
    color: colors.white,
    fontFamily: fonts.extraBold,
    fontSize: isPhone ? 32 : 40,
    lineHeight: isPhone ? 38 : 48,
    letterSpacing: isPhone ? 9 : 10.2,
    marginRight: isPhone ? -9 : -10,
  },
  share: {
    width: isPhone ? 48 : 56,
    height: isPhone ? 48 : 56,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 28,
    backgroundColor: colors.white,
  },
}))
