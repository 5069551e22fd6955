import { type ReactNode, useEffect } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'
import Animated, {
  cancelAnimation,
  Easing,
  useAnimatedStyle,
  useReducedMotion,
  useSharedValue,
  withRepeat,
  withTiming,
} from 'react-native-reanimated'
import { type Track, valueAt } from './track'

interface IdleProps {
  children: ReactNode
  /** One thing moves at a time on a screen; the others pass false. */
  active?: boolean
  style?: StyleProp<ViewStyle>
}

interface Idle {
  readonly lengthMs: number
  readonly scaleX: Track
  readonly scaleY: Track
  /** A share of the character's height. */
  readonly lift: Track
}

const BREATH: Idle = {
  lengthMs: 3200,
  scaleX: [
    [0, 1],
    [1500, 0.992],
    [3200, 1],
  ],
  scaleY: [
    [0, 1],
    [1500, 1.025],
    [3200, 1],
  ],
  lift: [],
}

const JOY: Idle = {
  lengthMs: 1500,
  scaleX: [
    [0, 1],
    [140, 1.05],
    [320, 0.97],
    [620, 0.98],
    [720, 1.04],
    [900, 1],
  ],
  scaleY: [
    [0, 1],
    [140, 0.93],
    [320, 1.04],
    [620, 1.03],
    [720, 0.95],
    [900, 1],
  ],
  lift: [
    [140, 0],
    [380, 0.07, 'settling'],
    [620, 0, 'rising'],
  ],
}

/** A character that waits: it breathes by 2 to 3 %, its feet stay where they are. */
export function Breathing(props: IdleProps) {
  return <Idling idle={BREATH} {...props} />
}

/** A winner who can't keep still. */
export function Bouncing(props: IdleProps) {
  return <Idling idle={JOY} {...props} />
}

function Idling({ idle, children, active = true, style }: IdleProps & { idle: Idle }) {
  const still = useReducedMotion()
  const clock = useSharedValue(0)
  const height = useSharedValue(0)
  const moves = active && !still

  useEffect(() => {
    if (!moves) return undefined
    const round = { duration: idle.lengthMs, easing: Easing.linear }
    clock.set(withRepeat(withTiming(idle.lengthMs, round), -1))
    return () => {
      cancelAnimation(clock)
      clock.set(0)
    }
  }, [moves, idle, clock])

  const moving = useAnimatedStyle(() => ({
    transform: [
      { translateY: -valueAt(idle.lift, clock.get()) * height.get() },
      { scaleX: valueAt(idle.scaleX, clock.get()) },
      { scaleY: valueAt(idle.scaleY, clock.get()) },
    ],
  }))
  return (
    <Animated.View
      style={[style, { transformOrigin: 'bottom' }, moving]}
      onLayout={({ nativeEvent }) => {
        height.set(nativeEvent.layout.height)
      }}
    >
      {children}
    </Animated.View>
  )
}
