import { View } from 'react-native'
import { withAlpha } from '@/core/palette'
import { ActiveDotIcon } from '@/ui-kit'
import { createStyles, useTheme } from '@/ui-kit/theme'
import { BEATS, useRevealIntro } from './useRevealIntro'

const SLOTS = Array.from({ length: BEATS }, (_, slot) => slot)

/** One dot lights up with every beat. */
export function ProgressDots({ onComplete }: { onComplete: () => void }) {
  const { isPhone } = useTheme()
  const styles = useStyles()
  const beats = useRevealIntro(onComplete)
  return (
    <View style={styles.row}>
      {SLOTS.map((slot) => (
        <View key={slot} style={styles.slot}>
          {beats > slot ? <ActiveDotIcon size={isPhone ? 11 : 13} /> : <View style={styles.dot} />}
        </View>
      ))}
    </View>
  )
}

const useStyles = createStyles(({ colors, isPhone }) => {
  const slot = isPhone ? 11 : 13
  const dot = isPhone ? 10 : 12
  return {
    row: { flexDirection: 'row', gap: 7 },
    slot: { width: slot, height: slot, alignItems: 'center', justifyContent: 'center' },
    dot: {
      width: dot,
      height: dot,
      borderRadius: dot / 2,
      backgroundColor: withAlpha(colors.white, 0.25),
    },
  }
})
