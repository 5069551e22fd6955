import { useWindowDimensions } from 'react-native'

/** A browser's screen is the monitor: the game's is the window. */
export const useScreenSize = useWindowDimensions
