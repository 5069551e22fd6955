import { Trans } from 'react-i18next'
import { type StyleProp, Text, type TextProps, type TextStyle } from 'react-native'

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
