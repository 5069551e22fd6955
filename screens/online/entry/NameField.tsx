import type { Ref } from 'react'
import { useTranslation } from 'react-i18next'
import type { TextInput } from 'react-native'
import { MAX_NAME_LENGTH } from '@/core/limits'
import { fonts, withAlpha } from '@/core/palette'
import { TextField } from '@/ui-kit/TextField'
import { createStyles, useTheme } from '@/ui-kit/theme'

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
  return (
    <TextField
      {...props}
      placeholder={t('online.name_placeholder')}
      placeholderTextColor={withAlpha(colors.white, 0.45)}
      aria-label={t('online.your_name')}
      maxLength={MAX_NAME_LENGTH}
      autoCapitalize="words"
      blurOnSubmit={false}
      maxFontSizeMultiplier={1.2}
      style={styles.field}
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
