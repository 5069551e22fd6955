import { useWindowDimensions } from 'react-native'

/** Small phones, and most phones' browsers, whose bars take their share. */
const SHORT_BELOW = 700

/** Whether the window has no height to spare. */
export const useIsShort = () => useWindowDimensions().height < SHORT_BELOW
