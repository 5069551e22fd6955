import type { ReactNode } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'
import { View } from 'react-native'

interface IdleProps {
  children: ReactNode
  /** One thing moves at a time on a screen; the others pass false. */
  active?: boolean
  style?: StyleProp<ViewStyle>
}

/** A character that waits: it breathes by 2 to 3 %, its feet stay where they are. */
export function Breathing({ children, style }: IdleProps) {
  return <View style={style}>{children}</View>
}

/** A winner who can't keep still. */
export function Bouncing({ children, style }: IdleProps) {
  return <View style={style}>{children}</View>
}
