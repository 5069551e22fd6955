import { useEffect } from 'react'
import { View } from 'react-native'
import Animated, {
  cancelAnimation,
  Easing,
  ReduceMotion,
  type SharedValue,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated'
import Svg, { Path } from 'react-native-svg'
import { CheckedPattern } from './backgrounds/CheckedPattern'
import { useFullStageSize, useWings } from './stageSize'
import { createStyles, useTheme } from './theme'
import { useLatest } from './useLatest'

const PATTERN_OPACITY = 0.25
const WAVE_LENGTH = 78
const WAVE_HEIGHT = 11
/** How far the waves travel sideways while the bar rises over the whole screen. */
const WAVE_TRAVEL = 6 * WAVE_LENGTH

interface ProgressOverlayProps {
  isPaused: boolean
  /** Whole seconds. */
  timeRemaining: number
}

/** Red punch that rises over the screen until the time is up, and stands still while it is paused. */
export function ProgressOverlay({ isPaused, timeRemaining }: ProgressOverlayProps) {
  const styles = useStyles()
  const { colors } = useTheme()
  const { height } = useFullStageSize()
  const progress = useSharedValue(0)
  const secondsLeft = useLatest(timeRemaining)

  useEffect(() => {
    if (isPaused) {
      cancelAnimation(progress)
      return
    }
    progress.set(
      withTiming(1, {
        duration: secondsLeft.current * 1000,
        easing: Easing.linear,
        // The punch shows the time, so it rises evenly with reduced motion, too.
        reduceMotion: ReduceMotion.Never,
      }),
    )
  }, [isPaused, progress])

  const marginHorizontal = -useWings()
  const fullHeight = height + 2 * WAVE_HEIGHT
  const rise = useAnimatedStyle(
    () => ({ transform: [{ translateY: -progress.get() * fullHeight }] }),
    [fullHeight],
  )
  return (
    <View style={[styles.screen, { marginHorizontal }]}>
      <Animated.View style={[styles.bar, { height: fullHeight }, rise]}>
        <Wave color={colors.red600} progress={progress} lag={0.5} />
        <Wave color={colors.red380} progress={progress} lag={0} />
        <View style={styles.body}>
          <CheckedPattern opacity={PATTERN_OPACITY} />
        </View>
      </Animated.View>
    </View>
  )
}

interface WaveProps {
  color: string
  progress: SharedValue<number>
  /** By what share of a wave it stays behind. */
  lag: number
}

function Wave({ color, progress, lag }: WaveProps) {
  const width = useFullStageSize().width + 2 * useWings()
  const styles = useStyles()
  const waves = Math.ceil((width + WAVE_TRAVEL) / WAVE_LENGTH) + 1
  const half = WAVE_LENGTH / 2
  const crest = `q${half / 2} ${-WAVE_HEIGHT} ${half} 0t${half} 0`
  const length = waves * WAVE_LENGTH
  const drift = useAnimatedStyle(
    () => ({
      transform: [{ translateX: -lag * WAVE_LENGTH - progress.get() * WAVE_TRAVEL }],
    }),
    [lag],
  )
  return (
    <Animated.View style={[styles.wave, drift]}>
      <Svg aria-hidden width={length} height={2 * WAVE_HEIGHT + 1}>
        <Path
          fill={color}
          d={`M0 ${WAVE_HEIGHT}${crest.repeat(waves)}V${2 * WAVE_HEIGHT + 1}H0Z`}
        />
      </Svg>
    </Animated.View>
  )
}

const useStyles = createStyles(({ colors }) => ({
  screen: { position: 'absolute', inset: 0, overflow: 'hidden', pointerEvents: 'none' },
  bar: { position: 'absolute', top: '100%', start: 0, end: 0 },
  wave: { position: 'absolute', top: 0, left: 0 },
  body: {
    position: 'absolute',
    top: 2 * WAVE_HEIGHT,
    bottom: 0,
    start: 0,
    end: 0,
    backgroundColor: colors.red380,
  },
}))
