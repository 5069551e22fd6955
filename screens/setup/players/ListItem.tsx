import { type ReactNode, useEffect } from 'react'
import Animated, {
  Easing,
  Keyframe,
  LinearTransition,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withSpring,
  withTiming,
} from 'react-native-reanimated'

const SPRING = { damping: 26, stiffness: 280, mass: 0.9 }
const FADE_IN = { duration: 180 }
const ENTERS_LOWER_BY = 10
const SMALL = 0.94

const FADE_OUT = new Keyframe({
  from: { opacity: 1, transform: [{ scale: 1 }] },
  to: { opacity: 0, transform: [{ scale: SMALL }], easing: Easing.in(Easing.quad) },
}).duration(160)

const MOVE = LinearTransition.springify()
  .damping(SPRING.damping)
  .stiffness(SPRING.stiffness)
  .mass(SPRING.mass)

interface ListItemProps {
  /** In ms. */
  enterDelay: number
  children: ReactNode
}

/** Something in a list that pops up, makes room for others and shrinks away. */
export function ListItem({ enterDelay, children }: ListItemProps) {
  const presence = useSharedValue(0)
  const rise = useSharedValue(0)

  // biome-ignore lint/correctness/useExhaustiveDependencies: only the delay at its first drawing counts.
  useEffect(() => {
    presence.set(withDelay(enterDelay, withTiming(1, FADE_IN)))
    rise.set(withDelay(enterDelay, withSpring(1, SPRING)))
  }, [])

  const entering = useAnimatedStyle(() => ({
    opacity: presence.get(),
    transform: [
      { translateY: (1 - rise.get()) * ENTERS_LOWER_BY },
      { scale: SMALL + (1 - SMALL) * rise.get() },
    ],
  }))
  return (
    <Animated.View exiting={FADE_OUT} layout={MOVE}>
      <Animated.View style={entering}>{children}</Animated.View>
    </Animated.View>
  )
}
