import { View } from 'react-native'

/** Browsers know no `hitSlop`: an unseen layer inside the control takes the touches around it. */
export function TouchSlop({ size }: { size: number }) {
  return size > 0 ? <View style={{ position: 'absolute', inset: -size }} /> : null
}
