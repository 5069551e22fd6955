import { mixpanelService } from '@/services/analytics/mixpanelService'
import { useCopiedText } from '@/ui-kit/useCopiedText'

/** Copies the room's code, and says so for a moment. */
export function useCopiedCode(code: string) {
  const { isCopied, copy } = useCopiedText(code)
  const copyCode = async () => {
    try {
      await copy()
    } catch {
      // The label goes on saying "room code", not "copied".
      return
    }
    mixpanelService.logEvent('room_code_copied')
  }
  return { isCopied, copy: copyCode }
}
