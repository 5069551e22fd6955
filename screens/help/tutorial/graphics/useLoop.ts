import { useEffect, useState } from 'react'
import { AccessibilityInfo } from 'react-native'
import {
  cancelAnimation,
  Easing,
  ReduceMotion,
  type SharedValue,
  useReducedMotion,
  useSharedValue,
  withRepeat,
  withTiming,
} from 'react-native-reanimated'

/** The progress of a loop, from 0 to 1. It rests on 0 while inactive, and with reduced motion. */
export function useLoop(active: boolean, lengthMs: number): SharedValue<number> {
  const progress = useSharedValue(0)
  const plays = !useFollowedReducedMotion() && active
  useEffect(() => {
    cancelAnimation(progress)
    progress.set(0)
    if (!plays) return
    // Reduced motion is handled above, also when the setting changes while the game runs.
    const reduceMotion = ReduceMotion.Never
    const round = withTiming(1, { duration: lengthMs, easing: Easing.linear, reduceMotion })
    progress.set(withRepeat(round, -1, false, undefined, reduceMotion))
  }, [plays, lengthMs, progress])
  return progress
}

/** The library's own hook knows only how the setting stood at the start. */
function useFollowedReducedMotion(): boolean {
  const [isReduced, setIsReduced] = useState(useReducedMotion())
  useEffect(() => {
    AccessibilityInfo.isReduceMotionEnabled().then(setIsReduced, () => {})
    const subscription = AccessibilityInfo.addEventListener('reduceMotionChanged', setIsReduced)
    return () => subscription.remove()
  }, [])
  return isReduced
}
