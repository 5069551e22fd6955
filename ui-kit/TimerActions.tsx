import { useTranslation } from 'react-i18next'
import { type GestureResponderEvent, View } from 'react-native'
import { PrimaryButton } from './PrimaryButton'
import { createStyles, useTheme } from './theme'
import { useFirstTap } from './useFirstTap'

const GAP = 12

export interface TimerActionsProps {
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
  const styles = useStyles()
  const togglePause = useFirstTap(onTogglePause)
  const width = Math.min(isPhone ? 150 : 165, (contentWidth - GAP) / 2)
  const look = { variant: 'whiteOutline', width, disabled } as const
  return (
    <View style={styles.row}>
      <PrimaryButton
        {...look}
        title={isPaused ? t('common.resume') : t('common.pause')}
        onPress={togglePause}
      />
      <PrimaryButton {...look} title={t('common.vote')} onPress={onVote} />
    </View>
  )
}

const useStyles = createStyles(() => ({
  row: { flexDirection: 'row', justifyContent: 'center', gap: GAP },
}))
