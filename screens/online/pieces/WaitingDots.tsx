import { memo, useEffect } from 'react'
import { View } from 'react-native'
import Animated, {
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withRepeat,
  withTiming,
} from 'react-native-reanimated'
import { colors } from '@/core/palette'

const RESTING_OPACITY = 0.35
const HALF_PULSE = { duration: 450 }
const NEXT_DOT_AFTER_MS = 220

interface WaitingDotsProps {
  color?: string
  size?: number
  gap?: number
}

/** Three dots that pulse in a wave. */
export const WaitingDots = memo(function WaitingDots({
  color = colors.white,
  size = 8,
  gap = 6,
}: WaitingDotsProps) {
  return (
    <View style={{ flexDirection: 'row', gap }}>
      {[0, 1, 2].map((i) => (
        <Dot key={i} color={color} size={size} delay={i * NEXT_DOT_AFTER_MS} />
      ))}
    </View>
  )
})

function Dot({ color, size, delay }: { color: string; size: number; delay: number }) {
  const opacity = useSharedValue(RESTING_OPACITY)
  useEffect(() => {
    opacity.set(withDelay(delay, withRepeat(withTiming(1, HALF_PULSE), -1, true)))
  }, [opacity, delay])
  const pulse = useAnimatedStyle(() => ({ opacity: opacity.get() }))
  return (
    <Animated.View
      style={[{ width: size, height: size, borderRadius: size / 2, backgroundColor: color }, pulse]}
    />
  )
}
