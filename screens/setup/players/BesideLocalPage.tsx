import type { ReactNode } from 'react'
import { type SharedValue, useAnimatedStyle } from 'react-native-reanimated'
import { useIsRTL } from '@/services/language/direction'
import { useStageSize, useWings } from '@/ui-kit/stageSize'
import { TouchThrough } from '@/ui-kit/TouchThrough'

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
  // In a wide window the layer would stay visible beside the game.
  const fades = useWings() > 0
  const position = useAnimatedStyle(() => {
    const distance = localIndex - progress.get()
    return {
      opacity: fades ? 1 - Math.min(1, 2 * Math.abs(distance)) : 1,
      transform: [{ translateX: distance * width * direction }],
    }
  }, [localIndex, width, direction, fades])
  return (
    <TouchThrough style={[{ position: 'absolute', inset: 0 }, position]}>{children}</TouchThrough>
  )
}
