import { Text } from 'react-native'
import { DEFAULT_MIN_SCALE, type FitTextProps } from './fitTextProps'

/** Lines of a fixed height hold letters up to so many times their size. */
const LARGEST = 1.5

/** A text that shrinks until it fits its line. */
export function FitText({ minScale = DEFAULT_MIN_SCALE, lines = 1, ...rest }: FitTextProps) {
  return (
    <Text
      maxFontSizeMultiplier={LARGEST}
      {...rest}
      numberOfLines={lines}
      adjustsFontSizeToFit={true}
      minimumFontScale={minScale}
    />
  )
}
