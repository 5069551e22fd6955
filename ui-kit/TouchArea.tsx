import type { ReactNode } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'
import { Pressable, type PressableProps } from './Pressable'

export interface TouchAreaProps extends Omit<PressableProps, 'style' | 'children' | 'onPress'> {
  onPress?: () => void
  style?: StyleProp<ViewStyle>
  children?: ReactNode
}

/** Feels touches only: keys and screen readers have a control of their own. */
export const TouchArea = (props: TouchAreaProps) => <Pressable accessible={false} {...props} />
