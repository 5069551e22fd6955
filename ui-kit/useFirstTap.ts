import { useRef } from 'react'
import type { GestureResponderEvent } from 'react-native'
import { SECOND_TAP_WITHIN_MS } from '@/core/limits'

/** For what a second tap would undo, such as a choice: ignores the second of two quick taps. */
export function useFirstTap(press: (event: GestureResponderEvent) => void) {
  const lastTapAt = useRef(Number.NEGATIVE_INFINITY)
  return (event: GestureResponderEvent) => {
    // The touch's own time: a busy phone hears of two quick taps far apart.
    const isSecond = event.timeStamp - lastTapAt.current < SECOND_TAP_WITHIN_MS
    lastTapAt.current = event.timeStamp
    if (!isSecond) press(event)
  }
}
