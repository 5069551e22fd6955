import Animated, { useAnimatedStyle } from 'react-native-reanimated'
import { colors, withAlpha } from '@/core/palette'
import { useWings } from '@/ui-kit/stageSize'
import type { BlurredBackdropProps } from './BlurredBackdrop'

const BLUR = { backdropFilter: 'blur(12px)' }

export function BlurredBackdrop({ opacity }: BlurredBackdropProps) {
  const fade = useAnimatedStyle(() => ({ opacity: opacity.get() }))
  // The gift lies on the stage, what is behind it fills the window.
  const marginHorizontal = -useWings()
  return (
    <Animated.View
      style={[
        {
          position: 'absolute',
          inset: 0,
          marginHorizontal,
          backgroundColor: withAlpha(colors.black, 0.7),
          pointerEvents: 'none',
          ...BLUR,
        },
        fade,
      ]}
    />
  )
}
