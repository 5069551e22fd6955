import type { ReactNode } from 'react'
import { View } from 'react-native'

export interface ReachableProps {
  when: boolean
  children: ReactNode
}

/** Keeps screen readers and keyboards away from what lies beside the screen. */
export function Reachable({ when, children }: ReachableProps) {
  return (
    <View
      accessibilityElementsHidden={!when}
      importantForAccessibility={when ? 'auto' : 'no-hide-descendants'}
      style={{ flex: 1, pointerEvents: 'box-none' }}
    >
      {children}
    </View>
  )
}
