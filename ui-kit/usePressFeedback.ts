import { useCallback, useEffect } from 'react'
import type { ViewStyle } from 'react-native'
import {
  type AnimatedStyle,
  type SharedValue,
  useAnimatedStyle,
  useSharedValue,
  withSpring,
  withTiming,
} from 'react-native-reanimated'

const PRESS_FADE_MS = 100
const RELEASE_FADE_MS = 120
const RESTING_FADE_MS = 160

interface PressSpring {
  readonly damping: number
  readonly stiffness: number
  readonly mass: number
}

export interface PressFeedbackOptions {
  pressedScale?: number
  /** 1 leaves the opacity alone. */
  pressedOpacity?: number
  /** The opacity while nobody touches: a disabled control rests dimmer. */
  restingOpacity?: number
  spring?: PressSpring
}

const DEFAULT_SPRING: PressSpring = { damping: 22, stiffness: 320, mass: 1 }

/** The feel of the pill-shaped buttons. */
export const BUTTON_PRESS_FEEDBACK = {
  pressedScale: 0.97,
  pressedOpacity: 0.88,
  spring: { damping: 20, stiffness: 400, mass: 0.6 },
} as const satisfies PressFeedbackOptions

interface PressFeedback {
  scale: SharedValue<number>
  opacity: SharedValue<number>
  animatedStyle: AnimatedStyle<ViewStyle>
  onPressIn: () => void
  onPressOut: () => void
}

/** Shrinks, and if asked dims, a view while it is pressed. */
export function usePressFeedback({
  pressedScale = 0.96,
  pressedOpacity = 1,
  restingOpacity = 1,
  spring = DEFAULT_SPRING,
}: PressFeedbackOptions = {}): PressFeedback {
  const scale = useSharedValue(1)
  const opacity = useSharedValue(1)
  const resting = useSharedValue(restingOpacity)
  const fades = pressedOpacity !== 1

  useEffect(() => {
    resting.set(withTiming(restingOpacity, { duration: RESTING_FADE_MS }))
  }, [resting, restingOpacity])

  const onPressIn = useCallback(() => {
    scale.set(withSpring(pressedScale, spring))
    if (fades) opacity.set(withTiming(pressedOpacity, { duration: PRESS_FADE_MS }))
  }, [scale, opacity, pressedScale, pressedOpacity, fades, spring])

  const onPressOut = useCallback(() => {
    scale.set(withSpring(1, spring))
    if (fades) opacity.set(withTiming(1, { duration: RELEASE_FADE_MS }))
  }, [scale, opacity, fades, spring])

  const animatedStyle = useAnimatedStyle(() => ({
    opacity: opacity.get() * resting.get(),
    transform: [{ scale: scale.get() }],
  }))

  return { scale, opacity, animatedStyle, onPressIn, onPressOut }
}
