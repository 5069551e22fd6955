import { useWindowDimensions } from 'react-native'

const FOOT = 90
const LARGEST_SHARE = 0.12

/** The space below a secret. In low windows the curtain rises less, and must still uncover all of it. */
export const useSecretFoot = () => Math.min(FOOT, useWindowDimensions().height * LARGEST_SHARE)
