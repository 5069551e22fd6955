import { useTranslation } from 'react-i18next'
import { View } from 'react-native'
import { ModalCard } from '@/ui-kit/ModalCard'
import { PrimaryButton } from '@/ui-kit/PrimaryButton'
import { SecondaryButton } from '@/ui-kit/SecondaryButton'
import { useTheme } from '@/ui-kit/theme'

interface ExitGameModalProps {
  visible: boolean
  onCancel: () => void
  onLeave: () => void
}

/** Asks whether the group really wants to leave its game. */
export function ExitGameModal({ visible, onCancel, onLeave }: ExitGameModalProps) {
  const { t } = useTranslation()
  const { isPhone } = useTheme()
  return (
    <ModalCard
      size="large"
      visible={visible}
      title={t('modals.exit_game.title')}
      message={t('modals.exit_game.message')}
      onClose={onCancel}
    >
      <View style={{ flexDirection: 'row', gap: isPhone ? 14 : 30 }}>
        <SecondaryButton size="small" title={t('modals.exit_game.cancel')} onPress={onCancel} />
        <PrimaryButton
          variant="danger"
          size="small"
          title={t('modals.exit_game.leave')}
          onPress={onLeave}
        />
      </View>
    </ModalCard>
  )
}
