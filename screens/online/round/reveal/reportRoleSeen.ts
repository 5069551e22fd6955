import { store } from '@/core/store'
import { nowServer } from '@/room-engine'
import { mixpanelService } from '@/services/analytics/mixpanelService'

/** Reports that this player knows their role: they said so, or it was shown to them at last. */
export function reportRoleSeen(ack: 'ready' | 'timeout') {
  const { myRole, meta, phase } = store.getState().room
  if (!myRole) return
  mixpanelService.logEvent('online_role_seen', {
    ack,
    is_imposter: myRole.isImposter,
    game_mode: meta?.settings.gameMode ?? 'classic',
    time_to_ack_s: phase && Math.round((nowServer() - phase.changedAt) / 1000),
  })
}
