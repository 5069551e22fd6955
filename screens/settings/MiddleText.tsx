import type { TextProps } from 'react-native'
import { Text } from '@/ui-kit/Text'

export interface MiddleTextProps extends TextProps {
  children: string
}

/** One line that gives up its middle where it is too long. */
export function MiddleText(props: MiddleTextProps) {
  return <Text {...props} numberOfLines={1} ellipsizeMode="middle" />
}
