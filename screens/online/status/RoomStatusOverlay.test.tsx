import { act, render, screen } from '@testing-library/react-native'
import { SafeAreaProvider } from 'react-native-safe-area-context'
import { Provider } from 'react-redux'
import type { RoomPlayer } from '@/core/onlineRoom'
import {
  phaseReceived,
  playersReceived,
  reconnectingChanged,
  roomActionFailed,
  roomEntered,
  store,
} from '@/core/store'
import { players } from '@/room-engine/testing/sampleRoom'
import '@/services/language/i18n'
import { RoomStatusOverlay } from './RoomStatusOverlay'

let mockPath: string
jest.mock('expo-router', () => ({ usePathname: () => mockPath }))

const LOBBY = { name: 'lobby', round: 0, roundKey: '0', changedAt: 0 } as const
const SCREEN = {
  frame: { x: 0, y: 0, width: 390, height: 844 },
  insets: { top: 0, left: 0, right: 0, bottom: 0 },
}
const AWAY = { connected: false, lastSeen: 2 }

beforeEach(() => {
  jest.useFakeTimers()
  mockPath = '/online/lobby'
})
afterEach(() => jest.useRealTimers())

const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms))
const dispatch = (action: Parameters<typeof store.dispatch>[0]) => act(() => store.dispatch(action))
const seat = (changes: Readonly<Record<string, Partial<RoomPlayer>>> = {}, uids = 'abc') =>
  dispatch(playersReceived(players(uids, changes)))

function enter(isHost = false) {
  store.dispatch(roomEntered({ code: 'ABCD', myUid: 'a', isHost }))
  store.dispatch(phaseReceived(LOBBY))
  store.dispatch(playersReceived(players('abc')))
  render(
    <SafeAreaProvider initialMetrics={SCREEN}>
      <Provider store={store}>
        <RoomStatusOverlay />
      </Provider>
    </SafeAreaProvider>,
  )
}

const sees = (text: string) => screen.queryByText(text) !== null

test('only an outage of a second and a half is told, and only then the return', async () => {
  enter()
  seat({ b: AWAY })
  await pass(1400)
  expect(sees('Player b lost connection')).toBe(false)
  seat()
  await pass(100)
  expect(sees('Player b is back')).toBe(false)

  seat({ b: AWAY })
  await pass(1600)
  expect(sees('Player b lost connection')).toBe(true)
  seat()
  await pass(100)
  expect(sees('Player b is back')).toBe(true)
  await pass(2500)
  expect(sees('Player b is back')).toBe(false)
})

test('nothing is told over the moment of truth', async () => {
  enter()
  seat({ b: AWAY })
  await pass(1600)
  mockPath = '/reveal-intro'
  dispatch(roomActionFailed())
  await pass(300)
  expect(screen.queryByText(/./)).toBeNull()
})

test.each([
  ['a guest hears', false, true],
  ['the host, who did it, doesn’t hear', true, false],
])('%s that a player was removed', async (_who, isHost, isTold) => {
  enter(isHost)
  seat({ b: { left: true, removed: true } })
  await pass(100)
  expect(sees('Player b was removed')).toBe(isTold)
})

test('a failure comes before all other news', async () => {
  enter()
  seat({ b: AWAY })
  await pass(1600)
  dispatch(roomActionFailed())
  await pass(100)
  expect(sees('Player b lost connection')).toBe(false)
  expect(sees("The action couldn't be completed. Please try again.")).toBe(true)
  await pass(2500)
  expect(sees('Player b lost connection')).toBe(true)
})

test('a name is a name, whatever is in it', async () => {
  enter()
  seat({ b: { name: '<hl>$&</hl>' } })
  seat({}, 'ac')
  await pass(100)
  expect(sees('<hl>$&</hl> left the room')).toBe(true)
})

test('the connection may be away for three seconds before the player is worried', async () => {
  enter()
  dispatch(reconnectingChanged(true))
  await pass(2900)
  expect(sees('Reconnecting')).toBe(false)
  await pass(200)
  expect(sees('Reconnecting')).toBe(true)
  dispatch(reconnectingChanged(false))
  await pass(300)
  expect(sees('Reconnecting')).toBe(false)
})
