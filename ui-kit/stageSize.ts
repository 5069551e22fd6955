import { Dimensions, useWindowDimensions } from 'react-native'

/** The room that the game plays in: on a phone, the whole window. */
export const useStageSize = useWindowDimensions

/** The same with the system's bars. */
export function useFullStageSize() {
  // A turned phone or an unfolded one tells it through its window.
  useWindowDimensions()
  return Dimensions.get('screen')
}

/** How much of the window lies on each side of the stage. Only browsers have such windows. */
export const useWings = () => 0
