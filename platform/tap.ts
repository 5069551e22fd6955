import type { GestureResponderEvent } from 'react-native'

/** Where a player has tapped, when the finger came down, and when that was handled. */
interface Tap {
  readonly x: number
  readonly y: number
  readonly at: number
  readonly handledAt: number
}

/** Screen readers press without a finger: such a tap lies near no other. */
export const tapOf = ({ nativeEvent }: GestureResponderEvent): Tap => ({
  x: nativeEvent.pageX,
  y: nativeEvent.pageY,
  at: nativeEvent.timestamp,
  handledAt: nativeEvent.timestamp,
})

/** Gestures run on the interface thread and aren't told when the finger came down: it is just now. */
export function touchedAt() {
  'worklet'
  return Date.now()
}

/** The time on the same clock. */
export const now = () => Date.now()
