import type { ReactNode } from 'react'
import { View } from 'react-native'
import { colors, fonts, withAlpha } from '@/core/palette'
import { ChevronRightIcon } from '@/ui-kit'
import { FitText } from '@/ui-kit/FitText'
import { Text } from '@/ui-kit/Text'
import { createStyles } from '@/ui-kit/theme'
import { MiddleText } from './MiddleText'
import { SettingsTile, type TileAccess } from './SettingsTile'

interface SettingsRowProps extends TileAccess {
  label: string
  onPress: () => void
  icon?: ReactNode
  /** One line under the label. */
  subtitle?: string
  value?: string
  /** Stands at the end: a chevron unless given, nothing for null. */
  accessory?: ReactNode
  selected?: boolean
}

export function SettingsRow({
  label,
  onPress,
  icon,
  subtitle,
  value,
  accessory = <ChevronRightIcon size={16} />,
  selected = false,
  ...access
}: SettingsRowProps) {
  const styles = useStyles()
  return (
    <SettingsTile {...access} onPress={onPress} selected={selected} contentStyle={styles.row}>
      {icon && <View style={styles.icon}>{icon}</View>}
      <View style={styles.texts}>
        <FitText lines={2} style={styles.label}>
          {label}
        </FitText>
        {subtitle !== undefined && <MiddleText style={styles.subtitle}>{subtitle}</MiddleText>}
      </View>
      {value !== undefined && (
        <Text numberOfLines={1} style={styles.value}>
          {value}
        </Text>
      )}
      {accessory}
    </SettingsTile>
  )
}

const useStyles = createStyles(({ isPhone }) => ({
  row: {
    minHeight: 56,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingVertical: 10,
    paddingHorizontal: 20,
  },
  icon: { width: 30, height: 30, alignItems: 'center', justifyContent: 'center' },
  texts: { flexGrow: 1, flexShrink: 1, alignItems: 'flex-start' },
  label: {
    color: colors.white,
    fontFamily: fonts.bold,
    fontSize: isPhone ? 16 : 18,
    lineHeight: isPhone ? 21 : 24,
  },
  subtitle: {
    color: withAlpha(colors.white, 0.7),
    fontFamily: fonts.medium,
    fontSize: isPhone ? 13 : 15,
    lineHeight: isPhone ? 17 : 20,
  },
  // It gives way before the label does.
  value: {
    flexShrink: 99,
    color: withAlpha(colors.white, 0.7),
    fontFamily: fonts.semiBold,
    fontSize: isPhone ? 15 : 17,
  },
}))
