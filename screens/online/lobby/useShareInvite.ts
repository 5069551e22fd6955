import { useTranslation } from 'react-i18next'
import { mixpanelService } from '@/services/analytics/mixpanelService'
import { shareLink } from '@/services/share'

type InviteShareSource = 'invite_card' | 'players_card'

/** Hands the invite to the system's share sheet. */
export function useShareInvite(code: string, link: string) {
  const { t } = useTranslation()
  return async (source: InviteShareSource) => {
    mixpanelService.logEvent('room_invite_share_tapped', { source })
    try {
      const result = await shareLink(t('online.share_message', { code }), link)
      if (!result.shared) return
      const share_to = result.target ?? 'unknown'
      mixpanelService.logEvent('room_invite_shared', { source, share_to })
    } catch {
      // The code and its QR code stand on the screen all the same.
    }
  }
}
