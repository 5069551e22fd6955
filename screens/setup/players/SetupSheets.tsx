import { useFocusEffect, useIsFocused } from 'expo-router'
import { useCallback, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { RoomClosedModal } from '@/ui-kit/RoomClosedModal'
import { getUpdatePrompt, type UpdatePrompt } from '../../prompts/update/updatePrompt'
import { SettingsModal, UpdateAppModal } from './laterSheets'
import { getRoomEndNotice } from './roomEndNotice'

interface SetupSheetsProps {
  isSettingsOpen: boolean
  onSettingsClose: () => void
  /** Why the last online room ended, and when. */
  endedReason?: string
  endedAt?: string
}

/** What opens over the players screen: one sheet at a time, and only while the screen has focus. */
export function SetupSheets({
  isSettingsOpen,
  onSettingsClose,
  endedReason,
  endedAt,
}: SetupSheetsProps) {
  const { t } = useTranslation()
  const isFocused = useIsFocused()
  const [prompt, dismissPrompt] = useUpdatePrompt()
  const [dismissedEndedAt, setDismissedEndedAt] = useState<string>()
  if (!isFocused) return null

  const notice =
    endedReason && endedAt !== dismissedEndedAt ? getRoomEndNotice(endedReason) : undefined
  return (
    <>
      {isSettingsOpen && <SettingsModal visible onClose={onSettingsClose} />}
      {notice && (
        <RoomClosedModal
          visible
          title={t(notice.titleKey)}
          message={notice.messageKey ? t(notice.messageKey) : ''}
          onClose={() => setDismissedEndedAt(endedAt)}
        />
      )}
      {prompt && !isSettingsOpen && !notice && (
        <UpdateAppModal prompt={prompt} onDismiss={dismissPrompt} />
      )}
    </>
  )
}

/** Asks whenever the screen gains focus. */
function useUpdatePrompt() {
  const [prompt, setPrompt] = useState<UpdatePrompt | null>(null)
  useFocusEffect(
    useCallback(() => {
      // Without an answer the last one stands.
      getUpdatePrompt().then(setPrompt, () => {})
    }, []),
  )
  return [prompt, useCallback(() => setPrompt(null), [])] as const
}
