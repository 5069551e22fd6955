import { useTranslation } from 'react-i18next'
import type { RoomPlayer } from '@/core/onlineRoom'
import { ImageConfirmModal } from '../pieces/ImageConfirmModal'

interface RemovePlayerPromptProps {
  player: RoomPlayer
  onRemove: () => void
  onClose: () => void
}

export function RemovePlayerPrompt({ player, onRemove, onClose }: RemovePlayerPromptProps) {
  const { t } = useTranslation()
  return (
    <ImageConfirmModal
      visible
      image={require('@/assets/images/online/remove-player.png')}
      title={t('online.remove_player_title', { name: player.name })}
      message={t('online.remove_player_message')}
      primaryLabel={t('online.remove')}
      onPrimary={onRemove}
      secondaryLabel={t('common.cancel')}
      onDismiss={onClose}
    />
  )
}
