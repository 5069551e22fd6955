import { Dimensions, useWindowDimensions } from 'react-native'

/** The whole screen, system bars included. */
export function useScreenSize() {
  // A turned phone or an unfolded one tells it through its window.
  useWindowDimensions()
  return Dimensions.get('screen')
}
