import { once } from 'node:events'
import WebSocket from 'ws'
import {
  createDatabaseClient,
  INFO_CONNECTED,
  INFO_SERVER_TIME_OFFSET,
  SERVER_TIMESTAMP,
} from '@/platform/databaseClient'
import { limits } from './limits'
import { addressAt, newRoom, type TestPhone, TestServer, until } from './testing'
import { MobileNetwork } from './testingNetwork'

const server = new TestServer()
let host: TestPhone
let guest: TestPhone
const ROOM = 'rooms/ABCD'

beforeAll(async () => {
  await server.start()
  host = await server.phone()
  guest = await server.phone()
})
afterAll(() => server.stop())
beforeEach(() => host.database.set(ROOM, newRoom(host.uid)))
afterEach(() => host.database.remove(ROOM))

/** Everything that a phone hears at a path. */
function hear(phone: TestPhone, path: string) {
  const values: unknown[] = []
  const detach = phone.database.onValue(path, (value) => values.push(value))
  return { values, detach }
}

test.each<[string, (settings: string) => Promise<void>, unknown]>([
  [
    'set',
    (at) => host.database.set(at, { rounds: 2, names: ['a', 'b'] }),
    { rounds: 2, names: ['a', 'b'] },
  ],
  ['set replaces', (at) => host.database.set(at, 'text'), 'text'],
  [
    'update keeps the rest',
    (at) => host.database.update(at, { b: 3, 'c/d': true }),
    { a: 1, b: 3, c: { d: true } },
  ],
  ['update removes with null', (at) => host.database.update(at, { a: null, b: null }), null],
  ['remove', (at) => host.database.remove(at), null],
  ['an empty map is absent', (at) => host.database.set(at, { a: {} }), null],
  [
    'long values in many frames',
    (at) => host.database.set(at, 'ж'.repeat(40_000)),
    'ж'.repeat(40_000),
  ],
])('%s', async (_name, write, expected) => {
  const path = `${ROOM}/meta/settings`
  await host.database.set(path, { a: 1, b: 2 })
  const heard = hear(guest, path)
  await until(() => heard.values.length === 1)
  await write(path)
  await until(() => heard.values.length === 2)
  expect(heard.values).toEqual([{ a: 1, b: 2 }, expected])
  expect(await guest.database.get(path)).toEqual(expected)
  heard.detach()
})

test('several paths are one change, for listeners above, at and below them', async () => {
  await guest.database.set(`${ROOM}/players/${guest.uid}`, {
    name: 'Guest',
    joinedAt: SERVER_TIMESTAMP,
  })
  const above = hear(guest, `${ROOM}/rounds`)
  const below = hear(guest, `${ROOM}/rounds/0/results/outcome`)
  const phase = hear(guest, `${ROOM}/phase/name`)
  await until(() => [above, below, phase].every(({ values }) => values.length === 1))
  await host.database.update(ROOM, {
    'rounds/0/startingPlayerUid': 'x',
    'rounds/0/results': { outcome: 'playersWin' },
    'phase/name': 'results',
  })
  await until(() => [above, below, phase].every(({ values }) => values.length === 2))
  expect(above.values[1]).toEqual([{ startingPlayerUid: 'x', results: { outcome: 'playersWin' } }])
  expect(below.values).toEqual([null, 'playersWin'])
  expect(phase.values).toEqual(['lobby', 'results'])
  for (const { detach } of [above, below, phase]) detach()
})

test('the writer hears its own change once, and not inside the call', async () => {
  const events: unknown[] = []
  const path = `${ROOM}/phase/name`
  const detach = host.database.onValue(path, (value) => {
    events.push(`starts ${value}`)
    if (value === 'discussion') host.database.set(path, 'voting')
    events.push(`ends ${value}`)
  })
  await until(() => events.length === 2)
  await host.database.set(path, 'discussion')
  await until(() => events.length === 6)
  expect(events.slice(2)).toEqual([
    'starts discussion',
    'ends discussion',
    'starts voting',
    'ends voting',
  ])
  detach()
})

test('server time is one moment for the whole write', async () => {
  const before = Date.now()
  await host.database.update(`${ROOM}/phase`, {
    changedAt: SERVER_TIMESTAMP,
    endsAt: SERVER_TIMESTAMP,
  })
  const phase = await host.database.get(`${ROOM}/phase`)
  expect(phase).toMatchObject({ changedAt: expect.any(Number), endsAt: expect.any(Number) })
  const { changedAt, endsAt } = phase as { changedAt: number; endsAt: number }
  expect(changedAt).toBe(endsAt)
  expect(changedAt - before).toBeGreaterThanOrEqual(0)
})

