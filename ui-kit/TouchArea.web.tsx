import { type GestureResponderEvent, View } from 'react-native'
import { hears } from './Pressable'
import type { TouchAreaProps } from './TouchArea'

/** A browser's `Pressable` can always take the focus, and a sheet hands it to the first that can. */
export function TouchArea({ onPress, style, children }: TouchAreaProps) {
  const click = { onClick: (event: GestureResponderEvent) => hears(event) && onPress?.() }
  return (
    <View {...click} style={style}>
      {children}
    </View>
  )
}
