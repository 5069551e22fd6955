import { useWindowDimensions } from 'react-native'

/** As wide as the widest phone: in a window no wider than that, everything stays as it is. */
const NARROWEST = 430
const WIDTH_TO_HEIGHT = 0.5

/**
 * In a window that is wider than high, the game plays on an upright stage in the middle. What asks for
 * the window's size gets the stage's.
 */
export function useStageSize() {
  const { width, height } = useWindowDimensions()
  // Unlike the part that is seen, it keeps its height while a keyboard is open.
  const { clientHeight } = document.documentElement
  const isWide = width > clientHeight
  const stage = Math.max(NARROWEST, Math.round(clientHeight * WIDTH_TO_HEIGHT))
  return { width: isWide ? Math.min(width, stage) : width, height }
}

/** A browser's screen is the monitor: the game's is the window. */
export const useFullStageSize = useStageSize

export const useWings = () => (useWindowDimensions().width - useStageSize().width) / 2
