import type { ReactNode } from 'react'
import { type PressableProps, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { colors, withAlpha } from '@/core/palette'
import { useVibration } from '@/services/vibration'
import { BouncePressable } from '@/ui-kit/BouncePressable'

/** What screen readers and keyboards are told. */
export type TileAccess = Pick<PressableProps, 'role' | 'aria-checked' | 'accessible' | 'tabIndex'>

interface SettingsTileProps extends TileAccess {
  onPress: () => void
  selected?: boolean
  pressedScale?: number
  style?: StyleProp<ViewStyle>
  contentStyle?: StyleProp<ViewStyle>
  children: ReactNode
}

/** The pressable card that a row stands on. */
export function SettingsTile({
  onPress,
  selected = false,
  pressedScale = 0.97,
  style,
  contentStyle,
  children,
  ...access
}: SettingsTileProps) {
  const { triggerVibration } = useVibration()
  return (
    <BouncePressable
      {...access}
      feedback={{ pressedScale }}
      onPress={() => {
        triggerVibration()
        onPress()
      }}
      style={[styles.tile, selected && styles.selected, style]}
    >
      <View style={contentStyle}>{children}</View>
    </BouncePressable>
  )
}

const styles = StyleSheet.create({
  tile: {
    borderRadius: 18,
    borderWidth: 1,
    borderColor: withAlpha(colors.white, 0.08),
    backgroundColor: withAlpha(colors.white, 0.06),
  },
  selected: {
    borderColor: withAlpha(colors.white, 0.25),
    backgroundColor: withAlpha(colors.white, 0.12),
  },
})
