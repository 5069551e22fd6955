import type { ReactNode } from 'react'
import { PixelRatio } from 'react-native'
import { DEFAULT_MIN_SCALE, type FitTextProps } from './fitTextProps'
import { Text } from './Text'

/** A text that shrinks until it fits its line. */
export function FitText({ minScale = DEFAULT_MIN_SCALE, lines = 1, ...rest }: FitTextProps) {
  return (
    <Text
      {...rest}
      numberOfLines={isOneWord(rest.children) ? 1 : lines}
      adjustsFontSizeToFit={true}
      // The phone measures from the enlarged size, `minScale` from the usual one.
      minimumFontScale={minScale / PixelRatio.getFontScale()}
    />
  )
}

/** Thai writes whole sentences without a space, and any word may go on after its hyphen. */
const ONE_WORD = /^[^\s\-\u0e00-\u0e7f]+$/

/** With a second line a phone would rather break a long word than shrink it. */
const isOneWord = (children: ReactNode) => typeof children === 'string' && ONE_WORD.test(children)
