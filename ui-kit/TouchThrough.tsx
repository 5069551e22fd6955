import type { ComponentProps } from 'react'
import Animated from 'react-native-reanimated'

interface TouchThroughProps extends ComponentProps<typeof Animated.View> {
  /** Without it nothing on the layer is there for fingers and screen readers either. */
  isActive?: boolean
}

/** A moving layer that takes only the touches on what it holds; the others reach what lies below. */
export function TouchThrough({ isActive = true, ...props }: TouchThroughProps) {
  return (
    <Animated.View
      // Properties, since browsers drop them from an animated style.
      pointerEvents={isActive ? 'box-none' : 'none'}
      aria-hidden={!isActive}
      {...props}
    />
  )
}
