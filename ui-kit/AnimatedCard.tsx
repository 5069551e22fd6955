import type { ReactNode, Ref } from 'react'
import type { PressableProps, StyleProp, View, ViewStyle } from 'react-native'
import { useAnimatedStyle, useSharedValue, withSpring, withTiming } from 'react-native-reanimated'
import { colors } from '@/core/palette'
import { HapticFeedbackType, useVibration } from '@/services/vibration'
import { AnimatedPressable } from './AnimatedPressable'
import { shadow } from './shadow'

const SINK_SPRING = { damping: 25, stiffness: 194, mass: 1 }
const RISE_SPRING = { damping: 19, stiffness: 212, mass: 1 }
const PRESSED = { scale: 0.98, opacity: 0.92 }
const SINK_FADE_MS = 150
const RISE_FADE_MS = 300

interface AnimatedCardProps
  extends Omit<PressableProps, 'style' | 'children' | 'onPressIn' | 'onPressOut'> {
  ref?: Ref<View>
  children?: ReactNode
  style?: StyleProp<ViewStyle>
  width?: number
  height?: number
  marginBottom?: number
  hapticType?: HapticFeedbackType
  onPressIn?: () => void
  onPressOut?: () => void
}

/** A card that sinks a little while it is pressed. */
export function AnimatedCard({
  onPress,
  children,
  style,
  width,
  height,
  marginBottom = 16,
  hapticType = HapticFeedbackType.Light,
  onPressIn,
  onPressOut,
  ...pressable
}: AnimatedCardProps) {
  const { triggerVibration } = useVibration()
  const scale = useSharedValue(1)
  const opacity = useSharedValue(1)
  const motion = useAnimatedStyle(() => ({
    opacity: opacity.get(),
    transform: [{ scale: scale.get() }],
  }))
  return (
    <AnimatedPressable
      role="button"
      {...pressable}
      onPress={(event) => {
        triggerVibration(hapticType)
        onPress?.(event)
      }}
      onPressIn={() => {
        onPressIn?.()
        scale.set(withSpring(PRESSED.scale, SINK_SPRING))
        opacity.set(withTiming(PRESSED.opacity, { duration: SINK_FADE_MS }))
      }}
      onPressOut={() => {
        onPressOut?.()
        scale.set(withSpring(1, RISE_SPRING))
        opacity.set(withTiming(1, { duration: RISE_FADE_MS }))
      }}
      style={[{ width, height, marginBottom }, shadow(colors.black, 6, 6, 0.25), style, motion]}
    >
      {children}
    </AnimatedPressable>
  )
}
