import { useEffect, useRef, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { copyText } from '@/platform/clipboard'
import { showAlert } from '@/services/dialogs'
import { userIdService } from '@/services/userId'
import { CopyIcon } from '@/ui-kit/icons'
import { SettingsRow } from './SettingsRow'

const COPIED_SHOWN_MS = 1500

/** The id that support asks for. A press copies it. */
export function UserIdRow() {
  const { t } = useTranslation()
  const [userId, setUserId] = useState('')
  const [isCopied, setIsCopied] = useState(false)
  const isShown = useRef(true)
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined)

  useEffect(() => {
    isShown.current = true
    void userIdService.getUserId().then((id) => isShown.current && setUserId(id))
    return () => {
      isShown.current = false
      clearTimeout(timer.current)
    }
  }, [])

  const copy = async () => {
    if (!userId) return
    try {
      await copyText(userId)
    } catch {
      showAlert(t('online.error_action_failed'))
      return
    }
    if (!isShown.current) return
    setIsCopied(true)
    clearTimeout(timer.current)
    timer.current = setTimeout(() => setIsCopied(false), COPIED_SHOWN_MS)
  }

  return (
    <SettingsRow
      icon={<CopyIcon size={25} />}
      label={t(isCopied ? 'settings.copied' : 'settings.user_id')}
      subtitle={userId || '...'}
      accessory={null}
      onPress={copy}
    />
  )
}
