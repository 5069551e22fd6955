import type { GestureResponderEvent } from 'react-native'

/** Where a player has tapped, when the finger came down, and when that was heard. */
export interface Tap {
  readonly x: number
  readonly y: number
  readonly at: number
  readonly heardAt: number
}

/** Screen readers press without a place, which is near to none. */
export const tapOf = ({ nativeEvent }: GestureResponderEvent): Tap => ({
  x: nativeEvent.pageX,
  y: nativeEvent.pageY,
  at: nativeEvent.timestamp,
  heardAt: nativeEvent.timestamp,
})
