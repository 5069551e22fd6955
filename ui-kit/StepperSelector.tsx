import type { ReactNode } from 'react'
import { type GestureResponderEvent, View } from 'react-native'
import { fonts, withAlpha } from '@/core/palette'
import { FitText } from './FitText'
import { MinusIcon, PlusIcon } from './icons'
import { TouchableOpacity } from './Pressable'
import { TouchSlop } from './TouchSlop'
import { createStyles, useTheme } from './theme'
import { useAnnouncedChange } from './useAnnounced'

const SMALLEST_TOUCH_AREA = 50

interface StepperSelectorProps {
  value: string
  /** Width of the value's column in the regular size. */
  valueWidth: number
  canDecrease: boolean
  canIncrease: boolean
  compact: boolean
  onDecrease: (event: GestureResponderEvent) => void
  onIncrease: (event: GestureResponderEvent) => void
  /** What the value is, for screen readers. */
  label?: string
}

/** Minus, a value, plus. */
export function StepperSelector({
  value,
  valueWidth,
  canDecrease,
  canIncrease,
  compact,
  onDecrease,
  onIncrease,
  label = '',
}: StepperSelectorProps) {
  const { colors, isPhone } = useTheme()
  const styles = useStyles()
  useAnnouncedChange(value)
  const size = compact ? 32 : isPhone ? 40 : 50
  const iconSize = compact ? 16 : 18
  const iconColor = (enabled: boolean) => (enabled ? colors.white : withAlpha(colors.white, 0.7))
  return (
    <View style={[styles.row, compact && styles.compactRow]}>
      <StepButton size={size} enabled={canDecrease} label={`${label} −`} onPress={onDecrease}>
        <MinusIcon size={iconSize} color={iconColor(canDecrease)} />
      </StepButton>
      <View style={compact ? styles.compactColumn : { width: valueWidth }}>
        <FitText style={[styles.value, compact && styles.compactValue]}>{value}</FitText>
      </View>
      <StepButton size={size} enabled={canIncrease} label={`${label} +`} onPress={onIncrease}>
        <PlusIcon size={iconSize} color={iconColor(canIncrease)} />
      </StepButton>
    </View>
  )
}

interface StepButtonProps {
  size: number
  enabled: boolean
  label: string
  onPress: (event: GestureResponderEvent) => void
  children: ReactNode
}

function StepButton({ size, enabled, label, onPress, children }: StepButtonProps) {
  const styles = useStyles()
  const slop = (SMALLEST_TOUCH_AREA - size) / 2
  return (
    <TouchableOpacity
      hearsEveryTap
      accessibilityRole="button"
      aria-label={label.trim()}
      aria-disabled={!enabled}
      disabled={!enabled}
      hitSlop={slop}
      onPress={onPress}
      style={[
        styles.button,
        { width: size, height: size, borderRadius: size / 2 },
        !enabled && styles.disabledButton,
      ]}
    >
      <TouchSlop size={slop} />
      {children}
    </TouchableOpacity>
  )
}

const useStyles = createStyles(({ colors, isPhone }) => ({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  compactRow: { width: 140 },
  compactColumn: { flex: 1, paddingHorizontal: 6 },
  button: {
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: withAlpha(colors.white, 0.2),
  },
  disabledButton: { opacity: 0.5 },
  value: {
    color: colors.white,
    fontFamily: fonts.title,
    fontSize: isPhone ? 24 : 28,
    fontVariant: ['tabular-nums'],
    textAlign: 'center',
  },
  compactValue: { fontSize: 20 },
}))
