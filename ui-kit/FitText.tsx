import { Text } from 'react-native'
import { DEFAULT_MIN_SCALE, type FitTextProps } from './fitTextProps'

/** A text that shrinks until it fits its line. */
export function FitText({ minScale = DEFAULT_MIN_SCALE, lines = 1, ...rest }: FitTextProps) {
  return (
    <Text {...rest} numberOfLines={lines} adjustsFontSizeToFit={true} minimumFontScale={minScale} />
  )
}
