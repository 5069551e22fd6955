import { type RefObject, useLayoutEffect } from 'react'
import type { View } from 'react-native'
import { isShown } from '@/ui-kit/heading'

/** What the stack shows and hides: its screens lie over one another. */
export function layerOf(element: HTMLElement): HTMLElement {
  const { position } = getComputedStyle(element)
  return position === 'absolute' || !element.parentElement
    ? element
    : layerOf(element.parentElement)
}

/** A copy of the screen that the stack is taking away in this very step. */
let picture: HTMLElement | undefined
/** How far each part of that screen was scrolled: a copy begins at its top. */
let scrolled: readonly number[] = []

const partsOf = (screen: HTMLElement) => [...screen.querySelectorAll('*')]

/**
 * Some screens are taken off the stack just as the next one opens, like the last curtain before the
 * discussion. Without a picture of the old screen below it, the new one would come in over an empty window.
 */
export function useDroppedScreenBelow(inner: RefObject<View | null>, enterMs: number) {
  // biome-ignore lint/correctness/useExhaustiveDependencies: a screen enters once.
  useLayoutEffect(() => {
    if (!(inner.current instanceof HTMLElement)) return undefined
    const screen = layerOf(inner.current)
    const below = picture
    if (below) {
      below.inert = true
      below.ariaHidden = 'true'
      screen.before(below)
      for (const [i, part] of partsOf(below).entries()) {
        if (scrolled[i]) part.scrollTop = scrolled[i]
      }
      // Like the new screen's own, this time begins with its first frame, which slow phones draw late.
      below.animate([], enterMs).onfinish = () => below.remove()
    }
    return () => {
      if (!isShown(screen)) return
      const copy = screen.cloneNode(true)
      if (copy instanceof HTMLElement) picture = copy
      scrolled = partsOf(screen).map(({ scrollTop }) => scrollTop)
      queueMicrotask(() => {
        picture = undefined
      })
    }
  }, [])
}
