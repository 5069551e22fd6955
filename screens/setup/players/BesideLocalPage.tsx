import type { ReactNode } from 'react'
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated'
import { useIsRTL } from '@/services/language/direction'
import { useStageSize } from '@/ui-kit/stageSize'

interface BesideLocalPageProps {
  localIndex: number
  /** The page position. */
  progress: SharedValue<number>
  children: ReactNode
}

/** A layer over the whole screen that leaves and comes back together with the local page. */
export function BesideLocalPage({ localIndex, progress, children }: BesideLocalPageProps) {
  const { width } = useStageSize()
  const direction = useIsRTL() ? -1 : 1
  const position = useAnimatedStyle(
    () => ({ transform: [{ translateX: (localIndex - progress.get()) * width * direction }] }),
    [localIndex, width, direction],
  )
  return (
    // A property, since browsers drop "box-none" from an animated style.
    <Animated.View pointerEvents="box-none" style={[{ position: 'absolute', inset: 0 }, position]}>
      {children}
    </Animated.View>
  )
}
