import type { ComponentProps } from 'react'
import {
  Pressable as Control,
  TouchableOpacity as FadingControl,
  type GestureResponderEvent,
} from 'react-native'
import { makeMutable } from 'react-native-reanimated'
import { now, tapOf, touchedAt } from '@/platform/tap'

const ONE_TAP_WITHIN_MS = 400
const ONE_TAP_WITHIN_POINTS = 28
const SEEN_AFTER_MS = 500

const NO_TAP = { x: 0, y: 0, handledAt: Number.NEGATIVE_INFINITY }
let last = NO_TAP
const lastForGestures = makeMutable(NO_TAP)

/** Taps that follow each other so quickly and closely are meant as one. */
function areOne(first: typeof NO_TAP, second: { x: number; y: number; at: number }) {
  'worklet'
  return (
    second.at - first.handledAt < ONE_TAP_WITHIN_MS &&
    Math.hypot(second.x - first.x, second.y - first.y) < ONE_TAP_WITHIN_POINTS
  )
}

let surprisedAt = Number.NEGATIVE_INFINITY

/** Something opens by itself: the taps of this moment are meant for what lay there before. */
export function ignoreTapsOfNow() {
  surprisedAt = now()
}

/**
 * False for a tap just when something opens by itself, and for the second of two quick taps, whatever lies
 * there by now: it would take back what the first has done, or press what the first has brought.
 */
export function hears(event: GestureResponderEvent, hearsEveryTap = false): boolean {
  const tap = tapOf(event)
  const isByFinger = !Number.isNaN(tap.x)
  if (isByFinger && Math.abs(touchedAt() - surprisedAt) < SEEN_AFTER_MS) return false
  const isFirst = !areOne(last, tap)
  if (isFirst && hearsEveryTap) return true
  last = tap
  lastForGestures.set({ ...tap, handledAt: now() })
  return isFirst
}

/** True where a gesture begins with such a second tap. Gestures ask on the interface thread. */
export function isSecondTap({ absoluteX, absoluteY }: { absoluteX: number; absoluteY: number }) {
  'worklet'
  const tap = { x: absoluteX, y: absoluteY, at: touchedAt() }
  const isSecond = areOne(lastForGestures.get(), tap)
  if (isSecond) lastForGestures.set({ ...tap, handledAt: tap.at })
  return isSecond
}

interface Taps {
  /**
   * For what is tapped many times in a row, or lies close to others of its kind. The second tap on what
   * lay there before isn't for it either.
   */
  hearsEveryTap?: boolean
  onPress?: ((event: GestureResponderEvent) => void) | null
}

const heard =
  ({ hearsEveryTap, onPress }: Taps) =>
  (event: GestureResponderEvent) => {
    if (hears(event, hearsEveryTap)) onPress?.(event)
  }

export type PressableProps = ComponentProps<typeof Control> & Taps

/** Under every control lies this one, which hears two quick taps as one. */
export const Pressable = ({ hearsEveryTap, onPress, ...control }: PressableProps) => (
  <Control {...control} onPress={heard({ hearsEveryTap, onPress })} />
)

type TouchableOpacityProps = ComponentProps<typeof FadingControl> & Taps

export const TouchableOpacity = ({ hearsEveryTap, onPress, ...control }: TouchableOpacityProps) => (
  <FadingControl {...control} onPress={heard({ hearsEveryTap, onPress })} />
)
