import Animated, { useAnimatedStyle } from 'react-native-reanimated'
import { colors, withAlpha } from '@/core/palette'
import type { BlurredBackdropProps } from './BlurredBackdrop'

const BLUR = { backdropFilter: 'blur(12px)' }

export function BlurredBackdrop({ opacity }: BlurredBackdropProps) {
  const fade = useAnimatedStyle(() => ({ opacity: opacity.get() }))
  return (
    <Animated.View
      style={[
        {
          position: 'absolute',
          inset: 0,
          backgroundColor: withAlpha(colors.black, 0.7),
          pointerEvents: 'none',
          ...BLUR,
        },
        fade,
      ]}
    />
  )
}
