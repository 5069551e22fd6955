import { View } from 'react-native'

/** A phone lays out everything in its own direction. */
export const LanguageRoot = View
