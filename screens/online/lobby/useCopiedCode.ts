import { useEffect, useState } from 'react'
import { copyText } from '@/platform/clipboard'
import { mixpanelService } from '@/services/analytics/mixpanelService'

const COPIED_SHOWN_MS = 1500

/** Copies the room's code, and says so for a moment. */
export function useCopiedCode(code: string) {
  const [copiedAt, setCopiedAt] = useState(0)
  useEffect(() => {
    if (!copiedAt) return undefined
    const showing = setTimeout(() => setCopiedAt(0), COPIED_SHOWN_MS)
    return () => clearTimeout(showing)
  }, [copiedAt])

  const copy = async () => {
    try {
      await copyText(code)
    } catch {
      // The label goes on saying "room code", not "copied".
      return
    }
    setCopiedAt(Date.now())
    mixpanelService.logEvent('room_code_copied')
  }
  return { isCopied: copiedAt > 0, copy }
}
