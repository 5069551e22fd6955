import { View } from 'react-native'
import type { TouchSlopProps } from './TouchSlop'

/** Browsers know no `hitSlop`: an unseen layer inside the control takes the touches around it. */
export function TouchSlop({ size }: TouchSlopProps) {
  if (size <= 0) return null
  return <View style={{ position: 'absolute', inset: -size }} />
}
