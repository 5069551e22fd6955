import { PixelRatio, type StyleProp, StyleSheet, type TextStyle } from 'react-native'
import { useTheme } from './theme'

/** The limit of a text that has a size of its own. Texts inside a text follow that one's. */
export function useLargestScale(style: StyleProp<TextStyle>): number | undefined {
  const { letterGrowth } = useTheme()
  const { fontSize } = StyleSheet.flatten(style) ?? {}
  return fontSize && 1 + letterGrowth / fontSize
}

export const areLettersLarge = () => PixelRatio.getFontScale() > 1

/** The lines that a text may take; with large letters it takes what it needs, and nothing is cut. */
export const lineLimit = (lines: number) => (areLettersLarge() ? undefined : lines)

/** The line breaks of a text suit normal letters. With large ones, lines end where they are full. */
export const inFullLines = (text: string) =>
  areLettersLarge() ? text.replace(/\s*\n/g, ' ') : text

/** With large letters a long name goes on in a second line: small ones can't be read. */
export const nameLines = () => (areLettersLarge() ? 2 : 1)
