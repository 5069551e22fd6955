import type { ViewStyle } from 'react-native'

/** Phones can't fade a part of a view. */
export const SOFT_TOP: ViewStyle = {}
export const SOFT_SIDES: ViewStyle = {}
