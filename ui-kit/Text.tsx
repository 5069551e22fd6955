import type { Ref } from 'react'
import { Text as PlainText, StyleSheet, type TextProps } from 'react-native'
import { fonts } from '@/core/palette'
import { useLargestScale } from './letters'
import { useHeading } from './useHeading'

/** Paytone One leaves a gap between a t and the straight apostrophe. */
const GAPING = /t'(?=\p{L})/gu

/** A text that grows with the phone's setting as far as the screens have room for it. */
export function Text({ children, ...props }: TextProps & { ref?: Ref<PlainText> }) {
  const largest = useLargestScale(props.style)
  const heading = useHeading(props.role === 'heading')
  const isTitle = StyleSheet.flatten(props.style)?.fontFamily === fonts.title
  return (
    <PlainText
      ref={heading}
      {...props}
      maxFontSizeMultiplier={props.maxFontSizeMultiplier ?? largest}
    >
      {isTitle && typeof children === 'string' ? children.replace(GAPING, 't’') : children}
    </PlainText>
  )
}
