import { once } from 'node:events'
import type { IncomingMessage } from 'node:http'
import WebSocket from 'ws'
import { SERVER_TIMESTAMP } from '@/platform/databaseClient'
import { clientAddress } from './clientAddress'
import { limits } from './limits'
import { lower, newRoom, type TestPhone, TestServer, until } from './testing'

// One of the phones behind an address asks for more than its part: what do the others get?

const server = new TestServer()
beforeAll(() => server.start())
afterAll(() => server.stop())
afterEach(() => jest.restoreAllMocks())

const upgraded = async (socket: WebSocket): Promise<IncomingMessage> =>
  (await once(socket, 'upgrade'))[0]

test('whoever only takes a place gives it to a newcomer, and loses it anyhow', async () => {
  lower('CONNECTIONS', 6)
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

test('on a full server a player who comes back on a new connection takes their own place', async () => {
  const full = await new TestServer().start()
  const signUp = `${full.address}/identitytoolkit/v1/accounts:signUp?key=x`
  const { idToken } = await (await fetch(signUp, { method: 'POST', body: '{}' })).json()
  const open = (lastSession = '') =>
    new WebSocket(`ws://localhost:${full.port}/.ws?v=5&ls=${lastSession}`)
  const player = open()
  let answers = 0
  player.on('message', () => {
    answers += 1
  })
  const [greeting] = await once(player, 'message')
  const ask = (a: string, b: object) => player.send(JSON.stringify({ t: 'd', d: { r: 1, a, b } }))
  ask('auth', { cred: idToken })
  ask('q', { p: '/rooms/BACK/meta' })
  await until(() => answers >= 3)
  lower('CONNECTIONS', 1)

  const [refused] = await once(open(), 'error')
  expect(String(refused)).toContain('503')
  const back = open(JSON.parse(greeting).d.d.s)
  await once(back, 'open')
  back.terminate()
  await full.stop()
})

test('a phone that asks for much at once gets all answers', async () => {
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

test('phones that send without pause are read in turn, and a friend in between', async () => {
  const friend = await server.phone()
  await friend.database.answered()
  // The shortest frames take the most time to read: unasked pongs.
  const flood = Buffer.alloc(12_000_000, Buffer.from([0x8a, 0x80, 0, 0, 0, 0]))
  let isRead = false
  const sockets = Array.from(
    { length: 10 },
    () => new WebSocket(`ws://localhost:${server.port}/.ws?v=5`),
  )
  for (const { socket } of await Promise.all(sockets.map(upgraded))) {
    socket.write(flood, () => {
      isRead = true
    })
  }
  // Answers are counted, not time: a busy computer delays the flood as well.
  for (let answers = 0; answers < 100; answers++) await friend.database.answered()
  expect(isRead).toBe(false)
  for (const socket of sockets) socket.terminate()
})

test('phones that try room codes keep nobody else from joining or opening a room', async () => {
  const [player, guest] = [await server.phone(), await server.phone()]
  await player.database.set('rooms/GGGG', newRoom(player.uid))
  const look = (phone: TestPhone, code: string) => phone.database.get(`rooms/${code}/meta/round`)
  let tried = 0
  const count = () => {
    tried += 1
  }
  for (let i = 0; i < 10; i++) {
    const guesser = await server.phone()
    // Opening a room tells as well whether there is one.
    const open = () => guesser.database.set('rooms/GGGG', newRoom(guesser.uid))
    for (let code = 0; code < limits.CODES_PER_ADDRESS / 10; code++) {
      look(guesser, 'ZZZZ').then(count)
      open().catch(count)
    }
  }
  await until(() => tried >= limits.CODES_PER_ADDRESS / 2)
  expect(await look(guest, 'GGGG')).toBe(-1)
  await guest.database.set('rooms/FREE', newRoom(guest.uid))
  await player.database.set('rooms/GGGG/meta/round', 1)
  // Phones ask there whether the server answers.
  expect(await guest.database.get('rooms/PROBE/meta')).toBeNull()
  expect(tried).toBeLessThan(limits.CODES_PER_ADDRESS)
})

test('a guest who changes things without pause waits alone', async () => {
  const [host, guest, friend] = await Promise.all([server.phone(), server.phone(), server.phone()])
  const room = newRoom(host.uid)
  const player = { name: 'Guest', joinedAt: Date.now() }
  await host.database.set('rooms/CHAT', {
    ...room,
    players: { ...room.players, [guest.uid]: player, [friend.uid]: player },
    drawing: { 0: { order: [guest.uid, friend.uid], turn: { uid: friend.uid } } },
  })
  await new Promise((heard) => host.database.onValue('rooms/CHAT/players', heard))
  let changes = 0
  const count = () => {
    changes += 1
  }
  const drawing = { uid: guest.uid, at: 1, paths: [{ svg: 'M'.repeat(12_000) }] }
  const flood = 100
  for (let i = 0; i < flood; i++) {
    guest.database.set(`rooms/CHAT/players/${guest.uid}/lastSeen`, i).then(count)
    guest.database.set('rooms/CHAT/drawing/0/strokes/0', drawing).then(count)
  }
  await until(() => changes > limits.CHANGES / 2)
  for (let i = 0; i < limits.CHANGES; i++) {
    await host.database.set('rooms/CHAT/meta/round', i)
    await friend.database.set(`rooms/CHAT/players/${friend.uid}/lastSeen`, i)
  }
  const live = (i: number) => ({ uid: friend.uid, current: { tail: `M${i} 0` } })
  for (let i = 0; i < 300; i++) await friend.database.set('rooms/CHAT/drawing/0/live', live(i))
  expect(changes).toBeLessThan(flood)
})

test('whoever comes and goes without pause, or has left, is heard no more often than others', async () => {
  const most = 3
  for (const limit of ['CHANGES', 'JOINS'] as const) {
    // Whoever has nothing left, but owes nothing, makes one more.
    lower(limit, most - 1)
    lower(`${limit}_PER_SECOND`, 0.001)
  }
  const [host, guest, ...gone] = await Promise.all(
    Array.from({ length: 4 + most }, () => server.phone()),
  )
  if (!host || !guest) throw new Error('Nobody is there')
  const room = newRoom(host.uid)
  const player = { name: 'Guest', joinedAt: Date.now() }
  const left = gone.map(({ uid }) => [uid, { ...player, left: true }])
  const players = { ...room.players, [guest.uid]: player, ...Object.fromEntries(left) }
  await host.database.set('rooms/BYES', { ...room, players })
  const lastSeen = (uid: string) => `rooms/BYES/players/${uid}/lastSeen`
  const heard: unknown[] = []
  host.database.onValue(lastSeen(guest.uid), (value) => heard.push(value))
  for (let i = 0; i < 3 * most; i++) {
    await guest.database.onDisconnect(lastSeen(guest.uid)).set(i)
    await guest.disconnect()
    guest.reconnect()
  }
  await guest.database.answered()
  await host.database.answered()
  expect(heard).toEqual([null, 0, 1, 2])

  let changes = 0
  for (const { database, uid } of gone) {
    database.set(lastSeen(uid), 1).then(() => {
      changes += 1
    })
  }
  await until(() => changes === most)
  for (let i = 0; i < 20; i++) await host.database.answered()
  expect(changes).toBe(most)
})

test('a room lets in no more players than can play, and another one when somebody has left', async () => {
  const [host, guest] = [await server.phone(), await server.phone()]
  const room = newRoom(host.uid)
  const others = Array.from({ length: limits.PLAYERS - 1 }, (_, i) => [
    `guest${i}`,
    { name: 'Guest', joinedAt: Date.now() },
  ])
  const players = { ...room.players, ...Object.fromEntries(others) }
  await host.database.set('rooms/CRWD', { ...room, players })
  const join = () =>
    guest.database.set(`rooms/CRWD/players/${guest.uid}`, {
      name: 'Guest',
      joinedAt: SERVER_TIMESTAMP,
    })
  await expect(join()).rejects.toThrow('Too many players')
  await host.database.update('rooms/CRWD/players/guest0', { left: true, removed: true })
  await join()
})

test('phones that listen everywhere leave a player who comes back a place', async () => {
  lower('LISTENERS_PER_PLAYER', 5)
  lower('LISTENERS_PER_ROOM', 20)
  const [host, guest, ...strangers] = await Promise.all([
    server.phone(),
    server.phone(),
    server.phone(),
    server.phone(),
    server.phone(),
  ])
  const room = newRoom(host.uid)
  const player = { name: 'Guest', joinedAt: Date.now() }
  await host.database.set('rooms/EARS', {
    ...room,
    players: { ...room.players, [guest.uid]: player },
  })
  /** How many of so many places the phone hears of. */
  const listen = async (phone: TestPhone, count: number) => {
    const heard = Array.from(
      { length: count },
      (_, place) =>
        new Promise<boolean>((resolve) => {
          const path = `rooms/EARS/meta/${phone.uid}/${place}`
          const hears = () => resolve(true)
          phone.database.onValue(path, hears, () => resolve(false))
        }),
    )
    return (await Promise.all(heard)).filter(Boolean).length
  }
  for (const stranger of strangers) await listen(stranger, 8)
  expect(await listen(guest, 8)).toBe(5)
  expect(await listen(host, 5)).toBe(5)
})

test.each([
  ['a phone', '192.0.2.7', undefined, '192.0.2.7'],
  ['a phone that pretends to be another', '192.0.2.7', '192.0.2.8', '192.0.2.7'],
  ['a proxy on this computer', '::ffff:127.0.0.1', '192.0.2.9, 192.0.2.8', '192.0.2.8'],
  ['a phone that a proxy names in the form for IPv6', '::1', '::ffff:192.0.2.8', '192.0.2.8'],
  ['one of the many networks of a home', '2001:db8::1:2', undefined, '2001:db8:0'],
])('%s counts as the address that it has', (_name, remoteAddress, forwarded, expected) => {
  const request = { socket: { remoteAddress }, headers: { 'x-forwarded-for': forwarded } }
  expect(clientAddress(request as unknown as IncomingMessage)).toBe(expected)
})
