import { I18nManager } from 'react-native'

/** A phone changes its direction only when the app starts. */
export const isRTL = () => I18nManager.isRTL

export const useIsRTL = isRTL
