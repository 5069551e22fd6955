import { useLayoutEffect, useRef } from 'react'
import { StyleSheet, View } from 'react-native'
import type { ReachableProps } from './Reachable'

export function Reachable({ when, style = { flex: 1 }, children }: ReachableProps) {
  const view = useRef<View>(null)
  useLayoutEffect(() => {
    const element: unknown = view.current
    if (element instanceof HTMLElement) element.inert = !when
  }, [when])
  return (
    <View ref={view} style={[style, styles.layer]}>
      {children}
    </View>
  )
}

// Browsers know "box-none" from style sheets only.
const styles = StyleSheet.create({ layer: { pointerEvents: 'box-none' } })
