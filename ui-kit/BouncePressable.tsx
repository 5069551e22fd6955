import type { Ref } from 'react'
import type { StyleProp, View, ViewStyle } from 'react-native'
import { AnimatedPressable } from './AnimatedPressable'
import type { PressableProps } from './Pressable'
import { type PressFeedbackOptions, usePressFeedback } from './usePressFeedback'

interface BouncePressableProps extends Omit<PressableProps, 'style' | 'onPressIn' | 'onPressOut'> {
  ref?: Ref<View>
  style?: StyleProp<ViewStyle>
  feedback?: PressFeedbackOptions
}

/** A pressable that gives way under the finger, unless nothing would follow. */
export function BouncePressable({ style, feedback, ...rest }: BouncePressableProps) {
  const { animatedStyle, onPressIn, onPressOut } = usePressFeedback(feedback)
  return (
    <AnimatedPressable
      role="button"
      {...rest}
      onPressIn={rest.onPress ? onPressIn : undefined}
      onPressOut={onPressOut}
      style={[style, animatedStyle]}
    />
  )
}
