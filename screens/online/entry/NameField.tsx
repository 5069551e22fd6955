import type { Ref } from 'react'
import { useTranslation } from 'react-i18next'
import { TextInput } from 'react-native'
import { MAX_NAME_LENGTH } from '@/core/limits'
import { fonts, withAlpha } from '@/core/palette'
import { useIsRTL } from '@/services/language/direction'
import { createStyles, useTheme } from '@/ui-kit/theme'

// The caret shows where one types. Given apart from the style sheet, it beats the page's own ring.
const NO_FOCUS_RING = { outlineWidth: 0 }

interface NameFieldProps {
  ref: Ref<TextInput>
  value: string
  onChangeText: (text: string) => void
  onSubmitEditing: () => void
  onFocus: () => void
  onBlur: () => void
}

export function NameField(props: NameFieldProps) {
  const { t } = useTranslation()
  const { colors } = useTheme()
  const styles = useStyles()
  // A browser would align every name by its own script.
  const direction = { dir: useIsRTL() ? 'rtl' : 'ltr' }
  return (
    <TextInput
      {...direction}
      {...props}
      placeholder={t('online.name_placeholder')}
      placeholderTextColor={withAlpha(colors.white, 0.45)}
      aria-label={t('online.your_name')}
      maxLength={MAX_NAME_LENGTH}
      autoCapitalize="words"
      autoComplete="off"
      autoCorrect={false}
      spellCheck={false}
      returnKeyType="done"
      blurOnSubmit={false}
      selectionColor={colors.yellow600}
      maxFontSizeMultiplier={1.2}
      style={[styles.field, NO_FOCUS_RING]}
    />
  )
}

const useStyles = createStyles(({ colors, isPhone }) => ({
  field: {
    height: isPhone ? 58 : 66,
    paddingHorizontal: 20,
    borderWidth: 1,
    borderRadius: 29,
    borderColor: withAlpha(colors.white, 0.16),
    color: colors.white,
    fontFamily: fonts.title,
    fontSize: isPhone ? 20 : 24,
    backgroundColor: withAlpha(colors.white, 0.08),
  },
}))
