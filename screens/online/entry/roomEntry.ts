import { type EnterResult, roomService } from '@/room-engine'
import { mixpanelService } from '@/services/analytics/mixpanelService'

/** The room that a player wants to join, and whether its code was typed, came with an invite or was scanned. */
export interface JoinTarget {
  readonly code: string
  readonly source: 'code' | 'deeplink' | 'qr'
}

/** Joins a room and reports it. Null when this device is in one by then, or the player has left. */
export async function joinRoom(
  { code, source }: JoinTarget,
  playerName: string,
  auto: boolean,
  left?: AbortSignal,
) {
  mixpanelService.logEvent('room_join_attempted', { source, auto, room_code: code })
  const result = await roomService.joinRoom(code, playerName, left)
  if (result?.ok) {
    const { rejoined, connectMs: connect_ms } = result
    mixpanelService.logEvent('room_joined', { source, rejoined, connect_ms })
  } else if (result) {
    const failure = failureReport(result)
    mixpanelService.logEvent('room_join_failed', { source, ...failure, room_code: code })
  }
  return result
}

/** Why an entry failed, as the reports have it. */
export const failureReport = (failure: Extract<EnterResult, { ok: false }>) => ({
  reason: failure.error,
  network_cause: 'networkCause' in failure ? failure.networkCause : undefined,
})
