import { useEffect } from 'react'
import {
  Easing,
  type SharedValue,
  useSharedValue,
  withSpring,
  withTiming,
} from 'react-native-reanimated'

const POP = { damping: 18, stiffness: 420, mass: 0.4 }
const FADE = { duration: 100, easing: Easing.in(Easing.quad) }

/** 0 while not selected and 1 while selected, with a little overshoot on the way up. */
export function useSelectionPop(selected: boolean): SharedValue<number> {
  const pop = useSharedValue(0)
  useEffect(() => {
    pop.set(selected ? withSpring(1, POP) : withTiming(0, FADE))
  }, [pop, selected])
  return pop
}
