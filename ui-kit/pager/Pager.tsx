import { type ReactNode, type Ref, useImperativeHandle } from 'react'
import { StyleSheet, View } from 'react-native'
import { Gesture } from 'react-native-gesture-handler'
import Animated, {
  Easing,
  useAnimatedReaction,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated'
import { GestureDetector } from '@/platform/GestureDetector'
import { GestureRoot } from '@/platform/GestureRoot'
import { useIsRTL } from '@/services/language/direction'
import { nearestPage, pageAfterSwipe, speedOf, stretch, type Trace, traced } from './pages'

const SLOWING_DOWN = Easing.out(Easing.cubic)
const PAGE_TURN = {
  duration: 300,
  // In a browser the first frame may carry a time before the start of the turn: the share is then below
  // 0.
  easing: (share: number) => {
    'worklet'
    return SLOWING_DOWN(Math.max(0, share))
  },
}
/** A swipe begins after so many points to the side; a vertical one isn't the pager's. */
const SWIPE_BEGINS_AT = 8
const VERTICAL_LIMIT = 16

export interface PagerHandle {
  scrollTo: (index: number, options?: { animated: boolean }) => void
  next: () => void
}

interface PagerProps {
  ref: Ref<PagerHandle>
  count: number
  pageWidth: number
  height: number
  /** Told every position, as a fractional page index, on the interface thread. */
  onProgressChange: (position: number) => void
  renderPage: (index: number) => ReactNode
}

/** Pages side by side, of which a swipe turns one at a time. Those beside the open one stay visible. */
export function Pager({ ref, count, pageWidth, height, onProgressChange, renderPage }: PagerProps) {
  const towardsEnd = useIsRTL() ? -1 : 1
  const last = count - 1
  const position = useSharedValue(0)
  const swipeBegan = useSharedValue(0)
  const traces = useSharedValue<readonly Trace[]>([])
  /** Where the pager stands or is on its way to. */
  const target = useSharedValue(0)

  useAnimatedReaction(
    () => position.get(),
    (now, before) => {
      if (before !== null && now !== before) onProgressChange(now)
    },
  )

  useImperativeHandle(ref, () => {
    const scrollTo: PagerHandle['scrollTo'] = (index, { animated } = { animated: true }) => {
      target.set(index)
      position.set(animated ? withTiming(index, PAGE_TURN) : index)
    }
    return { scrollTo, next: () => scrollTo(Math.min(target.get() + 1, last)) }
  }, [target, position, last])

  const swipe = Gesture.Pan()
    .activeOffsetX([-SWIPE_BEGINS_AT, SWIPE_BEGINS_AT])
    .failOffsetY([-VERTICAL_LIMIT, VERTICAL_LIMIT])
    .onStart(({ translationX }) => {
      swipeBegan.set(position.get())
      traces.set(traced([], translationX, Date.now()))
    })
    .onUpdate(({ translationX }) => {
      traces.set(traced(traces.get(), translationX, Date.now()))
      position.set(stretch(swipeBegan.get() - (towardsEnd * translationX) / pageWidth, last))
    })
    .onEnd(({ translationX }) => {
      const speed = -towardsEnd * speedOf(traces.get(), translationX, Date.now())
      const page = pageAfterSwipe(nearestPage(swipeBegan.get(), last), position.get(), speed, last)
      target.set(page)
      position.set(withTiming(page, PAGE_TURN))
    })

  const strip = useAnimatedStyle(
    () => ({ transform: [{ translateX: -towardsEnd * position.get() * pageWidth }] }),
    [towardsEnd, pageWidth],
  )

  return (
    // The phone recognises gestures in a modal layer only below a root of its own.
    <GestureRoot style={{ width: pageWidth, height }}>
      {/* Up and down it scrolls what it lies in. */}
      <GestureDetector gesture={swipe} touchAction="pan-y">
        {/* Only where the strip itself lies does it feel a finger. */}
        <Animated.View style={[styles.strip, { width: count * pageWidth }, strip]}>
          {Array.from({ length: count }, (_, index) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: a page is its place in the row.
            <View key={index} style={{ width: pageWidth, height }}>
              {renderPage(index)}
            </View>
          ))}
        </Animated.View>
      </GestureDetector>
    </GestureRoot>
  )
}

const styles = StyleSheet.create({ strip: { flexDirection: 'row', flexGrow: 1 } })
