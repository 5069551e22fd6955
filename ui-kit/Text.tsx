import type { Ref } from 'react'
import { Text as PlainText, type TextProps } from 'react-native'
import { useLargestScale } from './letters'
import { useHeading } from './useHeading'

/** A text that grows with the phone's setting as far as the screens have room for it. */
export function Text(props: TextProps & { ref?: Ref<PlainText> }) {
  const largest = useLargestScale(props.style)
  const heading = useHeading(props.role === 'heading')
  return (
    <PlainText
      ref={heading}
      {...props}
      maxFontSizeMultiplier={props.maxFontSizeMultiplier ?? largest}
    />
  )
}
