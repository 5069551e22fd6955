import { useTranslation } from 'react-i18next'
import { getCurrentLanguage, LANGUAGE_MAP } from '@/core/languages'

/** A browser changes its direction at once. */
export const isRTL = () => LANGUAGE_MAP[getCurrentLanguage()].isRTL

export function useIsRTL() {
  // Draws again when the language changes.
  useTranslation()
  return isRTL()
}
