export const isRestartNeeded = false

export function applyLayoutDirection(isRTL: boolean, languageCode: string) {
  document.documentElement.dir = isRTL ? 'rtl' : 'ltr'
  document.documentElement.lang = languageCode
}
