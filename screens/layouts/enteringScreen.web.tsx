import type { NativeStackNavigationOptions } from 'expo-router'
import { type ReactElement, useEffect, useLayoutEffect, useRef } from 'react'
import { useTranslation } from 'react-i18next'
import { View } from 'react-native'
import { isByFinger, touchedAt } from '@/platform/tap'
import { isRTL } from '@/services/language/direction'
import { layerOf, useDroppedScreenBelow } from './droppedScreen'
import './focusRing'
import './keepFocus'
import { nameTab, noticeScreen } from './noticeScreen'

const ENTER = { duration: 220, easing: 'cubic-bezier(0.2, 0.7, 0.3, 1)' }
const RETURN = { duration: 160 }
const RETURN_FROM = { opacity: 0.6 }

/** Safari 17 and Firefox 128 can't: there a screen that slid in would come over black. */
const canKeepScreenBelow = CSS.supports('transition-behavior', 'allow-discrete')

interface EnteringScreenProps {
  readonly navigation: {
    addListener(event: 'focus', listener: () => void): () => void
    isFocused(): boolean
  }
  readonly options: NativeStackNavigationOptions
  readonly children: ReactElement
}

/** Stacks that have already shown a screen. The first one doesn't move: it comes in with its stack. */
const shownStacks = new WeakSet<Element>()

function EnteringScreen({ navigation, options, children }: EnteringScreenProps) {
  const inner = useRef<View>(null)
  const { animation } = options
  useDroppedScreenBelow(inner, ENTER.duration)

  useEffect(
    () =>
      navigation.addListener('focus', () => {
        if (inner.current instanceof HTMLElement) noticeScreen(inner.current)
      }),
    [navigation],
  )
  const { language } = useTranslation().i18n
  // biome-ignore lint/correctness/useExhaustiveDependencies: by then the heading speaks the new language.
  useEffect(() => {
    if (inner.current instanceof HTMLElement && navigation.isFocused()) nameTab(inner.current)
  }, [navigation, language])

  // biome-ignore lint/correctness/useExhaustiveDependencies: a screen enters once.
  useLayoutEffect(() => {
    const content = inner.current instanceof HTMLElement ? inner.current.parentElement : null
    if (!content) return undefined

    const screen = layerOf(content)
    const stack = screen.parentElement ?? screen
    const enters = shownStacks.has(stack)
    shownStacks.add(stack)
    if (enters && animation !== 'fade') ignoreEarlierTaps(content)
    if (!canKeepScreenBelow || matchMedia('(prefers-reduced-motion: reduce)').matches) {
      return undefined
    }
    if (enters) content.animate([startOf(animation), {}], ENTER)

    // The stack hides a screen as soon as another one opens. It has to stay visible while that one
    // slides in over it.
    screen.style.backgroundColor = 'transparent'
    screen.style.transition = `display ${ENTER.duration}ms allow-discrete`

    let hasEntered = false
    return navigation.addListener('focus', () => {
      // The layer itself: when a screen comes back before it was quite gone, Chromium can leave a part inside
      // it that is animated then deaf to taps for good.
      if (hasEntered) screen.animate([RETURN_FROM, {}], RETURN)
      hasEntered = true
    })
  }, [])
  return (
    <View ref={inner} style={{ flex: 1 }}>
      {children}
    </View>
  )
}

/**
 * Ignores taps that were meant for the screen before. What counts is when the finger came down, since a
 * slow phone handles taps late.
 */
function ignoreEarlierTaps(content: HTMLElement) {
  let seenAt = Number.POSITIVE_INFINITY
  requestAnimationFrame((now) => {
    seenAt = now
  })
  const ignore = (event: MouseEvent) => {
    const isEarly = touchedAt() < seenAt + ENTER.duration
    if (isByFinger(event) && isEarly) event.stopPropagation()
  }
  content.addEventListener('click', ignore, true)
}

function startOf(animation: NativeStackNavigationOptions['animation']): Keyframe {
  if (animation === 'fade') return { opacity: 0 }
  if (animation === 'slide_from_bottom') return { transform: 'translateY(100%)' }
  return { transform: `translateX(${isRTL() ? -100 : 100}%)` }
}

/** Browsers show a stack's screens without any transition: this gives them one. */
export const enteringScreen = (props: EnteringScreenProps) => <EnteringScreen {...props} />
