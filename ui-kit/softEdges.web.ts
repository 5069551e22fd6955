import type { ViewStyle } from 'react-native'

const fade = (maskImage: string): ViewStyle & { maskImage: string } => ({ maskImage })

/** What scrolls away under a header melts there. The list's first 14 points have to be empty. */
export const SOFT_TOP = fade('linear-gradient(#0000, #000 14px)')
/** For a row that scrolls sideways and ends in the middle of the window. */
export const SOFT_SIDES = fade(
  'linear-gradient(90deg, #0000, #000 20px, #000 calc(100% - 20px), #0000)',
)
