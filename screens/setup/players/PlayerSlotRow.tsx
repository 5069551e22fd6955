import type { Ref } from 'react'
import { useTranslation } from 'react-i18next'
import { type TextInput, View } from 'react-native'
import { MAX_NAME_LENGTH } from '@/core/limits'
import { fonts, withAlpha } from '@/core/palette'
import { CloseIcon, IconButton } from '@/ui-kit'
import { shadow } from '@/ui-kit/shadow'
import { useStageSize } from '@/ui-kit/stageSize'
import { Text } from '@/ui-kit/Text'
import { TextField } from '@/ui-kit/TextField'
import { createStyles, useTheme } from '@/ui-kit/theme'

/** On narrower screens the longest name needs smaller letters. */
const NARROW_BELOW = 360

interface PlayerSlotRowProps {
  ref: Ref<TextInput>
  /** Counts from 1. */
  number: number
  value: string
  placeholder: string
  onChangeText: (text: string) => void
  onSubmitEditing: () => void
  onBlur: () => void
  /** Without it the row can't be removed. */
  onRemove?: () => void
}

export function PlayerSlotRow({
  ref,
  number,
  value,
  placeholder,
  onChangeText,
  onSubmitEditing,
  onBlur,
  onRemove,
}: PlayerSlotRowProps) {
  const { t } = useTranslation()
  const { colors, isPhone } = useTheme()
  const styles = useStyles()
  const { width } = useStageSize()
  return (
    <View style={styles.row}>
      <View style={styles.badge}>
        <Text style={styles.number}>{number}</Text>
      </View>
      <TextField
        ref={ref}
        value={value}
        placeholder={placeholder}
        placeholderTextColor={withAlpha(colors.white, 0.5)}
        aria-label={t('player_setup.placeholder_numbered', { number })}
        maxLength={MAX_NAME_LENGTH}
        autoCapitalize="words"
        returnKeyType="next"
        blurOnSubmit={false}
        onChangeText={onChangeText}
        onSubmitEditing={onSubmitEditing}
        onBlur={onBlur}
        // The longest name just fits.
        allowFontScaling={false}
        style={[styles.name, width < NARROW_BELOW && styles.smallName]}
      />
      {onRemove && (
        <IconButton
          size={isPhone ? 32 : 38}
          onPress={onRemove}
          aria-label={t('online.remove_player_label', { name: value.trim() || number })}
          style={styles.remove}
        >
          <CloseIcon size={isPhone ? 12 : 15} />
        </IconButton>
      )}
    </View>
  )
}

const useStyles = createStyles(({ colors, isPhone }) => ({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    height: isPhone ? 64 : 70,
    marginBottom: 12,
    paddingHorizontal: 16,
    borderRadius: isPhone ? 30 : 35,
    backgroundColor: colors.violet950,
    ...shadow(colors.black, 4, 4, 0.25),
  },
  badge: {
    width: isPhone ? 32 : 38,
    height: isPhone ? 32 : 38,
    marginEnd: 16,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 19,
    backgroundColor: colors.yellow600,
  },
  number: {
    color: colors.violet900,
    fontFamily: fonts.title,
    fontSize: isPhone ? 20 : 24,
    lineHeight: isPhone ? 24 : 28,
  },
  name: {
    flex: 1,
    minWidth: 0,
    alignSelf: 'stretch',
    padding: 0,
    color: colors.white,
    fontFamily: fonts.title,
    fontSize: isPhone ? 21 : 26,
  },
  smallName: { fontSize: 16 },
  remove: {
    marginStart: 8,
    borderRadius: 19,
    backgroundColor: withAlpha(colors.white, 0.18),
  },
}))
