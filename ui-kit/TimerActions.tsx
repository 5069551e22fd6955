import { useTranslation } from 'react-i18next'
import type { GestureResponderEvent } from 'react-native'
import { BUTTON_GAP, NewButtons } from './NewButtons'
import { PrimaryButton } from './PrimaryButton'
import { useTheme } from './theme'

interface TimerActionsProps {
  isPaused: boolean
  onTogglePause: (event: GestureResponderEvent) => void
  onVote: (event: GestureResponderEvent) => void
  disabled?: boolean
}

/** Pause and vote, under a running discussion. */
export function TimerActions({
  isPaused,
  onTogglePause,
  onVote,
  disabled = false,
}: TimerActionsProps) {
  const { t } = useTranslation()
  const { isPhone, contentWidth } = useTheme()
  const width = Math.min(isPhone ? 150 : 165, (contentWidth - BUTTON_GAP) / 2)
  const look = { variant: 'whiteOutline', width, disabled } as const
  return (
    <NewButtons>
      <PrimaryButton
        {...look}
        title={isPaused ? t('common.resume') : t('common.pause')}
        onPress={onTogglePause}
      />
      <PrimaryButton {...look} title={t('common.vote')} onPress={onVote} />
    </NewButtons>
  )
}
