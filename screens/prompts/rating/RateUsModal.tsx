import { useEffect, useRef } from 'react'
import { useTranslation } from 'react-i18next'
import { Image, View } from 'react-native'
import { colors, fonts, withAlpha } from '@/core/palette'
import { mixpanelService } from '@/services/analytics/mixpanelService'
import { HapticFeedbackType, useVibration } from '@/services/vibration'
import { GradientButton } from '@/ui-kit/GradientButton'
import { Highlighted } from '@/ui-kit/Highlighted'
import { useStageSize } from '@/ui-kit/stageSize'
import { Text } from '@/ui-kit/Text'
import { createStyles, useTheme } from '@/ui-kit/theme'
import { CenteredCard } from '../card/CenteredCard'
import { useCardModalAnimation } from '../card/useCardModalAnimation'
import { CharacterGlow, GradientCallout, RateUsHeart } from './illustrations'
import { useRateUs } from './useRateUs'

interface RateUsModalProps {
  visible: boolean
  source: string
  /** Called when the card has left. */
  onClose: () => void
}

/** Asks those who have finished a game for a rating. */
export function RateUsModal({ visible, source, onClose }: RateUsModalProps) {
  const { t } = useTranslation()
  const { isPhone } = useTheme()
  const styles = useStyles()
  const { width } = useStageSize()
  const { triggerVibration } = useVibration()
  const { handleClose, ...motion } = useCardModalAnimation(visible, onClose)
  const { handleRateUs, markAsShown } = useRateUs()
  const hasAnswered = useRef(false)

  // biome-ignore lint/correctness/useExhaustiveDependencies: reported each time the card comes.
  useEffect(() => {
    if (!visible) return
    hasAnswered.current = false
    void markAsShown()
    mixpanelService.logEvent('rate_us_shown', { source })
  }, [visible])

  /** The first press counts: the card takes a moment to leave. */
  const answer = (action: 'close' | 'rate', after?: () => void) => {
    if (hasAnswered.current) return
    hasAnswered.current = true
    mixpanelService.logEvent('rate_us_action', { source, action })
    handleClose(after)
  }

  return (
    <CenteredCard
      {...motion}
      visible={visible}
      title={t('modals.rate_us.title')}
      width={Math.min(width * 0.8, isPhone ? 340 : 440)}
      onClose={() => {
        triggerVibration(HapticFeedbackType.Light)
        answer('close')
      }}
    >
      <View style={styles.picture}>
        <CharacterGlow width={240} />
        <Image
          source={require('@/assets/images/rate-us/character-stars.png')}
          resizeMode="contain"
          style={styles.character}
        />
      </View>
      <Text role="heading" style={styles.title}>
        <Highlighted textKey="modals.rate_us.title" style={{ color: colors.pink400 }} />
      </Text>
      <Text style={styles.subtitle}>{t('modals.rate_us.subtitle')}</Text>
      <GradientCallout minHeight={isPhone ? 63 : 83} contentPaddingH={16}>
        <RateUsHeart size={24} />
        <Text style={styles.callout}>
          <Highlighted textKey="modals.rate_us.callout" style={styles.stars} />
        </Text>
      </GradientCallout>
      <GradientButton
        title={t('modals.rate_us.button')}
        onPress={() => answer('rate', handleRateUs)}
      />
    </CenteredCard>
  )
}

const useStyles = createStyles(({ isPhone, isLow }) => ({
  picture: { alignItems: 'center', justifyContent: 'center' },
  // The button below stays in sight, also on a phone held sideways.
  character: { width: isPhone ? 170 : 200, height: isLow ? 70 : isPhone ? 160 : 190 },
  title: {
    marginTop: 12,
    color: colors.white,
    fontFamily: fonts.title,
    fontSize: isPhone ? 26 : 32,
    lineHeight: isPhone ? 34 : 42,
    textAlign: 'center',
  },
  subtitle: {
    marginTop: 4,
    marginBottom: 16,
    color: withAlpha(colors.white, 0.8),
    fontFamily: fonts.medium,
    fontSize: isPhone ? 15 : 18,
    lineHeight: isPhone ? 21 : 25,
    textAlign: 'center',
  },
  callout: {
    flexShrink: 1,
    color: colors.white,
    fontFamily: fonts.semiBold,
    fontSize: isPhone ? 13 : 16,
    lineHeight: isPhone ? 18 : 22,
  },
  stars: { color: colors.amber500, fontFamily: fonts.bold },
}))
