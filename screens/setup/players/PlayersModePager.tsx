import { type ReactNode, useEffect, useLayoutEffect, useRef, useState } from 'react'
import { View } from 'react-native'
import Animated, {
  type SharedValue,
  useAnimatedRef,
  useAnimatedScrollHandler,
  useSharedValue,
} from 'react-native-reanimated'
import { scheduleOnRN } from 'react-native-worklets'
import { useIsRTL } from '@/services/language/direction'
import { PASSED_BY_TAB_KEY } from '@/ui-kit/passedByTabKey'
import { Reachable } from '@/ui-kit/Reachable'
import { useStageSize } from '@/ui-kit/stageSize'
import { mirrorForRTL, type PlayersMode } from './playersModes'

const SCROLL_EVENT_INTERVAL_MS = 16
/** A share of a page. */
const ARRIVED_WITHIN = 0.1
const LONGEST_TRAVEL_MS = 600

interface PlayersModePagerProps {
  modes: readonly PlayersMode[]
  /** The page to show. */
  mode: PlayersMode
  /** The page position, fractional during a swipe. The pager writes it. */
  progress: SharedValue<number>
  /** Told as soon as a swipe has passed the middle. */
  onModeChange: (mode: PlayersMode) => void
  pages: { readonly local: ReactNode; readonly online?: ReactNode }
}

export function PlayersModePager({
  modes,
  mode,
  progress,
  onModeChange,
  pages,
}: PlayersModePagerProps) {
  const { width } = useStageSize()
  const isRTL = useIsRTL()
  const [height, setHeight] = useState(0)
  const scroll = useAnimatedRef<Animated.ScrollView>()
  const index = modes.indexOf(mode)
  const lastIndex = modes.length - 1
  const settledIndex = useSharedValue(index)
  /** Scrolling to the page of a pressed tab: the pages on the way don't count as chosen. */
  const isTravelling = useSharedValue(false)
  const offset = mirrorForRTL(index, lastIndex, isRTL) * width
  const [first] = useState({ index, offset: { x: offset, y: 0 } })
  const layout = `${modes.length} pages of ${width}`
  const lastLayout = useRef(layout)

  useLayoutEffect(() => {
    progress.set(first.index)
    // Browsers don't know `contentOffset`.
    scroll.current?.scrollTo({ ...first.offset, animated: false })
  }, [scroll, progress, first])

  useEffect(() => {
    const isNewLayout = layout !== lastLayout.current
    lastLayout.current = layout
    if (index === settledIndex.get() && !isNewLayout) return undefined
    settledIndex.set(index)
    isTravelling.set(true)
    const travel = () => scroll.current?.scrollTo({ x: offset, animated: !isNewLayout })
    travel()
    // Browsers may stop halfway when one travel overtakes another.
    const finish = setTimeout(travel, LONGEST_TRAVEL_MS)
    return () => clearTimeout(finish)
  }, [index, layout, offset, settledIndex, isTravelling, scroll])

  const reportMode = (reported: number) => {
    const reportedMode = modes[reported]
    if (reportedMode) onModeChange(reportedMode)
  }
  const onScroll = useAnimatedScrollHandler((event) => {
    const position = mirrorForRTL(event.contentOffset.x / width, lastIndex, isRTL)
    progress.set(position)
    if (isTravelling.get()) {
      if (Math.abs(position - settledIndex.get()) > ARRIVED_WITHIN) return
      isTravelling.set(false)
    }
    const nearest = Math.min(Math.max(Math.floor(position + 0.5), 0), lastIndex)
    if (nearest === settledIndex.get()) return
    settledIndex.set(nearest)
    scheduleOnRN(reportMode, nearest)
  })

  return (
    <Animated.ScrollView
      {...PASSED_BY_TAB_KEY}
      ref={scroll}
      horizontal={true}
      pagingEnabled={true}
      scrollEnabled={pages.online !== undefined}
      bounces={false}
      overScrollMode="never"
      showsHorizontalScrollIndicator={false}
      contentOffset={first.offset}
      keyboardShouldPersistTaps="handled"
      scrollEventThrottle={SCROLL_EVENT_INTERVAL_MS}
      onScroll={onScroll}
      onTouchMove={() => isTravelling.set(false)}
      onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
      // The area itself always runs from left to right; its pages keep the language's direction.
      style={{ flex: 1, direction: 'ltr' }}
      contentContainerStyle={{ flexDirection: isRTL ? 'row-reverse' : 'row' }}
    >
      {modes.map((page) => (
        <View key={page} style={{ width, height, direction: isRTL ? 'rtl' : 'ltr' }}>
          <Reachable when={page === mode}>{pages[page]}</Reachable>
        </View>
      ))}
    </Animated.ScrollView>
  )
}
