import type { GestureResponderEvent } from 'react-native'

/** Where a player has tapped, when, and when the game has handled it. */
interface Tap {
  /** Not a number for keys and screen readers: such a tap lies near no other. */
  readonly x: number
  readonly y: number
  readonly at: number
  readonly handledAt: number
}

/** Keys and TalkBack press without a place. VoiceOver taps like a finger, in the middle of the control. */
export const isByFinger = (press: object): boolean => 'pageX' in press

/** Phones tell when the finger lifted, and that serves for both times. */
export const tapOf = ({ nativeEvent }: GestureResponderEvent): Tap => ({
  x: isByFinger(nativeEvent) ? nativeEvent.pageX : Number.NaN,
  y: nativeEvent.pageY,
  at: nativeEvent.timestamp,
  handledAt: nativeEvent.timestamp,
})

/** Gestures run on the interface thread and aren't told when the finger came down: it is just now. */
export function touchedAt() {
  'worklet'
  return Date.now()
}

/** The time on the clock of `touchedAt`. The one of `tapOf` counts from the phone's start. */
export const now = () => Date.now()
