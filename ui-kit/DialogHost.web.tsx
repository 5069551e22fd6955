import { useSyncExternalStore } from 'react'
import { useTranslation } from 'react-i18next'
import { View } from 'react-native'
import { answerDialog, currentDialog, subscribeToDialogs } from '@/services/dialogRequests'
import './browserBack'
import { ModalCard } from './ModalCard'
import { PrimaryButton } from './PrimaryButton'
import { SecondaryButton } from './SecondaryButton'

/** Draws the alerts and questions that services and screens ask for. Stands once, above all screens. */
export function DialogHost() {
  const { t } = useTranslation()
  const dialog = useSyncExternalStore(subscribeToDialogs, currentDialog)
  if (!dialog) return null
  return (
    <ModalCard
      visible={true}
      title={dialog.title}
      message={dialog.message}
      onClose={() => {
        if (!dialog.mustBeAnswered) answerDialog(dialog, false)
      }}
    >
      <View style={{ flexDirection: 'row', alignItems: 'center', gap: 12 }}>
        {dialog.cancel !== undefined && (
          <SecondaryButton
            size="small"
            title={dialog.cancel}
            onPress={() => answerDialog(dialog, false)}
          />
        )}
        <PrimaryButton
          size="small"
          variant={dialog.isDestructive ? 'danger' : 'whiteOutline'}
          title={dialog.confirm ?? t('common.got_it')}
          onPress={() => answerDialog(dialog, true)}
        />
      </View>
    </ModalCard>
  )
}
