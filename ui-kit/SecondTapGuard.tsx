import { useEffect, useLayoutEffect, useState } from 'react'
import { type GestureResponderEvent, StyleSheet, View } from 'react-native'
import { SECOND_TAP_WITHIN_MS } from '@/core/limits'
import { colors, withAlpha } from '@/core/palette'
import { LEFT_TO_RIGHT } from './leftToRight'

/** How far the second one may miss the first. */
const MISSES_BY = 48

/** Where and when a player has touched the screen. */
export interface Tap {
  readonly x: number
  readonly y: number
  readonly at: number
}

export const tapOf = ({ nativeEvent }: GestureResponderEvent): Tap => ({
  x: nativeEvent.pageX,
  y: nativeEvent.pageY,
  at: Date.now(),
})

export const isSecondTap = (tap: Tap, first: Tap) =>
  tap.at - first.at < SECOND_TAP_WITHIN_MS &&
  Math.hypot(tap.x - first.x, tap.y - first.y) < MISSES_BY

let guard: (tap: Tap) => void = () => {}

/**
 * For a tap that takes away what was tapped: for a moment nothing else at that place can be touched.
 */
export const guardAgainstSecondTap = (tap: Tap) => guard(tap)

/** Stands once, above all screens, and covers only the place of the first tap. */
export function SecondTapGuard() {
  const [tap, setTap] = useState<Tap | null>(null)
  useLayoutEffect(() => {
    guard = setTap
  }, [])
  useEffect(() => {
    if (!tap) return undefined
    const timer = setTimeout(() => setTap(null), tap.at + SECOND_TAP_WITHIN_MS - Date.now())
    return () => clearTimeout(timer)
  }, [tap])
  if (!tap) return null
  return (
    <View style={[styles.screen, LEFT_TO_RIGHT]}>
      <View
        // Each further tap makes it stay longer.
        onStartShouldSetResponder={() => {
          setTap({ ...tap, at: Date.now() })
          return false
        }}
        style={{
          position: 'absolute',
          left: tap.x - MISSES_BY,
          top: tap.y - MISSES_BY,
          width: 2 * MISSES_BY,
          height: 2 * MISSES_BY,
          borderRadius: MISSES_BY,
          // Gestures reach through a view that paints nothing.
          backgroundColor: withAlpha(colors.black, 0.005),
        }}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  // Browsers know "box-none" only from a style sheet; written beside the view it would take every touch.
  screen: { position: 'absolute', inset: 0, pointerEvents: 'box-none' },
})
