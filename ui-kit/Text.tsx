import type { Ref } from 'react'
import { Text as PlainText, type TextProps } from 'react-native'
import { useLargestScale } from './letters'

/** A text that grows with the phone's setting as far as the screens have room for it. */
export function Text(props: TextProps & { ref?: Ref<PlainText> }) {
  const largest = useLargestScale(props.style)
  return <PlainText {...props} maxFontSizeMultiplier={props.maxFontSizeMultiplier ?? largest} />
}
