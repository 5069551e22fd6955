import { View } from 'react-native'
import Animated, { FadeIn, FadeOut } from 'react-native-reanimated'
import { withAlpha } from '@/core/palette'
import { DrawingToolbar } from '@/screens/round/shared/drawing/DrawingToolbar'
import { HapticFeedbackType, useVibration } from '@/services/vibration'
import { createStyles } from '@/ui-kit/theme'
import { WatchingBar } from './WatchingBar'

const COMES = FadeIn.duration(240)
const GOES = FadeOut.duration(180)

interface TurnToolsProps {
  isMyTurn: boolean
  isPaused: boolean
  /** Nothing can be drawn any more in this turn. */
  isLocked: boolean
  color: string
  onColorSelect: (color: string) => void
  onUndo: () => void
  onClear: () => void
}

/** The drawer's colors; a watcher sees in their place that they only watch. */
export function TurnTools({
  isMyTurn,
  isPaused,
  isLocked,
  color,
  onColorSelect,
  onUndo,
  onClear,
}: TurnToolsProps) {
  const styles = useStyles()
  const { triggerVibration } = useVibration()
  const withHaptic =
    <Args extends unknown[]>(haptic: HapticFeedbackType, action: (...args: Args) => void) =>
    (...args: Args) => {
      triggerVibration(haptic)
      action(...args)
    }
  if (!isMyTurn) {
    return (
      <Animated.View key="watching" entering={COMES} exiting={GOES}>
        <WatchingBar dimmed={isPaused} />
      </Animated.View>
    )
  }
  return (
    <Animated.View key="tools" entering={COMES} exiting={GOES}>
      <DrawingToolbar
        color={color}
        onColorSelect={withHaptic(HapticFeedbackType.Selection, onColorSelect)}
        onUndo={withHaptic(HapticFeedbackType.Light, onUndo)}
        onClear={withHaptic(HapticFeedbackType.Light, onClear)}
        disabled={isLocked || isPaused}
        dimmed={isLocked && !isPaused}
      />
      {isPaused && <View style={styles.pauseLayer} />}
    </Animated.View>
  )
}

const useStyles = createStyles(({ colors, isPhone }) => ({
  pauseLayer: {
    position: 'absolute',
    // The toolbar keeps this distance from its neighbours.
    top: isPhone ? 14 : 19,
    bottom: isPhone ? 14 : 19,
    start: 0,
    end: 0,
    borderRadius: 22,
    backgroundColor: withAlpha(colors.black, 0.5),
    pointerEvents: 'none',
  },
}))
