import type { ReactNode } from 'react'
import { useTranslation } from 'react-i18next'
import type { TouchableOpacityProps } from 'react-native'
import { colors, withAlpha } from '@/core/palette'
import { CloseIcon } from './icons'
import { TouchableOpacity } from './Pressable'
import { TouchSlop } from './TouchSlop'
import { useTheme } from './theme'

interface ModalCloseButtonProps extends Omit<TouchableOpacityProps, 'hitSlop'> {
  /** Distance from the top edge of the container. */
  top?: number
  /** Distance from the edge where lines end: the right one, in right-to-left layouts the left one. */
  right?: number
  size?: number
  iconSize?: number
  iconColor?: string
  opacity?: number
  backgroundColor?: string
  hitSlop?: number
  /** The measures of a centred card. */
  card?: boolean
  /** Drawn in place of the cross. */
  children?: ReactNode
}

/** The cross in the corner of a sheet or card. */
export function ModalCloseButton({
  card = false,
  children,
  top,
  right,
  size,
  iconSize,
  iconColor,
  opacity = 1,
  backgroundColor,
  hitSlop,
  style,
  ...touchable
}: ModalCloseButtonProps) {
  const { t } = useTranslation()
  const { isPhone } = useTheme()
  const preset = card
    ? { inset: isPhone ? 20 : 24, size: isPhone ? 32 : 40, iconSize: isPhone ? 15 : 16 }
    : { inset: 24, size: 40, iconSize: 16 }
  const side = size ?? preset.size
  const slop = hitSlop ?? (card ? 16 : 12)
  return (
    <TouchableOpacity
      accessibilityRole="button"
      aria-label={t('common.close')}
      hitSlop={slop}
      {...touchable}
      style={[
        {
          position: 'absolute',
          zIndex: 10,
          top: top ?? preset.inset,
          end: right ?? preset.inset,
          width: side,
          height: side,
          alignItems: 'center',
          justifyContent: 'center',
          opacity,
        },
        backgroundColor !== undefined && { backgroundColor, borderRadius: side / 2 },
        style,
      ]}
    >
      <TouchSlop size={slop} />
      {children ?? (
        <CloseIcon
          size={iconSize ?? preset.iconSize}
          color={iconColor ?? withAlpha(colors.white, card ? 0.25 : 0.4)}
        />
      )}
    </TouchableOpacity>
  )
}
