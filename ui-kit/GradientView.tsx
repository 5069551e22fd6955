import { View, type ViewProps } from 'react-native'
import type { LinearGradient } from './gradient'
import { gradientStyle } from './gradientStyle'

export interface GradientViewProps extends ViewProps {
  /** A gradient in CSS notation, or the record of a linear one. */
  gradient: string | LinearGradient
}

/** A view whose background is a gradient. */
export function GradientView({ gradient, style, ...rest }: GradientViewProps) {
  return <View {...rest} style={[gradientStyle(gradient), style]} />
}
