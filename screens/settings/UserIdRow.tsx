import { useEffect, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { showAlert } from '@/services/dialogs'
import { userIdService } from '@/services/userId'
import { CopyIcon } from '@/ui-kit/icons'
import { useCopiedText } from '@/ui-kit/useCopiedText'
import { SettingsRow } from './SettingsRow'

/** The id that support asks for. A press copies it. */
export function UserIdRow() {
  const { t } = useTranslation()
  const [userId, setUserId] = useState('')
  const { isCopied, copy } = useCopiedText(userId)
  useEffect(() => {
    void userIdService.getUserId().then(setUserId)
  }, [])

  const copyId = async () => {
    if (!userId) return
    try {
      await copy()
    } catch {
      showAlert(t('online.error_action_failed'))
    }
  }

  return (
    <SettingsRow
      icon={<CopyIcon size={25} />}
      label={t(isCopied ? 'settings.copied' : 'settings.user_id')}
      subtitle={userId || '...'}
      accessory={null}
      onPress={copyId}
    />
  )
}
