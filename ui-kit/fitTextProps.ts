import type { TextProps } from 'react-native'

export interface FitTextProps extends TextProps {
  /** The smallest share of its font size that the text may shrink to; what still doesn't fit is cut. */
  minScale?: number
  /** How many lines the text may take. */
  lines?: number
}

export const DEFAULT_MIN_SCALE = 0.65

/** Lines of a fixed height hold letters up to so many times their size. */
export const LARGEST = 1.5
