import { useRef } from 'react'
import { SECOND_TAP_WITHIN_MS } from '@/core/limits'

/** For what a second tap would undo, such as a choice: ignores the second of two quick taps. */
export function useFirstTap<Args extends unknown[]>(press: (...args: Args) => void) {
  const lastTapAt = useRef(0)
  return (...args: Args) => {
    const isSecond = Date.now() - lastTapAt.current < SECOND_TAP_WITHIN_MS
    lastTapAt.current = Date.now()
    if (!isSecond) press(...args)
  }
}
