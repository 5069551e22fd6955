import { Trans } from 'react-i18next'
import type { StyleProp, TextProps, TextStyle } from 'react-native'
import { Text } from '@/ui-kit/Text'

interface HighlightedTextProps extends TextProps {
  textKey: string
  /** The look of what the text marks with `<hl>`. */
  highlight: StyleProp<TextStyle>
}

export function HighlightedText({ textKey, highlight, ...text }: HighlightedTextProps) {
  return (
    <Text {...text}>
      <Trans i18nKey={textKey} components={{ hl: <Text style={highlight} /> }} />
    </Text>
  )
}
