import { useEffect } from 'react'
import {
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withSpring,
  withTiming,
} from 'react-native-reanimated'

const FADE = { duration: 220 }
const HINT_SINKS_BY = 50
const BUTTON_RISES_BY = 30
const BUTTON_DELAY_MS = 200
const RISE = { damping: 48, stiffness: 260, mass: 1 }

/** Once the role was seen, the hint goes and the way on comes. */
export function useRevealMotion(isRoleRevealed: boolean) {
  const instructionSlide = useSharedValue(0)
  const instructionOpacity = useSharedValue(1)
  const buttonSlide = useSharedValue(BUTTON_RISES_BY)
  const buttonOpacity = useSharedValue(0)

  useEffect(() => {
    if (!isRoleRevealed) return
    instructionSlide.set(withTiming(HINT_SINKS_BY, FADE))
    instructionOpacity.set(withTiming(0, FADE))
    buttonSlide.set(withDelay(BUTTON_DELAY_MS, withSpring(0, RISE)))
    buttonOpacity.set(withDelay(BUTTON_DELAY_MS, withTiming(1, FADE)))
  }, [isRoleRevealed, instructionSlide, instructionOpacity, buttonSlide, buttonOpacity])

  const hintStyle = useAnimatedStyle(() => ({
    opacity: instructionOpacity.get(),
    transform: [{ translateY: instructionSlide.get() }],
  }))
  const actionStyle = useAnimatedStyle(() => ({
    opacity: buttonOpacity.get(),
    transform: [{ translateY: buttonSlide.get() }],
  }))
  return { hintStyle, actionStyle }
}
