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

/** Of the screen that the stack is taking away in this very step. */
let picture: HTMLElement | undefined

/**
 * A screen that is dropped while the next one opens, as the last curtain is for the discussion, leaves
 * its picture below that one until it has come in: else the next would come in over an empty window.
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
      setTimeout(() => below.remove(), enterMs)
    }
    return () => {
      if (!isShown(screen)) return
      const copy = screen.cloneNode(true)
      if (copy instanceof HTMLElement) picture = copy
      queueMicrotask(() => {
        picture = undefined
      })
    }
  }, [])
}