test('what a phone asked for is written when it goes, unless it was cancelled', async () => {
  const phone = await server.phone()
  const player = `${ROOM}/players/${phone.uid}`
  await phone.database.set(player, { name: 'Gone', joinedAt: SERVER_TIMESTAMP, connected: true })
  await phone.database.onDisconnect(player).update({ connected: false, lastSeen: SERVER_TIMESTAMP })
  await phone.database.onDisconnect(`${player}/left`).set(true)
  await phone.database.onDisconnect(`${player}/left`).cancel()
  await phone.close()
  const heard = hear(host, player)
  await until(
    () => (heard.values.at(-1) as { connected: boolean } | undefined)?.connected === false,
  )
  expect(heard.values.at(-1)).toEqual({
    name: 'Gone',
    joinedAt: expect.any(Number),
    connected: false,
    lastSeen: expect.any(Number),
  })
  heard.detach()
})

test('a phone that comes back is not marked absent by its own old connection', async () => {
  const phone = await server.phone()
  const player = `${ROOM}/players/${phone.uid}`
  await phone.database.set(player, { name: 'Back', joinedAt: SERVER_TIMESTAMP, connected: true })
  await phone.database.onDisconnect(player).update({ connected: false })
  const connection = hear(phone, INFO_CONNECTED)
  const offset = hear(phone, INFO_SERVER_TIME_OFFSET)
  const seen = hear(host, `${player}/connected`)
  await until(() => connection.values.at(-1) === true && seen.values.length === 1)
  await phone.reconnect()
  await until(() => connection.values.at(-1) === true && connection.values.includes(false))
  await phone.database.update(player, { connected: true })
  await until(() => seen.values.length === 3)
  await new Promise((resolve) => setTimeout(resolve, 100))
  expect(seen.values).toEqual([true, false, true])
  expect(Math.abs(Number(offset.values.at(-1)))).toBeLessThan(1000)
})

test('a phone that comes back keeps a living connection, and replaces a dead one', async () => {
  const network = await new MobileNetwork(server.port).open()
  const phone = createDatabaseClient({ server: addressAt(network.port), name: 'away' })
  const connection: unknown[] = []
  phone.database.onValue(INFO_CONNECTED, (value) => connection.push(value))
  await until(() => connection.at(-1) === true)
  const before = connection.length

  await phone.database.revive()
  expect(connection).toHaveLength(before)

  network.goDark()
  const back = phone.database.revive()
  network.comeBack()
  await back
  await until(() => connection.length === before + 2)
  expect(connection.slice(before)).toEqual([false, true])
  await phone.database.answered()
  await phone.close()
  network.close()
})

test('a page that stands still is given up although its browser answers, one that speaks is not', async () => {
  const timers = jest.spyOn(globalThis, 'setInterval')
  const other = await new TestServer().start()
  const [ping] = timers.mock.calls.find(([, ms]) => ms === limits.PING_INTERVAL_MS) ?? []
  timers.mockRestore()
  const connect = async (autoPong: boolean) => {
    const socket = new WebSocket(`ws://localhost:${other.port}/.ws?v=5&ns=game`, { autoPong })
    await once(socket, 'message')
    return socket
  }
  const still = await connect(true)
  // On a slow connection the answer is long in coming.
  const running = await connect(false)
  let answers = 0
  running.on('message', () => {
    answers += 1
  })
  for (let pings = 1; pings <= limits.SILENT_PINGS; pings++) {
    ping?.()
    await once(still, 'ping')
    running.send('{"t":"c","d":{"t":"p","d":{}}}')
    // What is answered comes after the answer to the ping.
    still.ping()
    await once(still, 'pong')
    await until(() => answers === pings)
  }
  ping?.()
  await until(() => still.readyState === WebSocket.CLOSED)
  expect(running.readyState).toBe(WebSocket.OPEN)
  await other.stop()
})

test('no phone connects before it has its account', async () => {
  const phone = createDatabaseClient({ server: server.address, name: 'early' })
  const accounts: (string | null)[] = []
  phone.database.onValue(INFO_CONNECTED, (connected) => {
    if (connected) accounts.push(phone.auth.currentUid)
  })
  await until(() => accounts.length > 0)
  await phone.close()
  expect(accounts).toEqual([expect.any(String)])
})

test('a listener ends when the right to read does', async () => {
  await host.database.update(ROOM, {
    [`players/${guest.uid}`]: { name: 'Guest', joinedAt: SERVER_TIMESTAMP },
  })
  const refusals: string[] = []
  const values: unknown[] = []
  guest.database.onValue(
    `${ROOM}/phase/name`,
    (value) => values.push(value),
    (error) => refusals.push(error.message),
  )
  await until(() => values.length === 1)
  await host.database.remove(`${ROOM}/players/${guest.uid}`)
  await host.database.set(`${ROOM}/phase/name`, 'voting')
  await until(() => refusals.length === 1)
  expect(values).toEqual(['lobby'])
})
