import { once } from 'node:events'
import type { IncomingMessage } from 'node:http'
import WebSocket from 'ws'
import { limits } from './limits'
import { newRoom, type TestPhone, TestServer, until } from './testing'
import { clientAddress } from './web/clientAddress'

// One of the phones behind an address asks for more than its part: what do the others get?

const server = new TestServer()
beforeAll(() => server.start())
afterAll(() => server.stop())
afterEach(() => jest.restoreAllMocks())

const lower = (limit: keyof typeof limits, value: number) =>
  jest.replaceProperty(limits as Record<keyof typeof limits, number>, limit, value)

test('whoever only takes a place gives it to a newcomer, and loses it anyhow', async () => {
  lower('CONNECTIONS_PER_ADDRESS', 3)
  const idle = async () => {
    const socket = new WebSocket(`ws://localhost:${server.port}/.ws?v=5`)
    await once(socket, 'open')
    return socket
  }
  const sockets = [await idle(), await idle(), await idle()]
  const player = await server.phone()
  await player.database.set('rooms/ABCD', newRoom(player.uid))
  await until(() => sockets[0]?.readyState === WebSocket.CLOSED)
  expect(sockets.map(({ readyState }) => readyState).slice(1)).toEqual([
    WebSocket.OPEN,
    WebSocket.OPEN,
  ])

  lower('SIGN_IN_MS', 50)
  const late = await idle()
  await once(late, 'close')
  expect(await player.database.get('rooms/ABCD/meta/round')).toBe(-1)
  for (const socket of sockets) socket.terminate()
})

test('a phone that asks for too much at once waits for its answers', async () => {
  lower('TIME_MS', 1)
  const socket = new WebSocket(`ws://localhost:${server.port}/.ws?v=5`)
  await once(socket, 'open')
  let answers = 0
  socket.on('message', () => {
    answers += 1
  })
  const requests = 3000
  const question = JSON.stringify({ t: 'd', d: { r: 1, a: 's', b: {} } })
  for (let sent = 0; sent < requests; sent++) socket.send(question)
  await until(() => answers >= requests)
  socket.terminate()
})

test('whoever guesses room codes learns nothing more, while all others play on', async () => {
  const [player, guesser] = [await server.phone(), await server.phone()]
  await player.database.set('rooms/GGGG', newRoom(player.uid))
  const look = (phone: TestPhone, code = 'GGGG') => phone.database.get(`rooms/${code}/meta/round`)
  expect(await look(guesser)).toBe(-1)
  const guesses = { length: limits.WRONG_CODES_PER_ADDRESS }
  const guessing = Promise.allSettled(Array.from(guesses, () => look(guesser, 'ZZZZ')))
  // Asked before the answers are awaited: with time the guesser may look again.
  await expect(look(guesser)).rejects.toThrow(/permission.denied/i)
  await guessing
  // Phones ask there whether the server answers.
  expect(await guesser.database.get('rooms/PROBE/meta')).toBeNull()

  const guest = await server.phone()
  expect(await look(guest, 'ZZZZ')).toBeNull()
  expect(await look(guest)).toBe(-1)
  await guest.database.set('rooms/FREE', newRoom(guest.uid))
  await player.database.set('rooms/GGGG/meta/round', 1)
})

test('a computer that fills its share of the space leaves some to the games beside it', async () => {
  lower('CHARS_PER_ADDRESS', 200_000)
  lower('SMALL_ROOM_CHARS', 20_000)
  const [hoarder, player] = [await server.phone(), await server.phone()]
  await hoarder.database.set('rooms/HHHH', newRoom(hoarder.uid))
  await player.database.set('rooms/PPPP', newRoom(player.uid))
  const hoard = () =>
    hoarder.database.update('rooms/HHHH/private', {
      [Math.random().toString(36).slice(2)]: 'x'.repeat(30_000),
    })
  await expect(
    (async () => {
      for (;;) await hoard()
    })(),
  ).rejects.toThrow(/permission.denied/i)
  await player.database.set('rooms/PPPP/private/word', 'x'.repeat(5000))
})

test.each([
  ['a phone', '192.0.2.7', undefined, '192.0.2.7'],
  ['a phone that pretends to be another', '192.0.2.7', '192.0.2.8', '192.0.2.7'],
  ['a proxy on this computer', '::ffff:127.0.0.1', '192.0.2.9, 192.0.2.8', '192.0.2.8'],
  ['one of the many addresses of a computer', '2001:db8::1:2', undefined, '2001:db8:0:0'],
])('%s counts as the address that it has', (_name, remoteAddress, forwarded, expected) => {
  const request = { socket: { remoteAddress }, headers: { 'x-forwarded-for': forwarded } }
  expect(clientAddress(request as unknown as IncomingMessage)).toBe(expected)
})
