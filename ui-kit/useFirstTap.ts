import { useRef } from 'react'
import { SECOND_TAP_WITHIN_MS } from './SecondTapGuard'

/** For what one tap chooses and the next gives back: the second of two quick taps belongs to the first. */
export function useFirstTap(press: () => void): () => void {
  const lastTapAt = useRef(0)
  return () => {
    const isSecond = Date.now() - lastTapAt.current < SECOND_TAP_WITHIN_MS
    lastTapAt.current = Date.now()
    if (!isSecond) press()
  }
}
