import { useEffect } from 'react'
import type { ViewStyle } from 'react-native'
import Animated, {
  cancelAnimation,
  Easing,
  useAnimatedStyle,
  useReducedMotion,
  useSharedValue,
  withRepeat,
  withTiming,
} from 'react-native-reanimated'
import { SparkleIcon } from '@/ui-kit'

interface SparkleProps {
  size: number
  /** Degrees of one turn; the sign is its direction. */
  spin: number
  /** Milliseconds of one turn. */
  duration: number
  style: ViewStyle
}

/** The sizes are those of a column 375 points wide. */
export const SPARKLES: readonly SparkleProps[] = [
  { size: 30, spin: 360, duration: 3430, style: { left: '14%', top: '12%' } },
  { size: 12, spin: -360, duration: 4000, style: { left: '21%', top: '60%' } },
  { size: 21, spin: 360, duration: 4500, style: { right: '10%', top: '46%' } },
  { size: 12, spin: -360, duration: 4000, style: { right: '15%', top: '20%' } },
]

export function Sparkle({ size, spin, duration, style }: SparkleProps) {
  const still = useReducedMotion()
  const angle = useSharedValue(0)
  useEffect(() => {
    if (still) return
    angle.set(0)
    angle.set(withRepeat(withTiming(spin, { duration, easing: Easing.linear }), -1))
    return () => cancelAnimation(angle)
  }, [angle, spin, duration, still])
  const turning = useAnimatedStyle(() => ({ transform: [{ rotate: `${angle.get()}deg` }] }))
  return (
    <Animated.View style={[{ position: 'absolute' }, style, turning]}>
      <SparkleIcon size={size} />
    </Animated.View>
  )
}
