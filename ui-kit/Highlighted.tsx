import { useTranslation } from 'react-i18next'
import type { StyleProp, TextStyle } from 'react-native'
import type { TextKey } from '@/core/textKey'
import { Text } from './Text'

interface HighlightedProps {
  textKey: TextKey
  /** The look of what the text marks with `<hl>`. */
  style: StyleProp<TextStyle>
}

/** A text with one marked part. Stands inside the text that gives the rest its look. */
export function Highlighted({ textKey, style }: HighlightedProps) {
  const { t } = useTranslation()
  const [before, marked, after] = t(textKey).split(/<\/?hl>/)
  return (
    <>
      {before}
      <Text style={style}>{marked}</Text>
      {after}
    </>
  )
}
