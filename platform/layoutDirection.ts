import { I18nManager } from 'react-native'

/** On a phone the change shows at the next start. */
export function applyLayoutDirection(isRTL: boolean, _languageCode: string) {
  I18nManager.allowRTL(isRTL)
  I18nManager.forceRTL(isRTL)
}
