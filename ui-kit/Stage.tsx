import { View, type ViewProps } from 'react-native'
import { useWings } from './stageSize'

/** Holds what players look at; what is painted behind it fills the whole window. */
export function Stage({ style, ...rest }: ViewProps) {
  const marginHorizontal = useWings()
  return <View {...rest} style={[{ flex: 1 }, style, { marginHorizontal }]} />
}
