import { type ReactNode, useEffect } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'
import Animated, {
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withSpring,
  withTiming,
} from 'react-native-reanimated'

const STEP_MS = 70
/** Whatever stands further down a list comes together with this one. */
const LAST_OWN_STEP = 5

/** How an element comes into view. */
export interface Entrance {
  readonly delayMs: number
  readonly fadeMs: number
  readonly fromScale: number
  /** How far below its place it starts. */
  readonly fromBelow: number
  readonly spring: { readonly damping: number; readonly stiffness: number; readonly mass: number }
}

const delayOf = (position: number, firstMs: number) =>
  firstMs + STEP_MS * Math.min(position, LAST_OWN_STEP)

/** Rows come up from below, one after another. */
export const riseIn = (position: number): Entrance => ({
  delayMs: delayOf(position, 300),
  fadeMs: 220,
  fromScale: 0.96,
  fromBelow: 14,
  spring: { damping: 26, stiffness: 280, mass: 0.9 },
})

/** Badges spring up in their place, one after another. */
export const popIn = (position: number): Entrance => ({
  delayMs: delayOf(position, 220),
  fadeMs: 160,
  fromScale: 0.4,
  fromBelow: 0,
  spring: { damping: 14, stiffness: 320, mass: 0.7 },
})

interface EnteringProps {
  entrance: Entrance
  style?: StyleProp<ViewStyle>
  children: ReactNode
}

/** Plays an entrance when it is first shown. */
export function Entering({ entrance, style, children }: EnteringProps) {
  const opacity = useSharedValue(0)
  const way = useSharedValue(0)

  // biome-ignore lint/correctness/useExhaustiveDependencies: an element enters once
  useEffect(() => {
    const { delayMs, fadeMs, spring } = entrance
    opacity.set(withDelay(delayMs, withTiming(1, { duration: fadeMs })))
    way.set(withDelay(delayMs, withSpring(1, spring)))
  }, [])

  const { fromScale, fromBelow } = entrance
  const motion = useAnimatedStyle(
    () => ({
      opacity: opacity.get(),
      transform: [
        { translateY: fromBelow * (1 - way.get()) },
        { scale: fromScale + (1 - fromScale) * way.get() },
      ],
    }),
    [fromScale, fromBelow],
  )
  return <Animated.View style={[style, motion]}>{children}</Animated.View>
}
