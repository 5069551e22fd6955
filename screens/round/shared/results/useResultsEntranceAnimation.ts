import { useEffect } from 'react'
import {
  Easing,
  type EasingFunction,
  type EasingFunctionFactory,
  ReduceMotion,
  type SharedValue,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withSequence,
  withTiming,
} from 'react-native-reanimated'

const STARTS_AFTER_MS = 120

type Curve = EasingFunction | EasingFunctionFactory
const STANDARD = Easing.bezier(0.5, 0, 0.5, 1)
const EASE_IN = Easing.bezier(0.42, 0, 1, 1)
const EASE_IN_OUT = Easing.inOut(Easing.bezierFn(0.42, 0, 1, 1))
const DEFAULT = Easing.inOut(Easing.quad)

/** A value and the milliseconds that it takes to get there. */
type Step = readonly [target: number, duration: number]

interface Play {
  readonly curve: Curve
  readonly steps: readonly Step[]
  readonly wait?: number
  readonly reduceMotion?: ReduceMotion
}

function play(value: SharedValue<number>, { curve, steps, wait = 0, reduceMotion }: Play) {
  const moves = steps.map(([target, duration]) =>
    withTiming(target, { duration, easing: curve, reduceMotion }),
  )
  value.set(withDelay(wait, withSequence(...moves), reduceMotion))
}

/** Things fade in even where they don't move. */
const fadeIn = (value: SharedValue<number>, curve: Curve, duration: number, wait?: number) =>
  play(value, { curve, steps: [[1, duration]], wait, reduceMotion: ReduceMotion.Never })

/** How the results come in: title, hero, its card and the ticket below, then the button. */
export function useResultsEntranceAnimation(isMysteryTwist: boolean, impostersWon: boolean) {
  const titleOpacity = useSharedValue(0)
  const titleScale = useSharedValue(1)
  const subtitleOpacity = useSharedValue(0)
  const groupOpacity = useSharedValue(0)
  const heroTranslateY = useSharedValue(20)
  const heroScaleY = useSharedValue(1)
  const cardRotate = useSharedValue(0)
  const chipTranslateY = useSharedValue(-10)
  const buttonOpacity = useSharedValue(0)

  // biome-ignore lint/correctness/useExhaustiveDependencies: results come in once.
  useEffect(() => {
    const timer = setTimeout(() => {
      fadeIn(titleOpacity, STANDARD, 204)
      fadeIn(subtitleOpacity, STANDARD, 204)
      fadeIn(groupOpacity, EASE_IN, 204)
      fadeIn(buttonOpacity, STANDARD, 199, 100)
      titleScale.set(
        withSequence(
          withTiming(1.05, { duration: 204, easing: STANDARD }),
          withTiming(0.95, { duration: 208, easing: EASE_IN_OUT }),
          withTiming(1, { duration: 187, easing: EASE_IN_OUT }),
        ),
      )
      const ticketDrops: Step[] = [
        [0, 301],
        [-3, 112],
      ]
      play(chipTranslateY, { curve: DEFAULT, steps: ticketDrops })

      const cardWobbles: Step[] = [
        [2, 179],
        [-0.5, 119],
        [0, 103],
      ]
      play(cardRotate, { curve: EASE_IN, steps: cardWobbles, wait: isMysteryTwist ? 1000 : 501 })

      if (!isMysteryTwist) {
        const wait = impostersWon ? 100 : 187
        play(heroTranslateY, { curve: EASE_IN_OUT, steps: [[-2, 412]], wait })
        return
      }
      const clownSprings: Step[] = [
        [-2, 450],
        [8, 146],
        [1, 191],
        [6, 112],
      ]
      play(heroTranslateY, { curve: EASE_IN_OUT, steps: clownSprings, wait: 100 })
      const clownSquashes: Step[] = [
        [0.95, 146],
        [1.03, 191],
        [1, 112],
      ]
      play(heroScaleY, { curve: STANDARD, steps: clownSquashes, wait: 550 })
    }, STARTS_AFTER_MS)
    return () => clearTimeout(timer)
  }, [])

  return {
    titleStyle: useAnimatedStyle(() => ({
      opacity: titleOpacity.get(),
      transform: [{ scale: titleScale.get() }],
    })),
    subtitleStyle: useAnimatedStyle(() => ({ opacity: subtitleOpacity.get() })),
    groupStyle: useAnimatedStyle(() => ({ opacity: groupOpacity.get() })),
    heroStyle: useAnimatedStyle(() => ({
      transform: [{ translateY: heroTranslateY.get() }, { scaleY: heroScaleY.get() }],
    })),
    cardStyle: useAnimatedStyle(() => ({ transform: [{ rotate: `${cardRotate.get()}deg` }] })),
    chipStyle: useAnimatedStyle(() => ({ transform: [{ translateY: chipTranslateY.get() }] })),
    buttonStyle: useAnimatedStyle(() => ({ opacity: buttonOpacity.get() })),
  }
}
