import { MAX_NAME_LENGTH } from '@/core/limits'
import { type DrawingLive, MAX_PATH_SVG_LENGTH, MAX_TURN_PATHS } from '@/core/onlineRoom'
import { limits } from '@/server/limits'
import { lower } from '@/server/testing'
import { Party } from './testing/Party'
import { settings } from './testing/sampleRoom'

// The access rules repeat limits of the game, as numbers of their own, and the server counts listeners.

/** Each tap on an invitation opens one more, and all of them show the drawing. */
const WINDOWS_OF_A_PLAYER = 8

const party = new Party()
beforeAll(() => {
  lower('LISTENERS_PER_PLAYER', Math.floor(limits.LISTENERS_PER_PLAYER / WINDOWS_OF_A_PLAYER))
  return party.start()
})
afterAll(() => party.stop())

test('the longest name is let in, and of a turn the largest drawing that the room takes', async () => {
  const name = 'n'.repeat(MAX_NAME_LENGTH)
  const drawer = await party.phone(name)
  const watcher = await party.phone(name)
  party.random = () => 0
  await party.gather(drawer, watcher, await party.phone(name))
  await drawer.rooms.startGame(settings({ gameMode: 'drawing' }))
  await party.settle()
  await Promise.all(party.phones.map((phone) => phone.rooms.acknowledgeRole()))
  await party.settle()
  expect(watcher.state.drawingTurn?.uid).toBe(drawer.uid)

  const svg = 'M0 0'.padEnd(MAX_PATH_SVG_LENGTH, 'L1 1')
  const drawn = Array(MAX_TURN_PATHS).fill({ svg, color: '#ff0000', width: 4 })
  const seen: (DrawingLive | null)[] = []
  watcher.rooms.subscribeLiveStroke((live) => seen.push(live))
  for (const stroke of drawn) {
    drawer.rooms.publishLiveStroke(stroke)
    drawer.rooms.commitLiveStroke(stroke)
  }
  await party.settle()
  expect(seen.at(-1)?.paths).toEqual(drawn)
  expect(await drawer.rooms.submitTurn([...drawn, ...drawn])).toBe(true)
  await party.settle()
  expect(watcher.state.drawingStrokes[0]?.paths).toEqual(drawn)
  expect(party.phones.flatMap((phone) => phone.errors)).toEqual([])
})
