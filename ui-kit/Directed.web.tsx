import { View } from 'react-native'
import type { DirectedProps } from './Directed'

/** In a browser, the attribute decides where a style's start and end lie, not the style. */
export function Directed({ direction, ...rest }: DirectedProps) {
  const attribute = { dir: direction }
  return <View {...rest} {...attribute} />
}
