import { useCallback, useEffect, useRef, useState } from 'react'
import type { View } from 'react-native'
import {
  ReduceMotion,
  type SharedValue,
  withDelay,
  withSequence,
  withSpring,
  withTiming,
} from 'react-native-reanimated'
import { moveFocusTo } from '@/platform/screenReader'
import { useFullStageSize } from '@/ui-kit/stageSize'
import { AUTO_LIFT, FALL } from './curtainLift'

const RISE_MS = 500
const AUTO_REVEAL_HOLD_MS = 3000

/**
 * Holds the curtain up for those who play by ear or by key. Only while it is up may the secret be
 * read, heard or copied.
 */
export function useLiftWithoutFinger(curtainOffset: SharedValue<number>, onSeen: () => void) {
  const top = -useFullStageSize().height * AUTO_LIFT
  const [isHeldUp, setIsHeldUp] = useState(false)
  /** What lifts the curtain again: the focus goes there from a secret that is covered. */
  const handle = useRef<View>(null)
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined)

  const letGo = useCallback(() => {
    clearTimeout(timer.current)
    setIsHeldUp(false)
  }, [])
  useEffect(() => () => clearTimeout(timer.current), [])

  const lower = () => {
    letGo()
    curtainOffset.set(withSpring(0, FALL))
  }
  const putDown = () => {
    if (isHeldUp) lower()
    moveFocusTo(handle.current)
  }
  const lift = () => {
    onSeen()
    setIsHeldUp(true)
    curtainOffset.set(withTiming(top, { duration: RISE_MS }))
  }

  /** Lifts the curtain for a while, for whoever hasn't done it themselves. */
  const liftForAWhile = () => {
    onSeen()
    setIsHeldUp(true)
    timer.current = setTimeout(() => {
      letGo()
      moveFocusTo(handle.current)
    }, RISE_MS + AUTO_REVEAL_HOLD_MS)
    // Reduced motion would skip the wait as well, and nobody could read the secret.
    const always = ReduceMotion.Never
    curtainOffset.set(
      withSequence(
        always,
        withTiming(top, { duration: RISE_MS, reduceMotion: always }),
        withDelay(AUTO_REVEAL_HOLD_MS, withSpring(0, { ...FALL, reduceMotion: always }), always),
      ),
    )
  }

  return {
    isHeldUp,
    handle,
    letGo,
    lower,
    putDown,
    liftForAWhile,
    toggle: isHeldUp ? putDown : lift,
  }
}
