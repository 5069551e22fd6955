import { once } from 'node:events'
import { mkdtempSync, readFileSync, rmSync, statSync, utimesSync, writeFileSync } from 'node:fs'
import { get } from 'node:http'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { TestServer } from '../testing'
import { networkAddress } from './networkAddress'
import { OperatorConfig } from './operatorConfig'

const webDir = mkdtempSync(join(tmpdir(), 'game-web-'))
const server = new TestServer({ webDir })
const SCRIPT = 'index-0123456789abcdef0123456789abcdef.js'

beforeAll(() => {
  writeFileSync(join(webDir, 'index.html'), '<title>The game</title>')
  writeFileSync(join(webDir, SCRIPT), 'let a = 1\n'.repeat(500))
  writeFileSync(join(webDir, 'favicon.ico'), 'icon')
  return server.start()
})
afterAll(async () => {
  await server.stop()
  rmSync(webDir, { recursive: true })
})

const ask = (path: string, encoding = 'gzip, br') =>
  fetch(server.address + path, { headers: { 'accept-encoding': encoding } })

test.each([
  ['/', 200, 'text/html; charset=utf-8', 'no-store', null],
  ['/join/ABCD?from=link', 200, 'text/html; charset=utf-8', 'no-store', null],
  [
    `/${SCRIPT}`,
    200,
    'text/javascript; charset=utf-8',
    'public, max-age=31536000, immutable',
    'br',
  ],
  ['/favicon.ico', 200, 'image/x-icon', 'no-cache', null],
  ['/old-build.js', 404, 'text/plain; charset=utf-8', null, null],
])('GET %s', async (path, status, type, caching, encoding) => {
  const answer = await ask(path)
  expect([
    answer.status,
    answer.headers.get('content-type'),
    answer.headers.get('cache-control'),
    answer.headers.get('content-encoding'),
  ]).toEqual([status, type, caching, encoding])
})

test.each(['br', 'gzip', 'identity'])(
  'a script arrives whole as %s, also after it changed',
  async (encoding) => {
    const path = join(webDir, 'changing.js')
    for (const text of ['a()\n', 'b()\n']) {
      writeFileSync(path, text.repeat(1000))
      expect(await (await ask('/changing.js', encoding)).text()).toBe(text.repeat(1000))
    }
  },
)

test('an offer of another protocol gets an ordinary answer', async () => {
  const offer = { connection: 'Upgrade', upgrade: 'h2c' }
  const [answer] = await once(get(`${server.address}/favicon.ico`, { headers: offer }), 'response')
  expect(answer.statusCode).toBe(200)
  answer.resume()
})

test('the server knows where phones of the same network find it', async () => {
  const { host } = await (await ask('/address.json')).json()
  if (host) expect((await fetch(`http://${host}:${server.port}/`)).status).toBe(200)
  else expect(await networkAddress()).toBeUndefined()
})

describe('flags and experiments', () => {
  const file = () => join(server.dataDir, 'config.json')
  const flags = async () => (await ask('/config/flags.json')).json()
  let edits = 0
  /** Two edits within the clock's resolution would look like one. */
  function edit(text: string) {
    writeFileSync(file(), text)
    edits += 1
    utimesSync(file(), new Date(), new Date(statSync(file()).mtimeMs + edits * 1000))
  }

  test('online play is on by default, seasonal categories are off', async () => {
    expect(await flags()).toMatchObject({ isOnlineModeEnabled: true, isPrideEnabled: false })
    const experiment = await ask('/config/experiments/onboarding.json')
    expect(await experiment.json()).toEqual({ playersTabOrder: 'local_first' })
    expect((await ask('/config/experiments/constructor.json')).status).toBe(404)
  })

  test('an edit arrives although the last one was made in the same moment', async () => {
    const moment = new Date()
    for (const segment of ['a', 'bc']) {
      writeFileSync(file(), JSON.stringify({ flags: { segment } }))
      utimesSync(file(), moment, moment)
      expect(await flags()).toMatchObject({ segment })
    }
  })

  test('a file that a full disk left empty is filled at the next start', () => {
    writeFileSync(file(), '')
    new OperatorConfig(server.dataDir, () => {})
    expect(JSON.parse(readFileSync(file(), 'utf8'))).toHaveProperty(
      'flags.isOnlineModeEnabled',
      true,
    )
  })

  test('an edit is in force at once; a broken one keeps the last good values and says so', async () => {
    edit('{"flags": {"isPrideEnabled": true}}')
    expect(await flags()).toMatchObject({ isOnlineModeEnabled: true, isPrideEnabled: true })
    for (const broken of ['{"flags": {', '{"flags": {"isPrideEnabled": "no"}}', '[]']) {
      server.log.length = 0
      edit(broken)
      expect(await flags()).toMatchObject({ isPrideEnabled: true })
      expect(server.log).toEqual([expect.stringContaining('config.json is not usable')])
    }
  })

  test('a switch that nothing reads is named', async () => {
    edit('\uFEFF{"isPrideEnabled": false, "flags": {"isPridEnabled": true, "segment": "b"}}')
    server.log.length = 0
    expect(await flags()).toMatchObject({ segment: 'b' })
    expect(server.log).toEqual([
      `${file()}: isPrideEnabled has no effect, it must be flags/isPrideEnabled`,
      `${file()}: flags/isPridEnabled has no effect`,
    ])
  })
})
