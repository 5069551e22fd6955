import type { StyleProp, TextProps, TextStyle } from 'react-native'
import { Highlighted } from '@/ui-kit/Highlighted'
import { Text } from '@/ui-kit/Text'

interface HighlightedTextProps extends TextProps {
  textKey: string
  /** The look of what the text marks with `<hl>`. */
  highlight: StyleProp<TextStyle>
}

export function HighlightedText({ textKey, highlight, ...text }: HighlightedTextProps) {
  return (
    <Text {...text}>
      <Highlighted textKey={textKey} style={highlight} />
    </Text>
  )
}
