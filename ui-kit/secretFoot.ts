import { useTheme } from './theme'

/** The space below a secret. In low windows the curtain rises less, and must still uncover all of it. */
export const useSecretFoot = () => (useTheme().isShort ? 44 : 90)
