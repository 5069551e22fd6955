import { useStageSize } from './stageSize'

const FOOT = 90
const LARGEST_SHARE = 0.12

/** The space below a secret. In low windows the curtain rises less, and must still uncover all of it. */
export const useSecretFoot = () => Math.min(FOOT, useStageSize().height * LARGEST_SHARE)
