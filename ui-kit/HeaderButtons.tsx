import { memo } from 'react'
import { useTranslation } from 'react-i18next'
import { IconButton } from './IconButton'
import { ChevronLeftIcon, InfoCircleIcon } from './icons'
import { useTheme } from './theme'

/** Width of the arrow divided by its height. */
const ARROW_ASPECT_RATIO = 14 / 24

interface HeaderButtonProps {
  onPress: () => void
  color?: string
}

interface BackButtonProps extends HeaderButtonProps {
  /** Where it leads. */
  'aria-label': string
}

export const BackButton = memo(function BackButton({ onPress, color, ...label }: BackButtonProps) {
  const { isPhone } = useTheme()
  const size = isPhone ? 23 : 26
  return (
    <IconButton {...label} edge="start" iconWidth={size * ARROW_ASPECT_RATIO} onPress={onPress}>
      <ChevronLeftIcon size={size} color={color} />
    </IconButton>
  )
})

export const RulesButton = memo(function RulesButton({ onPress, color }: HeaderButtonProps) {
  const { t } = useTranslation()
  const { isPhone } = useTheme()
  const size = isPhone ? 24 : 29
  return (
    <IconButton
      edge="end"
      iconWidth={size}
      onPress={onPress}
      aria-label={t('modals.how_to_play.title')}
    >
      <InfoCircleIcon size={size} color={color} />
    </IconButton>
  )
})
