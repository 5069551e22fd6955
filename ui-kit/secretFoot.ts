import { useTheme } from './theme'

/** The space below a secret. In low windows the curtain rises less, and must still uncover all of it. */
export function useSecretFoot() {
  const { isShort, isLow } = useTheme()
  return isLow ? 24 : isShort ? 44 : 90
}
