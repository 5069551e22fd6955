import { useWindowDimensions } from 'react-native'

/** As wide as the widest phone: in a window no wider than that, everything stays as it is. */
const NARROWEST = 430
const WIDTH_TO_HEIGHT = 0.5

/** With the part behind a keyboard: nothing changes its size when one opens. */
function useWindowSize() {
  // It tells when the window changes.
  useWindowDimensions()
  const { clientWidth, clientHeight } = document.documentElement
  return { width: clientWidth, height: clientHeight }
}

/**
 * In a window that is wider than high, the game plays on an upright stage in the middle. What asks for
 * the window's size gets the stage's.
 */
export function useStageSize() {
  const { width, height } = useWindowSize()
  const stage = Math.max(NARROWEST, Math.round(height * WIDTH_TO_HEIGHT))
  return { width: width > height ? Math.min(width, stage) : width, height }
}

/** A browser's screen is the monitor: the game's is the window. */
export const useFullStageSize = useStageSize

export const useWings = () => (useWindowSize().width - useStageSize().width) / 2
