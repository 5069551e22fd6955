import { View, type ViewProps } from 'react-native'

export interface DirectedProps extends ViewProps {
  direction: 'ltr' | 'rtl'
}

/** Lays out its content in a direction of its own, whatever the language's is. */
export function Directed({ direction, style, ...rest }: DirectedProps) {
  return <View {...rest} style={[style, { direction }]} />
}
