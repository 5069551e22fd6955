import { roomEntered, store } from '@/core/store'
import type { EnterResult } from '@/room-engine'
import { enterRoom } from './roomEntry'

test('while one entry is under way, another waits, and never leads into a second room', async () => {
  const joined: EnterResult = { ok: true, rejoined: false, connectMs: 1 }
  const create = async () => {
    store.dispatch(roomEntered({ code: 'ABCD', myUid: 'me', isHost: true }))
    return joined
  }
  const join = jest.fn(async () => joined)
  expect(await Promise.all([enterRoom(create), enterRoom(join)])).toEqual([joined, null])
  expect(join).not.toHaveBeenCalled()
})
