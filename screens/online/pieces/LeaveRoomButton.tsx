import { useTranslation } from 'react-i18next'
import { colors } from '@/core/palette'
import { IconButton } from '@/ui-kit'
import { LeaveRoomIcon } from '@/ui-kit/icons'
import { useTheme } from '@/ui-kit/theme'

interface LeaveRoomButtonProps {
  /** `requestLeave` of `useLeaveRoom`. */
  onPress: () => void
  color?: string
}

export function LeaveRoomButton({ onPress, color = colors.white }: LeaveRoomButtonProps) {
  const { t } = useTranslation()
  const { isPhone } = useTheme()
  const size = isPhone ? 26 : 30
  return (
    <IconButton edge="start" iconWidth={size} onPress={onPress} aria-label={t('online.leave')}>
      <LeaveRoomIcon size={size} color={color} />
    </IconButton>
  )
}
