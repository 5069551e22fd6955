import { ScrollView, type ScrollViewProps } from 'react-native'
import { useBarHeight } from './BottomActionBar'
import { SOFT_ENDS } from './softEdges'

/** A list of choices that ends where the main button stands or will come: no tap there means a choice. */
export function ListAboveBar({ style, ...rest }: ScrollViewProps) {
  const marginBottom = useBarHeight()
  return (
    <ScrollView
      showsVerticalScrollIndicator={false}
      {...rest}
      style={[SOFT_ENDS, { marginBottom }, style]}
    />
  )
}
