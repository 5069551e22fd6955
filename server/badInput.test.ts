import { once } from 'node:events'
import { connect } from 'node:net'
import WebSocket from 'ws'
import { limits } from './limits'
import { newRoom, type TestPhone, TestServer, until } from './testing'

const server = new TestServer()
let witness: TestPhone
beforeAll(async () => {
  await server.start()
  witness = await server.phone()
  await witness.database.set('rooms/ABCD', newRoom(witness.uid))
})
afterAll(() => server.stop())

async function stranger() {
  const socket = new WebSocket(`ws://localhost:${server.port}/.ws?v=5&ns=game`)
  const [greeting] = await once(socket, 'message')
  return { socket, greeting: JSON.parse(String(greeting)) }
}

const request = (a: string, b: unknown) => JSON.stringify({ t: 'd', d: { r: 1, a, b } })

test.each<[string, string | Buffer | string[], string]>([
  ['no JSON', 'hello', 'Not JSON'],
  ['a list', '[1]', 'Not a message'],
  ['null', 'null', 'Not a message'],
  ['a request of wrong types', '{"t":"d","d":{"r":"1","a":7,"b":null}}', 'Not a request'],
  ['endless frames', '999999', 'Message too long'],
  [
    'an endless message in pieces',
    ['62', ...Array<string>(62).fill('x'.repeat(60_000))],
    'Message too long',
  ],
  ['binary data', Buffer.from([0]), 'Text only'],
  ['an oversized frame', 'x'.repeat(limits.FRAME_BYTES + 1), ''],
])('%s ends that connection alone', async (_name, input, reason) => {
  const { socket } = await stranger()
  for (const frame of Array.isArray(input) ? input : [input]) socket.send(frame)
  const [, given] = await once(socket, 'close')
  expect(String(given)).toBe(reason)
  expect(await witness.database.get('rooms/ABCD/phase/name')).toBe('lobby')
})

test.each<[string, string, unknown]>([
  ['a prototype as path', 'p', { p: '/rooms/__proto__/polluted', d: 1 }],
  ['a prototype as key', 'p', JSON.parse('{"p":"/rooms/ABCD/meta","d":{"__proto__":{"a":1}}}')],
  ['a bottomless path', 'g', { p: '/a'.repeat(limits.PATH_DEPTH + 1) }],
  [
    'a bottomless value',
    'p',
    { p: '/rooms/ABCD/x', d: JSON.parse(`${'{"a":'.repeat(1000)}1${'}'.repeat(1000)}`) },
  ],
  ['a number without end', 'p', { p: '/rooms/ABCD/x', d: 'HUGE' }],
  ['an endless path', 'q', { p: `${'/'.repeat(limits.PATH_CHARS)}rooms/ABCD/meta` }],
  ['a path that is none', 'q', { p: { toString: 1 } }],
  ['an update that is none', 'm', { p: '/rooms/ABCD', d: 5 }],
  ['an update that hides its room', 'm', { p: '/rooms', d: { 'ABCD/players/x': null } }],
  [
    'an update of thousands of paths',
    'm',
    { p: '/rooms/ABCD/meta', d: Object.fromEntries(Array(5000).fill(1).entries()) },
  ],
  [
    'an update that names a place twice',
    'm',
    { p: '/rooms/ABCD/meta', d: { 'a/b': 1, '/a//b': 2 } },
  ],
  ['an update of a place and its parent', 'm', { p: '/rooms/ABCD/meta', d: { 'a/b/c': 1, a: 2 } }],
  ['a set that depends on a value that it names', 'p', { p: '/rooms/ABCD/meta', d: 1, h: 'x' }],
  ['a bottomless on-disconnect write', 'o', { p: '/rooms/ABCD/meta', d: 'DEEP' }],
  [
    'a long on-disconnect write',
    'om',
    { p: '/rooms/ABCD/meta', d: { language: 'x'.repeat(5000) } },
  ],
  [
    'a value of thousands of maps',
    'p',
    { p: '/rooms/ABCD/meta', d: Array(limits.ENTRIES_PER_WRITE + 1).fill(0) },
  ],
  [
    'something beside a server value',
    'o',
    { p: '/rooms/ABCD/meta', d: { '.sv': 'timestamp', x: 'DEEP' } },
  ],
  ['an unknown action', 'constructor', {}],
])('%s is refused with a reason', async (_name, action, body) => {
  const { socket } = await stranger()
  const deep = '['.repeat(9999) + ']'.repeat(9999)
  socket.send(request(action, body).replace('"HUGE"', '1e999').replace('"DEEP"', deep))
  const [answer] = await once(socket, 'message')
  expect(JSON.parse(String(answer)).d.b).toEqual({ s: 'invalid', d: expect.any(String) })
  expect(({} as { a?: unknown }).a).toBeUndefined()
  socket.close()
})

test.each([
  ['no token', ''],
  ['a token without signature', 'e30.eyJzdWIiOiJ4In0.'],
  [
    'a token that names its own algorithm',
    `${btoa('{"alg":"none"}')}.${btoa('{"purpose":"id","sub":"x"}')}.AAAA`,
  ],
])('%s signs nobody in', async (_name, cred) => {
  const { socket } = await stranger()
  socket.send(request('auth', { cred }))
  const [answer] = await once(socket, 'message')
  expect(JSON.parse(String(answer)).d.b.s).toBe('invalid_token')
  socket.send(request('g', { p: '/rooms/ABCD/meta', q: {} }))
  const [refusal] = await once(socket, 'message')
  expect(JSON.parse(String(refusal)).d.b.s).toBe('permission_denied')
  socket.close()
})

test.each(['//', '/.ws?%', '/elsewhere'])(
  'an upgrade of %s is refused and let go',
  async (path) => {
    const socket = connect({ port: server.port, allowHalfOpen: true })
    socket.write(
      `GET ${path} HTTP/1.1\r\nHost: x\r\nConnection: Upgrade\r\nUpgrade: websocket\r\n\r\n`,
    )
    await once(socket, 'data')
    const speaking = setInterval(() => socket.write('Hello?'), 10)
    await expect(once(socket, 'close')).rejects.toThrow(/EPIPE|ECONNRESET/)
    clearInterval(speaking)
    expect(await witness.database.get('rooms/ABCD/phase/name')).toBe('lobby')
  },
)

test('many requests in a row, without waiting for an answer, end the connection', async () => {
  const socket = connect(server.port, 'localhost')
  socket.on('error', () => {})
  let answers = ''
  socket.on('data', (data) => {
    answers += data
  })
  socket.write('POST /accounts:signUp HTTP/1.1\r\nHost: x\r\n\r\n'.repeat(100))
  await once(socket, 'close')
  expect(answers.split('HTTP/1.1 200').length).toBeLessThan(100)
})

test.each([
  '/../package.json',
  '/..%2f..%2fpackage.json',
  '/%2e%2e/%2e%2e/etc/passwd.txt',
  '/..%5c..%5cpackage.json',

  '/%00.js',
  '/%E0%A4%A',
])('GET %s gives nothing away', async (path) => {
  const socket = connect(server.port, 'localhost')
  let answer = ''
  socket.on('data', (data) => {
    answer += data
  })
  socket.write(`GET ${path} HTTP/1.1\r\nHost: x\r\nConnection: close\r\n\r\n`)
  await until(() => answer !== '')
  expect(answer).toMatch(/^HTTP\/1.1 404/)
  socket.destroy()
})
