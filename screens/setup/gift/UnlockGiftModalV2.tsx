import { type ReactNode, type RefObject, useEffect, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { View } from 'react-native'
import Animated, {
  Easing,
  type SharedValue,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withTiming,
} from 'react-native-reanimated'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { scheduleOnRN } from 'react-native-worklets'
import { MysteryTwistVariant } from '@/core/experiments'
import { fonts, withAlpha } from '@/core/palette'
import { takeSnapshot } from '@/platform/snapshot'
import { PrimaryButton } from '@/ui-kit'
import { Highlighted } from '@/ui-kit/Highlighted'
import { Overlay } from '@/ui-kit/Overlay'
import { Pressable } from '@/ui-kit/Pressable'
import { Reachable } from '@/ui-kit/Reachable'
import { ScenePlayer } from '@/ui-kit/scenes/ScenePlayer'
import { useSceneControl } from '@/ui-kit/scenes/sceneControl'
import { Text } from '@/ui-kit/Text'
import { createStyles, useTheme } from '@/ui-kit/theme'
import { useHeldFor } from '@/ui-kit/useHeldFor'
import { BlurredBackdrop } from './BlurredBackdrop'
import type { UnlockGiftModalProps } from './UnlockGiftModal'
import { useGiftUnlockFlow } from './useGiftUnlockFlow'

const EASING = Easing.bezier(0.5, 0, 0.5, 1)
const FADE_400 = { duration: 400, easing: EASING }
const FADE_300 = { duration: 300, easing: EASING }
const GIFT_DELAY_MS = 100
/** The clown springs out before the words come. */
const CONGRATS_DELAY_MS = 1200

interface UnlockGiftModalV2Props extends UnlockGiftModalProps {
  /** What is seen, blurred, behind the gift. */
  backdropSourceRef: RefObject<View | null>
}

/** The moving gift over the blurred screen. */
export function UnlockGiftModalV2({
  visible,
  onClose,
  onUnlocked,
  backdropSourceRef,
}: UnlockGiftModalV2Props) {
  const { t } = useTranslation()
  const { isPhone } = useTheme()
  const styles = useStyles()
  const insets = useSafeAreaInsets()
  const scene = useSceneControl<'Gift' | 'Clown'>()
  const [stage, setStage] = useState<'intro' | 'gift' | 'congrats'>('intro')
  const [snapshot, setSnapshot] = useState<string | null>(null)
  const hasClownSprungOut = useHeldFor(stage === 'congrats', CONGRATS_DELAY_MS)
  const backdrop = useSharedValue(0)
  const gift = useSharedValue(0)
  const congrats = useSharedValue(0)
  const sceneFade = useAnimatedStyle(() => ({ opacity: backdrop.get() }))

  useEffect(() => {
    if (!visible) return undefined
    const showGift = () => {
      setStage('gift')
      scene.fire('Gift')
    }
    let isWanted = true
    // Without a picture the dark layer alone covers the screen.
    const picture = takeSnapshot(backdropSourceRef).catch(() => null)
    picture.then((taken) => {
      if (!isWanted) return
      setSnapshot(taken)
      backdrop.set(withTiming(1, FADE_400, (ended) => ended && scheduleOnRN(showGift)))
      gift.set(withDelay(GIFT_DELAY_MS, withTiming(1, FADE_400)))
    })
    return () => {
      isWanted = false
    }
  }, [visible, backdropSourceRef, scene, backdrop, gift])

  const finish = () => {
    setStage('intro')
    setSnapshot(null)
    onClose()
  }
  const flow = useGiftUnlockFlow({
    visible,
    variant: MysteryTwistVariant.V2,
    showCongrats: () => {
      setStage('congrats')
      scene.fire('Clown')
      gift.set(withTiming(0, FADE_300))
      congrats.set(withDelay(CONGRATS_DELAY_MS, withTiming(1, FADE_300)))
    },
    onUnlocked,
    close: () => {
      congrats.set(withTiming(0, FADE_400))
      backdrop.set(withTiming(0, FADE_400, (ended) => ended && scheduleOnRN(finish)))
    },
  })

  return (
    <Overlay
      visible={visible}
      title={t(flow.isOpened ? 'mystery_twist.congrats_title' : 'mystery_twist.gift_title_v2')}
      // The gift is left through its own buttons only.
      onClose={() => {}}
      closesOnTap={false}
      dim={0}
      fade={backdrop}
    >
      <BlurredBackdrop snapshot={snapshot} opacity={backdrop} />
      <View style={styles.column}>
        {!isPhone && <View style={styles.spacer} />}
        <Animated.View style={[styles.sceneBox, sceneFade]}>
          {stage !== 'intro' && <ScenePlayer scene="gift" control={scene} style={styles.scene} />}
        </Animated.View>
        <View style={styles.texts}>
          <Group opacity={gift} isActive={stage === 'gift'}>
            <Text role="heading" style={styles.giftTitle}>
              <Highlighted textKey="mystery_twist.gift_title_v2" style={styles.pink} />
            </Text>
            <Text style={styles.text}>
              <Highlighted textKey="mystery_twist.gift_description_v2" style={styles.boldPink} />
            </Text>
          </Group>
          <View style={styles.congratsTexts}>
            <Group opacity={congrats} isActive={stage === 'congrats'}>
              <Text role="heading" style={styles.congratsTitle}>
                {t('mystery_twist.congrats_title')}
              </Text>
              <Text style={styles.text}>
                <Highlighted
                  textKey="mystery_twist.congrats_description_v2"
                  style={styles.boldPink}
                />
              </Text>
            </Group>
          </View>
        </View>
        <View style={styles.spacer} />
        <View style={styles.buttons}>
          <Group opacity={gift} isActive={stage === 'gift'}>
            <View
              style={[styles.giftButtons, { paddingBottom: (isPhone ? 8 : 28) + insets.bottom }]}
            >
              <PrimaryButton
                variant="whiteOutline"
                title={t('mystery_twist.gift_review_us')}
                onPress={flow.handleReviewUs}
              />
              <Pressable role="button" onPress={flow.handleSkip} style={styles.skip}>
                <Text style={styles.skipLabel}>{t('common.skip')}</Text>
              </Pressable>
            </View>
          </Group>
          <View style={[styles.congratsButton, { bottom: (isPhone ? 18 : 38) + insets.bottom }]}>
            <Group opacity={congrats} isActive={hasClownSprungOut}>
              <PrimaryButton
                variant="whiteOutline"
                title={t('mystery_twist.congrats_button')}
                onPress={flow.handleContinue}
              />
            </Group>
          </View>
        </View>
      </View>
    </Overlay>
  )
}

interface GroupProps {
  opacity: SharedValue<number>
  /** Takes touches, and is there for screen readers. */
  isActive: boolean
  children: ReactNode
}

/** What fades as one layer. */
function Group({ opacity, isActive, children }: GroupProps) {
  const styles = useStyles()
  const fade = useAnimatedStyle(() => ({ opacity: opacity.get() }))
  return (
    <Animated.View
      needsOffscreenAlphaCompositing
      pointerEvents={isActive ? 'auto' : 'none'}
      style={fade}
    >
      <Reachable when={isActive} style={styles.group}>
        {children}
      </Reachable>
    </Animated.View>
  )
}

const useStyles = createStyles(({ colors, isPhone, horizontalPadding }) => {
  const sideSpace = isPhone ? 24 : 1.5 * horizontalPadding
  return {
    column: { flex: 1 },
    spacer: { flex: 1 },
    sceneBox: {
      flexShrink: 1,
      alignSelf: 'center',
      width: isPhone ? '100%' : 520,
      aspectRatio: 367 / 395,
      pointerEvents: 'none',
    },
    scene: { flex: 1 },
    texts: {
      alignSelf: 'center',
      width: '100%',
      maxWidth: isPhone ? undefined : 520 + 2 * sideSpace,
      paddingHorizontal: sideSpace,
    },
    congratsTexts: {
      position: 'absolute',
      top: 42,
      start: sideSpace,
      end: sideSpace,
      pointerEvents: 'box-none',
    },
    group: { alignItems: 'center', gap: 16 },
    giftTitle: {
      color: colors.white,
      fontFamily: fonts.title,
      fontSize: isPhone ? 34 : 40,
      lineHeight: isPhone ? 40 : 48,
      textAlign: 'center',
    },
    congratsTitle: {
      color: colors.white,
      fontFamily: fonts.title,
      fontSize: isPhone ? 32 : 38,
      lineHeight: isPhone ? 36 : 44,
      textAlign: 'center',
    },
    text: {
      color: colors.white,
      fontFamily: fonts.semiBold,
      fontSize: isPhone ? 20 : 22,
      lineHeight: isPhone ? 26 : 30,
      textAlign: 'center',
    },
    pink: { color: colors.pink400 },
    boldPink: { color: colors.pink400, fontFamily: fonts.bold },
    buttons: { paddingTop: 12 },
    giftButtons: { alignItems: 'center' },
    skip: {
      width: isPhone ? 243 : 308,
      height: 65,
      alignItems: 'center',
      justifyContent: 'center',
    },
    skipLabel: {
      color: withAlpha(colors.white, 0.7),
      fontFamily: fonts.title,
      fontSize: isPhone ? 18 : 20,
      lineHeight: isPhone ? 20 : 24,
      textDecorationLine: 'underline',
    },
    congratsButton: { position: 'absolute', start: 0, end: 0, pointerEvents: 'box-none' },
  }
})
