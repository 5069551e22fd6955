import type { ViewStyle } from 'react-native'
import { gradientText, type LinearGradient } from './gradient'

/** The style that paints a gradient, for views that can't be a `GradientView` (animated ones). */
export function gradientStyle(gradient: string | LinearGradient): ViewStyle {
  return {
    experimental_backgroundImage: typeof gradient === 'string' ? gradient : gradientText(gradient),
  }
}
