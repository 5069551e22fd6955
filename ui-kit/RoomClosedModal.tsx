import { useTranslation } from 'react-i18next'
import { ModalCard } from './ModalCard'
import { PrimaryButton } from './PrimaryButton'

interface RoomClosedModalProps {
  visible: boolean
  title: string
  message: string
  onClose: () => void
}

/** Tells why an online room has ended. */
export function RoomClosedModal({ visible, title, message, onClose }: RoomClosedModalProps) {
  const { t } = useTranslation()
  return (
    <ModalCard visible={visible} title={title} message={message} opensByItself onClose={onClose}>
      <PrimaryButton
        variant="whiteOutline"
        size="small"
        width={160}
        title={t('common.got_it')}
        onPress={onClose}
      />
    </ModalCard>
  )
}
