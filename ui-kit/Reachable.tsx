import type { ReactNode } from 'react'
import { type StyleProp, View, type ViewStyle } from 'react-native'

export interface ReachableProps {
  when: boolean
  /** Fills its container without one. */
  style?: StyleProp<ViewStyle>
  children: ReactNode
}

/** Keeps screen readers and keyboards away from what lies beside the screen, or isn't shown yet. */
export function Reachable({ when, style = { flex: 1 }, children }: ReachableProps) {
  return (
    <View
      accessibilityElementsHidden={!when}
      importantForAccessibility={when ? 'auto' : 'no-hide-descendants'}
      style={[style, { pointerEvents: 'box-none' }]}
    >
      {children}
    </View>
  )
}
