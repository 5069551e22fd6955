import type { ComponentProps } from 'react'
import {
  Pressable as Control,
  TouchableOpacity as FadingControl,
  type GestureResponderEvent,
} from 'react-native'
import { makeMutable } from 'react-native-reanimated'
import { tapOf } from '@/platform/tap'

/** Two taps at one place that follow each other so quickly are meant as one. */
const SECOND_TAP_WITHIN_MS = 400
/** How far the second one may miss the first. */
const MISSES_BY = 48

let last = { x: 0, y: 0, heardAt: Number.NEGATIVE_INFINITY }
const lastForGestures = makeMutable({ x: 0, y: 0, heardAt: 0 })

/**
 * False for the second of two quick taps, whatever lies there by now: it would take back what the first
 * has done, or press what the first has brought.
 */
export function hears(event: GestureResponderEvent): boolean {
  const tap = tapOf(event)
  const isSecond =
    tap.at - last.heardAt < SECOND_TAP_WITHIN_MS &&
    Math.hypot(tap.x - last.x, tap.y - last.y) < MISSES_BY
  if (!isSecond) {
    last = tap
    lastForGestures.set({ ...tap, heardAt: Date.now() })
  }
  return !isSecond
}

/** The same for a gesture, which runs on the interface thread and isn't told the time of a touch. */
export function isSecondTap({ absoluteX, absoluteY }: { absoluteX: number; absoluteY: number }) {
  'worklet'
  const { x, y, heardAt } = lastForGestures.get()
  return (
    Date.now() - heardAt < SECOND_TAP_WITHIN_MS &&
    Math.hypot(absoluteX - x, absoluteY - y) < MISSES_BY
  )
}

interface Taps {
  /** For what is tapped many times in a row, or lies close to others of its kind. */
  hearsEveryTap?: boolean
  onPress?: ((event: GestureResponderEvent) => void) | null
}

const heard =
  ({ hearsEveryTap = false, onPress }: Taps) =>
  (event: GestureResponderEvent) => {
    if (hearsEveryTap || hears(event)) onPress?.(event)
  }

export type PressableProps = ComponentProps<typeof Control> & Taps

/** Under every control lies this one: it hears two quick taps as one. */
export const Pressable = ({ hearsEveryTap, onPress, ...control }: PressableProps) => (
  <Control {...control} onPress={heard({ hearsEveryTap, onPress })} />
)

type TouchableOpacityProps = ComponentProps<typeof FadingControl> & Taps

export const TouchableOpacity = ({ hearsEveryTap, onPress, ...control }: TouchableOpacityProps) => (
  <FadingControl {...control} onPress={heard({ hearsEveryTap, onPress })} />
)
