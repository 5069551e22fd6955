import { store } from '@/core/store'
import type { EnterResult } from '@/room-engine'

let latest: Promise<unknown> = Promise.resolve()

/**
 * One entry at a time: a closed sheet may still be on its way into a room. A second entry waits for
 * it, and is null when this device is in a room by then: that is where the player goes.
 */
export function enterRoom(enter: () => Promise<EnterResult>): Promise<EnterResult | null> {
  const entry = latest.then(() => (store.getState().room.code ? null : enter()))
  latest = entry
  return entry
}

/** Why an entry failed, as the reports have it. */
export const failureReport = (failure: Extract<EnterResult, { ok: false }>) => ({
  reason: failure.error,
  network_cause: 'networkCause' in failure ? failure.networkCause : undefined,
})
