import {
  createContext,
  type Ref,
  useCallback,
  useContext,
  useEffect,
  useImperativeHandle,
  useRef,
} from 'react'
import { ScrollView, type ScrollViewProps, type View } from 'react-native'
import { useBarHeight } from './BottomActionBar'
import { useFirstTap } from './useFirstTap'

/** Whoever taps several cards in a row aims at where they lie: the list stays until nobody taps. */
const CHOSEN_FOR_MS = 1000
/** Cards move less by themselves. */
const SCROLLED_FROM = 10

/** Returns what calls it off. */
const BringAboveBar = createContext<(item: View, afterMs: number) => () => void>(() => () => {})

interface ListUnderBarProps extends ScrollViewProps {
  ref?: Ref<ScrollView>
}

/** A list that runs on under the screen's main button, and shows what mustn't stay hidden there. */
export function ListUnderBar({ ref, onScroll, ...rest }: ListUnderBarProps) {
  const list = useRef<ScrollView>(null)
  useImperativeHandle<ScrollView | null, ScrollView | null>(ref, () => list.current)
  const scrolledBy = useRef(0)
  const next = useRef<ReturnType<typeof setTimeout>>(undefined)
  const barHeight = useBarHeight()

  const bringAboveBar = useCallback(
    (item: View, afterMs: number) => {
      let middleBefore = Number.NaN
      item.measureInWindow((_left, top, _width, height) => {
        middleBefore = top + height / 2
      })
      const scroll = () =>
        list.current?.getNativeScrollRef()?.measureInWindow((_left, top, _width, height) =>
          item.measureInWindow((_itemLeft, itemTop, _itemWidth, itemHeight) => {
            // Players who scroll by themselves see what they want to see.
            if (Math.abs(itemTop + itemHeight / 2 - middleBefore) > SCROLLED_FROM) return
            const hidden = itemTop + itemHeight - (top + height - barHeight)
            if (hidden > 0) list.current?.scrollTo({ y: scrolledBy.current + hidden })
          }),
        )
      clearTimeout(next.current)
      const timer = setTimeout(scroll, afterMs)
      next.current = timer
      return () => clearTimeout(timer)
    },
    [barHeight],
  )
  return (
    <BringAboveBar value={bringAboveBar}>
      <ScrollView
        scrollEventThrottle={16}
        {...rest}
        ref={list}
        onScroll={(event) => {
          scrolledBy.current = event.nativeEvent.contentOffset.y
          onScroll?.(event)
        }}
      />
    </BringAboveBar>
  )
}

/**
 * For a card that one tap chooses and the next gives up. Often the choice calls up the main button, and
 * the card lies below: its list then scrolls it above the button.
 */
export function useChoice(isChosen: boolean, press: () => void) {
  const bringAboveBar = useContext(BringAboveBar)
  const card = useRef<View>(null)
  const isTapped = useRef(false)
  useEffect(() => {
    if (!isChosen || !isTapped.current || !card.current) return undefined
    return bringAboveBar(card.current, CHOSEN_FOR_MS)
  }, [isChosen, bringAboveBar])
  const onPress = useFirstTap(() => {
    isTapped.current = true
    press()
  })
  return { ref: card, onPress }
}

/** For a card that asks for something: as soon as it appears, its list shows it above the button. */
export function useAboveBar() {
  const bringAboveBar = useContext(BringAboveBar)
  const item = useRef<View>(null)
  useEffect(() => (item.current ? bringAboveBar(item.current, 0) : undefined), [bringAboveBar])
  return item
}
