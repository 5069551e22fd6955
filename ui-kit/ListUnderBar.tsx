import {
  createContext,
  type Ref,
  useCallback,
  useContext,
  useEffect,
  useImperativeHandle,
  useRef,
} from 'react'
import {
  type GestureResponderEvent,
  ScrollView,
  type ScrollViewProps,
  type View,
} from 'react-native'
import { useBarHeight } from './BottomActionBar'
import { guardAgainstSecondTap, type Tap, tapOf } from './SecondTapGuard'
import { useFirstTap } from './useFirstTap'

const BringAboveBar = createContext<(item: View, tap?: Tap) => void>(() => {})

interface ListUnderBarProps extends ScrollViewProps {
  ref?: Ref<ScrollView>
}

/** A list that runs on under the screen's main button, and shows what mustn't stay hidden there. */
export function ListUnderBar({ ref, onScroll, ...rest }: ListUnderBarProps) {
  const list = useRef<ScrollView>(null)
  useImperativeHandle<ScrollView | null, ScrollView | null>(ref, () => list.current)
  const scrolledBy = useRef(0)
  const barHeight = useBarHeight()

  const bringAboveBar = useCallback(
    (item: View, tap?: Tap) =>
      list.current?.getNativeScrollRef()?.measureInWindow((_left, top, _width, height) =>
        item.measureInWindow((_itemLeft, itemTop, _itemWidth, itemHeight) => {
          const hidden = itemTop + itemHeight - (top + height - barHeight)
          if (hidden <= 0) return
          if (tap) guardAgainstSecondTap(tap)
          list.current?.scrollTo({ y: scrolledBy.current + hidden })
        }),
      ),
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
  const tap = useRef<Tap>(null)
  useEffect(() => {
    if (isChosen && tap.current && card.current) bringAboveBar(card.current, tap.current)
  }, [isChosen, bringAboveBar])
  const onPress = useFirstTap((event: GestureResponderEvent) => {
    tap.current = tapOf(event)
    press()
  })
  return { ref: card, onPress }
}

/** For a card that asks for something: as soon as it appears, its list shows it above the button. */
export function useAboveBar() {
  const bringAboveBar = useContext(BringAboveBar)
  const item = useRef<View>(null)
  useEffect(() => {
    if (item.current) bringAboveBar(item.current)
  }, [bringAboveBar])
  return item
}
