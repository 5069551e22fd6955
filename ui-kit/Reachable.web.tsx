import { useLayoutEffect, useRef } from 'react'
import { StyleSheet, View } from 'react-native'
import { headingOf, readFrom } from './heading'
import type { ReachableProps } from './Reachable'

export function Reachable({ when, style = { flex: 1 }, children }: ReachableProps) {
  const view = useRef<View>(null)
  const lastFocus = useRef<HTMLElement>(null)
  useLayoutEffect(() => {
    const element: unknown = view.current
    if (!(element instanceof HTMLElement)) return
    if (!when) lastFocus.current = element.querySelector(':focus')
    element.inert = !when
    if (when) queueMicrotask(() => takeOver(element, lastFocus.current))
  }, [when])
  return (
    <View ref={view} style={[style, styles.layer]}>
      {children}
    </View>
  )
}

/** Moves the focus to the page that has come, if the one that it replaces had it. */
function takeOver(page: HTMLElement, lastFocus: HTMLElement | null) {
  if (!document.activeElement?.closest('[inert]')) return
  const heading = headingOf(page)
  if (lastFocus) lastFocus.focus()
  else if (heading) readFrom(heading)
}

// Browsers know "box-none" from style sheets only.
const styles = StyleSheet.create({ layer: { pointerEvents: 'box-none' } })
