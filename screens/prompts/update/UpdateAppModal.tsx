import { useEffect, useRef, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { Image } from 'react-native'
import { colors, fonts, withAlpha } from '@/core/palette'
import type { EventName } from '@/services/analytics/eventNames'
import { mixpanelService } from '@/services/analytics/mixpanelService'
import { openStorePage } from '@/services/links'
import { HapticFeedbackType, useVibration } from '@/services/vibration'
import { PrimaryButton } from '@/ui-kit'
import { FitText } from '@/ui-kit/FitText'
import { useStageSize } from '@/ui-kit/stageSize'
import { Text } from '@/ui-kit/Text'
import { createStyles, useTheme } from '@/ui-kit/theme'
import { CenteredCard } from '../card/CenteredCard'
import { useCardModalAnimation } from '../card/useCardModalAnimation'
import { dismissSoftUpdate, type UpdatePrompt } from './updatePrompt'

const APPEARS_AFTER_MS = 300

interface UpdateAppModalProps {
  prompt: UpdatePrompt
  /** Called when the card has left. */
  onDismiss: () => void
}

export function UpdateAppModal({ prompt, onDismiss }: UpdateAppModalProps) {
  const { t } = useTranslation()
  const { isPhone } = useTheme()
  const styles = useStyles()
  const { width } = useStageSize()
  const { triggerVibration } = useVibration()
  const [visible, setVisible] = useState(false)
  const { handleClose, ...motion } = useCardModalAnimation(visible, onDismiss)
  const isLeaving = useRef(false)

  useEffect(() => {
    const timer = setTimeout(() => setVisible(true), APPEARS_AFTER_MS)
    return () => clearTimeout(timer)
  }, [])
  useEffect(() => report('update_prompt_shown', prompt), [prompt])

  const close = () => {
    if (isLeaving.current) return
    isLeaving.current = true
    triggerVibration(HapticFeedbackType.Light)
    report('update_prompt_closed', prompt)
    void dismissSoftUpdate(prompt)
    handleClose()
  }
  const update = () => {
    report('update_prompt_tapped', prompt)
    void openStorePage()
  }

  return (
    <CenteredCard
      {...motion}
      visible={visible}
      title={t('modals.update_app.title')}
      width={isPhone ? 300 : Math.min(width * 0.8, 440)}
      onClose={prompt.type === 'soft' ? close : undefined}
    >
      <Image
        source={require('@/assets/images/update-app/illustration.png')}
        resizeMode="contain"
        style={styles.picture}
      />
      <FitText role="heading" minScale={0.6} style={styles.title}>
        {t('modals.update_app.title')}
      </FitText>
      <Text style={styles.subtitle}>{t('modals.update_app.subtitle')}</Text>
      <PrimaryButton
        variant="whiteOutline"
        size="small"
        fullWidth
        title={t('modals.update_app.button')}
        onPress={update}
      />
    </CenteredCard>
  )
}

function report(event: EventName, { type, currentVersion, targetVersion }: UpdatePrompt) {
  mixpanelService.logEvent(event, {
    type,
    current_version: currentVersion,
    target_version: targetVersion,
  })
}

const useStyles = createStyles(({ isPhone }) => ({
  picture: { width: isPhone ? 165 : 200, height: isPhone ? 140 : 170 },
  title: {
    alignSelf: 'stretch',
    marginTop: 12,
    color: colors.white,
    fontFamily: fonts.title,
    fontSize: isPhone ? 26 : 32,
    textAlign: 'center',
  },
  subtitle: {
    marginTop: 6,
    marginBottom: 20,
    color: withAlpha(colors.white, 0.8),
    fontFamily: fonts.medium,
    fontSize: isPhone ? 15 : 18,
    lineHeight: isPhone ? 21 : 25,
    textAlign: 'center',
  },
}))
