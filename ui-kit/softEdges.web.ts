import type { ViewStyle } from 'react-native'

const fade = (maskImage: string): ViewStyle & { maskImage: string } => ({ maskImage })

/** What scrolls away under a header melts there. The list's first 14 points have to be empty. */
export const SOFT_TOP = fade('linear-gradient(#0000, #000 14px)')
/** The same at the foot too. */
export const SOFT_ENDS = fade('linear-gradient(#0000, #000 14px, #000 calc(100% - 14px), #0000)')
/** The same for a row that ends in the middle of the window. */
export const SOFT_SIDES = fade(
  'linear-gradient(90deg, #0000, #000 20px, #000 calc(100% - 20px), #0000)',
)
