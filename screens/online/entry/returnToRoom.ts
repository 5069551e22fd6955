import { OnlineStorage } from '@/core/deviceStorage'
import { store } from '@/core/store'
import { roomService } from '@/room-engine'
import { navigateIntoRoom, waitForPhase } from '../flow/onlineNavigation'
import { joinRoom } from './roomEntry'

/**
 * Takes the player back to their seat, if this phone knows their name and the room lets them in. They may
 * have left meanwhile.
 */
export async function returnToRoom(code: string, left: AbortSignal): Promise<boolean> {
  const name = await OnlineStorage.getDisplayName()
  if (!name) return false
  const result = await joinRoom({ code, source: 'deeplink' }, name, true, left)
  if (result && !result.ok) return false
  if (!result && left.aborted) return true
  await waitForPhase()
  // A host's room would close, and it asks before it does.
  if (left.aborted && !store.getState().room.isHost) roomService.leaveRoom()
  else navigateIntoRoom()
  return true
}
