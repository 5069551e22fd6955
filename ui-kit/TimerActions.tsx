import { useTranslation } from 'react-i18next'
import { type GestureResponderEvent, StyleSheet, View } from 'react-native'
import { BUTTON_GAP, NewButtons } from './NewButtons'
import { PrimaryButton } from './PrimaryButton'
import { useTheme } from './theme'
import { useFirstTap } from './useFirstTap'

interface TimerActionsProps {
  isPaused: boolean
  onTogglePause: (event: GestureResponderEvent) => void
  onVote: (event: GestureResponderEvent) => void
  disabled?: boolean
  /** Nobody sees or presses them any more. The focus may stay until the ballot takes it. */
  isOver?: boolean
}

/** Pause and vote, under a running discussion. */
export function TimerActions({
  isPaused,
  onTogglePause,
  onVote,
  disabled = false,
  isOver = false,
}: TimerActionsProps) {
  const { t } = useTranslation()
  const { isPhone, contentWidth } = useTheme()
  const togglePause = useFirstTap(onTogglePause)
  const width = Math.min(isPhone ? 150 : 165, (contentWidth - BUTTON_GAP) / 2)
  const look = { variant: 'whiteOutline', width, disabled } as const
  return (
    <View style={isOver && styles.over}>
      <NewButtons>
        <PrimaryButton
          {...look}
          title={isPaused ? t('common.resume') : t('common.pause')}
          onPress={isOver ? undefined : togglePause}
        />
        <PrimaryButton {...look} title={t('common.vote')} onPress={isOver ? undefined : onVote} />
      </NewButtons>
    </View>
  )
}

const styles = StyleSheet.create({ over: { opacity: 0, pointerEvents: 'none' } })
