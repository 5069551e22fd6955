import { View } from 'react-native'
import { Text } from '@/ui-kit/Text'
import type { MiddleTextProps } from './MiddleText'

const KEPT_AT_END = 8

/** Browsers cut lines at their end only, so the end is a text of its own. */
export function MiddleText({ children, ...text }: MiddleTextProps) {
  return (
    <View
      style={{ flexDirection: 'row', direction: 'ltr', alignSelf: 'flex-start', maxWidth: '100%' }}
    >
      <Text {...text} numberOfLines={1} style={[text.style, { flexShrink: 1 }]}>
        {children.slice(0, -KEPT_AT_END)}
      </Text>
      <Text {...text}>{children.slice(-KEPT_AT_END)}</Text>
    </View>
  )
}
