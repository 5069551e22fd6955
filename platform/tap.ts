import type { GestureResponderEvent } from 'react-native'

/** Where a player has tapped, when the finger came down, and when the tap was heard. */
interface Tap {
  readonly x: number
  readonly y: number
  readonly at: number
  readonly heardAt: number
}

/** Screen readers press without a finger: such a tap lies near no other. */
export const tapOf = ({ nativeEvent }: GestureResponderEvent): Tap => ({
  x: nativeEvent.pageX,
  y: nativeEvent.pageY,
  at: nativeEvent.timestamp,
  heardAt: nativeEvent.timestamp,
})
