import { I18nManager } from 'react-native'

/** A phone's direction is fixed from its start on. */
export const isRTL = () => I18nManager.isRTL

export const useIsRTL = isRTL
