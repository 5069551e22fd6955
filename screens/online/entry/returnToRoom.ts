import { OnlineStorage } from '@/core/deviceStorage'
import { navigateIntoRoom, waitForPhase } from '../flow/onlineNavigation'
import { joinRoom } from './roomEntry'

/** Takes the player back to their seat, if this phone knows their name and the room lets them in. */
export async function returnToRoom(code: string): Promise<boolean> {
  const name = await OnlineStorage.getDisplayName()
  if (!name) return false
  const result = await joinRoom({ code, source: 'deeplink' }, name, true)
  if (result && !result.ok) return false
  await waitForPhase()
  navigateIntoRoom()
  return true
}
