import type { ViewStyle } from 'react-native'
import { withAlpha } from '@/core/palette'

/** A shadow that falls straight down: soft, and in a color of its own on every platform. */
export function shadow(
  color: string,
  offset: number,
  radius: number,
  opacity: number,
): Pick<ViewStyle, 'boxShadow'> {
  return { boxShadow: `0px ${offset}px ${radius * 2}px ${withAlpha(color, opacity)}` }
}
