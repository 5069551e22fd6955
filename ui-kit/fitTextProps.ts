import type { TextProps } from 'react-native'

export interface FitTextProps extends TextProps {
  /** The smallest share of its font size that the text may shrink to; what still doesn't fit is cut. */
  minScale?: number
  /** How many lines the text may take. */
  lines?: number
}

export const DEFAULT_MIN_SCALE = 0.65
