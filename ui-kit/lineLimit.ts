import { PixelRatio } from 'react-native'

/** The lines that a text may take; with large letters it takes what it needs, and nothing is cut. */
export const lineLimit = (lines: number) => (PixelRatio.getFontScale() > 1 ? undefined : lines)
