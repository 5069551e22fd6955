import type { Ref } from 'react'
import { TextInput, type TextInputProps } from 'react-native'
import { useIsRTL } from '@/services/language/direction'
import { useTheme } from './theme'

interface TextFieldProps extends TextInputProps {
  ref: Ref<TextInput>
  caretColor?: string
}

/** One line for a player's own words, which no phone completes or corrects. */
export function TextField({ caretColor, style, ...props }: TextFieldProps) {
  const { colors } = useTheme()
  // A browser would align every text by its own script.
  const direction = { dir: useIsRTL() ? 'rtl' : 'ltr' }
  // The caret shows where one types. Given apart from the style sheet, it beats the page's own ring.
  const caretAlone = { outlineWidth: 0, caretColor }
  return (
    <TextInput
      {...direction}
      autoComplete="off"
      autoCorrect={false}
      spellCheck={false}
      returnKeyType="done"
      cursorColor={caretColor}
      selectionColor={caretColor ?? colors.yellow600}
      {...props}
      style={[style, caretAlone]}
    />
  )
}
