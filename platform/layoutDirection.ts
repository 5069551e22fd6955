import { I18nManager } from 'react-native'

/** Whether a changed direction shows only at the next start. */
export const isRestartNeeded = true

export function applyLayoutDirection(isRTL: boolean, _languageCode: string) {
  I18nManager.allowRTL(isRTL)
  I18nManager.forceRTL(isRTL)
}
