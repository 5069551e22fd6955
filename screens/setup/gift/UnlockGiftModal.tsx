import type { ReactNode } from 'react'
import { useTranslation } from 'react-i18next'
import { Image, type ImageSourcePropType, View } from 'react-native'
import Animated, { useAnimatedStyle } from 'react-native-reanimated'
import { MysteryTwistVariant } from '@/core/experiments'
import { colors, fonts, withAlpha } from '@/core/palette'
import type { TextKey } from '@/core/textKey'
import { useIsRTL } from '@/services/language/direction'
import { PrimaryButton, TextLinkButton } from '@/ui-kit'
import { GradientView } from '@/ui-kit/GradientView'
import { Highlighted } from '@/ui-kit/Highlighted'
import { ModalBackgroundRed } from '@/ui-kit/ModalBackgroundRed'
import { Overlay } from '@/ui-kit/Overlay'
import { Reachable } from '@/ui-kit/Reachable'
import { RoomForPicture } from '@/ui-kit/RoomForPicture'
import { useFullStageSize } from '@/ui-kit/stageSize'
import { Text } from '@/ui-kit/Text'
import { createStyles, useTheme } from '@/ui-kit/theme'
import { useModalAnimation } from '@/ui-kit/useModalAnimation'
import { useGiftUnlockFlow } from './useGiftUnlockFlow'

const GLOW = `radial-gradient(circle 150px at 50% 50%, ${withAlpha(colors.white, 0.3)} 0%, ${withAlpha(colors.white, 0)} 100%)`

export interface UnlockGiftModalProps {
  visible: boolean
  /** Called when the sheet has left. */
  onClose: () => void
  /** Called as soon as the unlock is stored. */
  onUnlocked: () => void
}

/** The gift on a sheet: first closed, then open. */
export function UnlockGiftModal({ visible, onClose, onUnlocked }: UnlockGiftModalProps) {
  const { t } = useTranslation()
  const { isPhone } = useTheme()
  const styles = useStyles()
  const isRTL = useIsRTL()
  const { slideAnim, fadeAnim, translateX, handleClose, navigateToView } = useModalAnimation(
    visible,
    onClose,
  )
  const flow = useGiftUnlockFlow({
    visible,
    variant: MysteryTwistVariant.V1,
    showCongrats: () => navigateToView(isRTL ? 'right' : 'left'),
    onUnlocked,
    close: handleClose,
  })
  const sheet = useAnimatedStyle(() => ({
    opacity: fadeAnim.get(),
    transform: [{ translateY: slideAnim.get() }],
  }))
  const strip = useAnimatedStyle(() => ({ transform: [{ translateX: translateX.get() }] }))

  return (
    <Overlay
      visible={visible}
      title={t(flow.isOpened ? 'mystery_twist.congrats_title' : 'mystery_twist.gift_title')}
      // The gift is left through its own buttons only.
      onClose={() => {}}
      closesOnTap={false}
      dim={0.5}
      fade={fadeAnim}
    >
      <Animated.View style={[styles.sheet, sheet]}>
        <ModalBackgroundRed />
        <Animated.View style={[styles.strip, strip]}>
          <GiftPage
            titleKey="mystery_twist.gift_title"
            textKey="mystery_twist.gift_description"
            picture={require('@/assets/images/mystery-twist/gift-closed.png')}
            pictureSize={isPhone ? 160 : 200}
            isShown={!flow.isOpened}
          >
            <PrimaryButton
              title={t('mystery_twist.gift_review_us')}
              onPress={flow.handleReviewUs}
            />
            <TextLinkButton
              color={colors.white}
              title={t('common.skip')}
              onPress={flow.handleSkip}
            />
          </GiftPage>
          <GiftPage
            titleKey="mystery_twist.congrats_title"
            textKey="mystery_twist.congrats_description"
            picture={require('@/assets/images/mystery-twist/gift-opened.png')}
            pictureSize={isPhone ? 230 : 270}
            isShown={flow.isOpened}
          >
            <PrimaryButton
              title={t('mystery_twist.congrats_button')}
              onPress={flow.handleContinue}
            />
          </GiftPage>
        </Animated.View>
      </Animated.View>
    </Overlay>
  )
}

interface GiftPageProps {
  titleKey: TextKey
  textKey: TextKey
  picture: ImageSourcePropType
  /** The most that it takes, in both directions. */
  pictureSize: number
  /** The other page lies beside the screen. */
  isShown: boolean
  /** The buttons. */
  children: ReactNode
}

function GiftPage({ titleKey, textKey, picture, pictureSize, isShown, children }: GiftPageProps) {
  const { t } = useTranslation()
  const styles = useStyles()
  const { width } = useFullStageSize()
  return (
    <Reachable when={isShown} style={[styles.page, { width }]}>
      <Text role="heading" style={styles.title}>
        {t(titleKey)}
      </Text>
      <Text style={styles.text}>
        <Highlighted textKey={textKey} style={styles.highlight} />
      </Text>
      <RoomForPicture style={styles.pictureArea}>
        <GradientView gradient={GLOW} style={styles.glow} />
        <Image
          source={picture}
          resizeMode="contain"
          style={{ flexShrink: 1, width: pictureSize, height: pictureSize }}
        />
      </RoomForPicture>
      <View style={styles.buttons}>{children}</View>
    </Reachable>
  )
}

const useStyles = createStyles(({ isPhone, isLow }) => ({
  sheet: {
    position: 'absolute',
    bottom: 0,
    start: 0,
    end: 0,
    height: isPhone ? 520 : 600,
    maxHeight: '100%',
    borderTopStartRadius: 30,
    borderTopEndRadius: 30,
    overflow: 'hidden',
  },
  strip: { flex: 1, flexDirection: 'row' },
  page: { alignItems: 'center', paddingTop: isLow ? 16 : 32, paddingHorizontal: 24 },
  title: {
    color: colors.white,
    fontFamily: fonts.title,
    fontSize: isPhone ? 28 : 32,
    textAlign: 'center',
  },
  text: {
    marginTop: 12,
    color: colors.white,
    fontFamily: fonts.medium,
    fontSize: isPhone ? 18 : 20,
    lineHeight: isPhone ? 24 : 26,
    textAlign: 'center',
  },
  highlight: { fontFamily: fonts.bold },
  pictureArea: { alignItems: 'center', justifyContent: 'center' },
  glow: { position: 'absolute', width: 300, height: 300, pointerEvents: 'none' },
  buttons: { alignItems: 'center', gap: 12, paddingBottom: isLow ? 16 : isPhone ? 40 : 70 },
}))
