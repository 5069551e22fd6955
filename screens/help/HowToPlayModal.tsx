import { memo, useEffect } from 'react'
import { useTranslation } from 'react-i18next'
import { ScrollView, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import type { GameMode } from '@/core/modes'
import { colors, fonts, withAlpha } from '@/core/palette'
import { mixpanelService } from '@/services/analytics/mixpanelService'
import { ModalCloseButton } from '@/ui-kit'
import { BottomSheet } from '@/ui-kit/BottomSheet'
import { FitText } from '@/ui-kit/FitText'
import { useStageSize } from '@/ui-kit/stageSize'
import { Text } from '@/ui-kit/Text'
import { createStyles, useTheme } from '@/ui-kit/theme'
import { useModalAnimation } from '@/ui-kit/useModalAnimation'
import { HowToPlayIllustration } from './HowToPlayIllustration'
import { HOW_TO_PLAY_STEPS } from './steps'

const MAX_CONTENT_WIDTH = 500

interface HowToPlayModalProps {
  visible: boolean
  /** Called when the sheet has left. */
  onClose: () => void
  mode: GameMode
  /** Sent with the event that reports the view; they win over its own properties. */
  eventProps?: Readonly<Record<string, string | boolean>>
}

/** The rules of a mode in a picture and three steps. */
export const HowToPlayModal = memo(function HowToPlayModal({
  visible,
  onClose,
  mode,
  eventProps,
}: HowToPlayModalProps) {
  const { t } = useTranslation()
  const { isPhone, horizontalPadding } = useTheme()
  const styles = useStyles()
  const { width } = useStageSize()
  const { bottom } = useSafeAreaInsets()
  const motion = useModalAnimation(visible, onClose)
  const close = () => motion.handleClose()

  // biome-ignore lint/correctness/useExhaustiveDependencies: a view is reported when it begins.
  useEffect(() => {
    if (!visible) return
    mixpanelService.logEvent('tutorial_viewed', {
      source: 'game_info_icon',
      game_mode: mode,
      ...eventProps,
    })
  }, [visible])

  const margin = isPhone ? 32 : 2 * horizontalPadding
  return (
    <BottomSheet
      visible={visible}
      title={t('modals.how_to_play.title')}
      onClose={close}
      motion={motion}
      radius={42}
      style={[styles.sheet, { paddingBottom: (isPhone ? 32 : 52) + bottom }]}
    >
      <ModalCloseButton
        onPress={close}
        right={isPhone ? 24 : 32}
        size={isPhone ? 32 : 40}
        iconSize={isPhone ? 14 : 16}
        iconColor={colors.white}
        backgroundColor={withAlpha(colors.white, 0.1)}
      />
      <FitText role="heading" style={styles.title}>
        {t('modals.how_to_play.title')}
      </FitText>
      <HowToPlayIllustration mode={mode} width={Math.min(width - 2 * margin, MAX_CONTENT_WIDTH)} />
      {/* A low window, such as that of a turned phone, has no room for all steps at once. */}
      <ScrollView style={styles.steps} contentContainerStyle={styles.stepsContent}>
        {HOW_TO_PLAY_STEPS[mode].map(({ titleKey, descriptionKey }) => (
          <View key={descriptionKey}>
            <Text style={styles.stepTitle}>{t(titleKey)}</Text>
            <Text style={styles.stepDescription}>{t(descriptionKey)}</Text>
          </View>
        ))}
      </ScrollView>
    </BottomSheet>
  )
})

const useStyles = createStyles(({ isPhone, horizontalPadding }) => ({
  sheet: { alignItems: 'center', gap: 24, paddingTop: isPhone ? 24 : 28 },
  title: {
    alignSelf: 'stretch',
    // In a low window the steps give way.
    flexShrink: 0,
    // Leaves the corner to the button that closes.
    marginHorizontal: isPhone ? 64 : 80,
    color: colors.white,
    fontFamily: fonts.title,
    fontSize: isPhone ? 26 : 32,
    lineHeight: isPhone ? 34 : 42,
    textAlign: 'center',
  },
  steps: {
    width: '100%',
    maxWidth: MAX_CONTENT_WIDTH + (isPhone ? 0 : 4 * horizontalPadding),
    flexGrow: 0,
  },
  stepsContent: {
    paddingHorizontal: isPhone ? 32 : 2 * horizontalPadding,
    gap: 12,
  },
  stepTitle: {
    color: colors.white,
    fontFamily: fonts.title,
    fontSize: isPhone ? 18 : 22,
    lineHeight: isPhone ? 26 : 30,
  },
  stepDescription: {
    color: withAlpha(colors.white, 0.8),
    fontFamily: fonts.medium,
    fontSize: isPhone ? 15 : 18,
    lineHeight: isPhone ? 21 : 25,
  },
}))
