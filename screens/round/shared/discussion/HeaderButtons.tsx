import { memo } from 'react'
import { useTranslation } from 'react-i18next'
import { ChevronLeftIcon, chevronWidth, IconButton, InfoCircleIcon } from '@/ui-kit'
import { guardAgainstSecondTap, tapOf } from '@/ui-kit/SecondTapGuard'
import { useTheme } from '@/ui-kit/theme'

interface HeaderButtonProps {
  onPress: () => void
  color?: string
}

export const LeaveButton = memo(function LeaveButton({ onPress, color }: HeaderButtonProps) {
  const { t } = useTranslation()
  const { isPhone } = useTheme()
  const size = isPhone ? 23 : 26
  return (
    <IconButton
      edge="start"
      iconWidth={chevronWidth(size)}
      onPress={(event) => {
        // A second tap would leave the next screen as well.
        guardAgainstSecondTap(tapOf(event))
        onPress()
      }}
      aria-label={t('modals.exit_game.leave')}
    >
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
