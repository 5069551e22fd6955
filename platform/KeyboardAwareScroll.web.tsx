import type { ComponentProps } from 'react'
import { ScrollView } from 'react-native'
import type { KeyboardAwareScroll as PhoneScroll } from './KeyboardAwareScroll'

/** A browser brings the focused field into view by itself, and here keeps the same distance. */
export function KeyboardAwareScroll({
  bottomOffset = 0,
  enabled: _enabled,
  style,
  ...rest
}: ComponentProps<typeof PhoneScroll>) {
  const distance = { flex: 1, scrollPaddingBottom: bottomOffset }
  return <ScrollView {...rest} style={[distance, style]} />
}
