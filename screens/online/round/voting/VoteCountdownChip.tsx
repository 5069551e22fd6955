import { View } from 'react-native'
import { withAlpha } from '@/core/palette'
import { createStyles, useTheme } from '@/ui-kit/theme'
import { CountdownRing } from '../../pieces/CountdownRing'

interface VoteCountdownChipProps {
  secondsLeft: number
  totalSeconds: number
}

/** The time left to vote, on the button that ends it. */
export function VoteCountdownChip(countdown: VoteCountdownChipProps) {
  const { colors } = useTheme()
  const styles = useStyles()
  return (
    <View style={styles.chip}>
      <CountdownRing
        {...countdown}
        color={colors.black}
        trackColor={withAlpha(colors.black, 0.32)}
      />
    </View>
  )
}

const useStyles = createStyles(({ colors }) => ({
  chip: { padding: 3, borderRadius: 60, backgroundColor: colors.white },
}))
