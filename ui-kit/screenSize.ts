import { Dimensions } from 'react-native'

const screen = Dimensions.get('screen')

/** The whole screen, system bars included, as it is when the app starts. */
export const useScreenSize = () => screen
