import type { ViewStyle } from 'react-native'
import { gradientText, type LinearGradient } from './gradient'

export function gradientStyle(
  gradient: string | LinearGradient,
): ViewStyle & { backgroundImage: string } {
  return { backgroundImage: typeof gradient === 'string' ? gradient : gradientText(gradient) }
}
