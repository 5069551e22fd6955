import { StyleSheet, type TextProps, type TextStyle } from 'react-native'

/** How much larger than usual the owner of this phone wants letters. */
export const LETTERS = Number(localStorage.getItem('letters')) || 1

export type Limits = Pick<TextProps, 'allowFontScaling' | 'maxFontSizeMultiplier'>

/** A phone enlarges all sizes of a text alike, up to the text's own limit. */
export function enlarge(
  style: TextProps['style'],
  { allowFontScaling = true, maxFontSizeMultiplier }: Limits,
  inheritsSize = false,
): TextStyle {
  const scale = allowFontScaling ? Math.min(LETTERS, maxFontSizeMultiplier || LETTERS) : 1
  const { fontSize = inheritsSize ? undefined : 14, lineHeight } = StyleSheet.flatten(style) ?? {}
  return {
    ...(fontSize && { fontSize: fontSize * scale }),
    ...(lineHeight && { lineHeight: lineHeight * scale }),
  }
}
