/*
 * Runs the database against real files in a temporary directory and checks what can be read, in
 * memory and again after the file is opened anew. A test opens a file by name, and opening that
 * name a second time replays what the first one saved, with no close in between, as after a crash.
 * Names must differ between tests, since the directory lasts until the end of the run. Space is
 * tested by lowering the limits, and time by two separate clocks: the one handed to the database,
 * and a faked performance.now for whether a room is in use.
 */
import fs, { mkdtempSync, readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { setFlagsFromString } from 'node:v8'
import { runInNewContext } from 'node:vm'
import { InvalidInput, type Stored } from '../json'
import { limits } from '../limits'
import { AccessRules } from '../rules/accessRules'
import { NotSaved } from './changeLog'
import type { OnDisconnect } from './onDisconnect'
import { openDatabase } from './openDatabase'
import type { Rooms } from './rooms'

const dir = mkdtempSync(join(tmpdir(), 'game-database-'))
afterAll(() => rmSync(dir, { recursive: true }))

/**
 * Anybody may read and write under a room's code, so a write refused in these tests is refused for
 * its size or for the space, not by a rule.
 */
const rules = new AccessRules({ rules: { rooms: { $code: { '.read': true, '.write': true } } } })
const access = { uid: 'ann', now: 0, address: 'home' }
const log = jest.fn()
const open = (name: string) =>
  openDatabase({ path: join(dir, name), rules, clock: () => 1000, log })
beforeEach(() => log.mockClear())
// This also puts back replaced limits, performance.now and the functions of fs. Without it a
// lowered limit would reach the next test.
afterEach(() => jest.restoreAllMocks())

/**
 * Later than the fixed clock of 1000. A room without an expiry is dropped when its file is opened,
 * so rooms that must survive reopening carry this.
 */
const meta = { expiresAt: 5000 }

const lower = (limit: keyof typeof limits, value: number) =>
  jest.replaceProperty(limits as Record<keyof typeof limits, number>, limit, value)

/** Each key occurs once: a map costs most so. */
const mapOf = <Value>(entries: number, value: () => Value) =>
  Object.fromEntries(Array.from({ length: entries }, () => [`${Math.random()}`.slice(2), value()]))

// V8 adds gc only to contexts made after the flag is set, so it is fetched from a new one. That
// way the tests need no flag on the command line.
setFlagsFromString('--expose-gc')
const collectGarbage = runInNewContext('gc')
function memoryInUse(): number {
  // Without collecting first, heapUsed would also count garbage that happens to be left over.
  collectGarbage()
  return process.memoryUsage().heapUsed
}

/** False for what there is no space for. */
function fits(write: () => boolean, reason = /is full/): boolean {
  try {
    return write()
  } catch (error) {
    // These checks throw out of the catch block, so an error of another kind or for another reason
    // fails the test instead of passing for a lack of space.
    expect(error).toBeInstanceOf(InvalidInput)
    expect(String(error)).toMatch(reason)
    return false
  }
}

function carryOut(onDisconnect: OnDisconnect, session: string) {
  for (const _step of onDisconnect.carryOut(session));
}

test('what a phone wanted written when it goes survives the server', () => {
  const first = open('onDisconnect')
  first.rooms.write([{ path: ['rooms', 'ABCD'], value: { meta, connected: true } }], access)
  first.onDisconnect.register('session', 'ann', 'rooms/ABCD/connected', { set: false })

  // The first one was killed: nothing closed it.
  const second = open('onDisconnect')
  expect(second.interrupted).toEqual(['session'])
  expect(second.rooms.read(['rooms', 'ABCD'])).toEqual({ meta, connected: true })
  carryOut(second.onDisconnect, 'session')
  expect(second.rooms.read(['rooms', 'ABCD'])).toEqual({ meta, connected: false })
  second.close()
  // An empty list shows that carrying out was recorded in the file too. Otherwise each further
  // start would write the value again.
  expect(open('onDisconnect').interrupted).toEqual([])
})

test('a player on a new connection is not marked absent when the old one is given up', () => {
  const { rooms, onDisconnect } = open('speakers')
  const path = ['rooms', 'ABCD', 'connected']
  rooms.write([{ path, value: true }], access)
  onDisconnect.register('old', 'ann', path.join('/'), { set: false })
  onDisconnect.register('new', 'ann', path.join('/'), { set: false })
  // Both sessions want the same path written. As long as 'new' still has its registration, giving
  // up 'old' must leave the value alone.
  carryOut(onDisconnect, 'old')
  expect(rooms.read(path)).toBe(true)
  carryOut(onDisconnect, 'new')
  expect(rooms.read(path)).toBe(false)
})

test('a room that is full takes nothing more, and has space again when something goes', () => {
  const { rooms } = open('full')
  const write = (path: string, value: Stored, reason = /room is full/) =>
    fits(
      () => rooms.write([{ path: ['rooms', 'ABCD', ...path.split('/')], value }], access),
      reason,
    )
  const half = 'x'.repeat(limits.LARGEST_ROOM_BYTES / 2)
  // Two halves reach the limit by their letters alone, and keys come on top, so the second is
  // refused while a single letter still fits.
  expect([write('a', half), write('b', half), write('b', 'y')]).toEqual([true, false, true])
  expect([write('a', null), write('b', half)]).toEqual([true, true])

  // The pairs are index and value: entries(2) gives { 0: 1, 1: 1 }.
  const entries = (count: number) => Object.fromEntries(Array(count).fill(1).entries())
  expect(write('c', entries(limits.ENTRIES_PER_NODE + 1), /entries/)).toBe(false)
  expect(write('c', entries(limits.ENTRIES_PER_NODE))).toBe(true)
  // One small write into a node that has its full number is refused as well: what counts is the
  // node after the write, not the size of the write.
  expect(write('c/more', 1, /entries/)).toBe(false)
})

test('a room that is full forgets the drawings of earlier rounds, and goes on', () => {
  lower('LARGEST_ROOM_BYTES', 50_000)
  const { rooms } = open('drawings')
  const write = (path: string, value: Stored) =>
    rooms.write([{ path: ['rooms', 'DRAW', ...path.split('/')], value }], access)
  write('meta', meta)
  for (let round = 0; round < 10; round++) {
    write('phase', { roundKey: `${round}` })
    // A stroke has 4 * 2000 = 8000 letters, so ten rounds would need 160,000 where 50,000 are
    // allowed. Both writes succeed each time only because earlier rounds are dropped.
    const strokes = [0, 1].map((turn) => write(`drawing/${round}/${turn}`, 'M0 0'.repeat(2000)))
    expect(strokes).toEqual([true, true])
  }
  // Keys that are whole numbers are listed in ascending order, so the last one is the latest round
  // left.
  expect(Object.keys(rooms.read(['rooms', 'DRAW', 'drawing']) ?? {}).at(-1)).toBe('9')
})

// The control character becomes six characters in JSON, and the one Chinese letter makes V8 keep
// the whole string at two bytes a letter. So size in the file and size in memory differ, and both
// must stay bounded.
test.each([
  ['text', () => 'x'.repeat(100_000)],
  ['letters that take more in the file', () => '\u0001'.repeat(100_000)],
  ['letters that take more in memory', () => `${'x'.repeat(100_000)}中`],
  ['tiny maps', () => mapOf(300, () => mapOf(30, () => ({ a: 1 })))],
  ['many different keys', () => mapOf(300, () => mapOf(30, () => 1))],
])('%s can be no more than the memory holds', (name, value) => {
  lower('LARGEST_ROOM_BYTES', 20_000_000)
  const { rooms } = open(name)
  const before = memoryInUse()
  let count = 0
  // The value is made anew for each write: one shared object could take its memory once however
  // often it was written, and the measurement would show too little.
  const write = () => rooms.write([{ path: ['rooms', 'ABCD', `${count}`], value: value() }], access)
  while (fits(write)) count++
  expect(count).toBeGreaterThan(3)
  expect(memoryInUse() - before).toBeLessThan(1.3 * limits.LARGEST_ROOM_BYTES)
  expect(readFileSync(join(dir, name)).length).toBeLessThan(1.1 * limits.LARGEST_ROOM_BYTES)
})

describe('when all space is taken', () => {
  const phone = { uid: null, changed() {} }
  let rooms: Rooms
  const has = (code: string) => rooms.read(['rooms', code]) !== null
  const openRoom = (code: string, address: string) =>
    fits(() => rooms.write([{ path: ['rooms', code], value: { meta } }], { ...access, address }))
  const listen = (code: string) => rooms.listen(['rooms', code, 'meta'], phone)
  /** Nobody is awaited any more in the rooms that there are. */
  const pass = (ms = limits.ROOM_IN_USE_MS) => {
    // Read before it is replaced, so a second call adds its time to that of the first.
    const then = performance.now() + ms
    jest.spyOn(performance, 'now').mockReturnValue(then)
  }
  beforeEach(() => {
    lower('ROOM_BYTES', 10_000)
    lower('ALL_ROOMS_BYTES', 170_000)
  })

  test('an address has half of it, and each further one half of the rest', () => {
    rooms = open('crowded').rooms
    const taken = ['a', 'b', 'c', 'd', 'e'].map((address) => {
      let count = 0
      // The count is raised only after a room was opened, and the listener keeps that room in use.
      // The 20 ends the loop even if nothing is refused.
      while (count < 20 && openRoom(`${address}${count}`, address)) listen(`${address}${count++}`)
      return count
    })
    // There is space for 17 rooms of 10,000. Half of 170,000 holds 8, half of the remaining 90,000
    // holds 4, then 25,000 holds 2, 15,000 and 10,000 one each. The last 10,000 leave 5000 for
    // 'f', which is too little.
    expect(taken).toEqual([8, 4, 2, 1, 1])
    expect([openRoom('MORE', 'f'), has('a0')]).toEqual([false, true])
    // Six refusals, one for each address, make a single line, since the message goes through
    // throttle.
    expect(log.mock.calls).toEqual([[expect.stringContaining('memory is full')]])
    for (const address of 'abcde') {
      // Opened rooms can still grow within their 10,000 while newcomers are refused, so running
      // games go on.
      const strokes = { path: ['rooms', `${address}0`, 'strokes'], value: 'x'.repeat(9000) }
      expect(rooms.write([strokes], access)).toBe(true)
    }
    const manyStrokes = { path: ['rooms', 'e0', 'strokes'], value: 'x'.repeat(15_000) }
    expect(rooms.write([manyStrokes], access)).toBe(true)
  })

  test('what nobody uses goes for newcomers, first of those who have most', () => {
    rooms = open('unused').rooms
    for (let i = 0; i < 8; i++) openRoom(`BAD${i}`, 'hoarder')
    for (let i = 0; i < 8; i++) openRoom(`HOM${i}`, `home ${i}`)
    // 16 of 17 places are taken, and half of the last one is not enough for a new address.
    expect(openRoom('NEW0', 'school')).toBe(false)
    pass()
    listen('BAD0')
    // The new room is opened before the others are looked up. BAD0 has a listener, so BAD1 is the
    // first to go.
    expect([openRoom('NEW0', 'school'), has('BAD0'), has('BAD1')]).toEqual([true, true, false])
    expect([openRoom('BAD8', 'hoarder'), has('BAD2'), has('HOM0')]).toEqual([true, false, true])
  })

  test('a game whose phones are about to come, or to come back, is not taken for an old one', () => {
    rooms = open('awaited').rooms
    for (let i = 0; i < 14; i++) openRoom(`OLD${i}`, `home ${i}`)
    pass()
    openRoom('GAME', 'school')
    openRoom('JUST', 'school')
    expect([openRoom('NEW1', 'new'), has('GAME'), has('JUST')]).toEqual([true, true, true])
    // After a restart no phone has had time to return, so even the OLD rooms count as awaited and
    // NEW2 finds no place.
    rooms = open('awaited').rooms
    expect([openRoom('NEW2', 'new'), has('GAME'), has('JUST')]).toEqual([false, true, true])
    pass(limits.RETURN_AFTER_RESTART_MS)
    expect(openRoom('NEW2', 'new')).toBe(true)
  })

  test('a file from a larger computer costs only what is largest, and first old drawings', () => {
    const write = (code: string, value: object) =>
      rooms.write([{ path: ['rooms', code], value: { meta, ...value } }], access)
    lower('ALL_ROOMS_BYTES', 10_000_000)
    rooms = open('smaller').rooms
    write('HUGE', { text: 'x'.repeat(2_000_000) })
    write('GAME', { phase: { roundKey: '1' }, drawing: { 0: 'x'.repeat(150_000), 1: 'x' } })
    for (let i = 0; i < 30; i++) write(`HOM${i}`, {})
    // Written last, so it is restored when the old drawing in GAME already holds 150,000 of the
    // 200,000. The drawing of round 0 has to go for it, as the roundKey is 1.
    write('MUCH', { text: 'x'.repeat(150_000) })
    lower('ALL_ROOMS_BYTES', 200_000)
    lower('LARGEST_ROOM_BYTES', 1_500_000)
    rooms = open('smaller').rooms
    expect([has('HUGE'), has('MUCH'), has('HOM0'), has('HOM29')]).toEqual([false, true, true, true])
    expect(rooms.read(['rooms', 'GAME', 'drawing'])).toEqual({ 1: 'x' })
  })
})

test('expired rooms go earlier when there are many, before a party that only pauses', () => {
  lower('ROOM_BYTES', 20_000)
  lower('ALL_ROOMS_BYTES', 100_000)
  let now = 0
  const { rooms, sweep } = openDatabase({ path: join(dir, 'pause'), rules, clock: () => now, log })
  const write = (code: string, expiresAt: number) =>
    rooms.write(
      [{ path: ['rooms', code], value: { meta: { expiresAt }, a: 'x'.repeat(20_000) } }],
      {
        ...access,
        address: code,
      },
    )
  write('GAME', 10_000)
  for (let i = 0; i < 3; i++) write(`OLD${i}`, 1000)
  now = 5000
  jest.spyOn(performance, 'now').mockReturnValue(performance.now() + limits.ROOM_IN_USE_MS)
  sweep()
  const left = ['GAME', 'OLD0', 'OLD1', 'OLD2'].filter((code) => rooms.read(['rooms', code]))
  // Four rooms hold about 80,000 of 100,000. Two expired ones go, and OLD2 may stay once about
  // 40,000 are left. GAME is the oldest but has not expired at 5000.
  expect(left).toEqual(['GAME', 'OLD2'])
})

test('what changes nothing is not written', () => {
  const { rooms } = open('same')
  const length = () => readFileSync(join(dir, 'same')).length
  const write = (key: string, value: Stored) =>
    rooms.write([{ path: ['rooms', 'ABCD', key], value }], access)
  rooms.write([{ path: ['rooms', 'ABCD'], value: { meta, a: 1 } }], access)
  const before = length()
  // Elements are evaluated in order, so the length is taken after both writes. They are accepted,
  // yet add nothing to the file.
  expect([write('a', 1), write('b', null), length()]).toEqual([true, true, before])
})

describe('a damaged file', () => {
  const room = (code: string, value: unknown) =>
    `${JSON.stringify({ room: code, writes: [{ path: [], value }] })}\n`
  const ABCD = room('ABCD', { meta, a: 1 })
  const later = '{"room":"ABCD","writes":[{"path":["b"],"value":2}]}\n'
  const copies = (name: string) => readdirSync(dir).filter((file) => file.startsWith(`${name}.dam`))

  test('a line that a crash cut off costs nothing but itself', () => {
    writeFileSync(join(dir, 'cut'), ABCD + later.slice(0, -10))
    const { rooms } = open('cut')
    expect(log.mock.calls).toEqual([[expect.stringContaining('unfinished')]])
    // If this were appended to the cut-off line, it would be lost with it at the next opening.
    rooms.write([{ path: ['rooms', 'ABCD', 'c'], value: 3 }], access)
    expect(open('cut').rooms.read(['rooms', 'ABCD'])).toEqual({ meta, a: 1, c: 3 })
    expect(copies('cut')).toEqual([])
  })

  test.each([
    ['no JSON', '{"room":"AB\u0001\n'],
    ['a write of another shape', '{"room":"ABCD","writes":[1]}\n'],
    ['a write without a path', '{"room":"ABCD","writes":[{"value":1}]}\n'],
    [
      'an on-disconnect write of another shape',
      '{"session":"x","farewell":{"rooms/ABCD/meta":1}}\n',
    ],
    ['null', 'null\n'],
  ])('%s is named, left out, and kept aside', (name, line) => {
    // The bad line stands between two good ones, so the test shows that reading goes on after it.
    const before = ABCD + line + later
    writeFileSync(join(dir, name), before)
    expect(open(name).rooms.read(['rooms', 'ABCD'])).toEqual({ meta, a: 1, b: 2 })
    expect(log.mock.calls).toEqual([[expect.stringContaining(`${name}: line 2 can't be read`)]])
    expect(copies(name).map((copy) => readFileSync(join(dir, copy), 'utf8'))).toEqual([before])
  })

  test("the rest of a room doesn't keep its code from others", () => {
    writeFileSync(join(dir, 'rest'), later)
    // Only b is left, without meta. Such a remnant has no expiry, so opening sets the room to null
    // and its code is free again.
    expect(open('rest').rooms.read(['rooms', 'ABCD'])).toBeNull()
  })
})

test('on a full disk nothing is confirmed that would be lost, and nothing else is harmed', () => {
  const { rooms } = open('disk')
  const write = (key: string) =>
    rooms.write([{ path: ['rooms', 'ABCD', key], value: `a long text in ${key}` }], access)
  rooms.write([{ path: ['rooms', 'ABCD'], value: { meta } }], access)
  write('before')

  // Taken before the spy replaces it, or the mock would call itself.
  const { writeSync } = fs
  const full = jest.spyOn(fs, 'writeSync').mockImplementation(((file, line, start, length, at) => {
    // Each call leaves 20 bytes unwritten: of a line of 100 bytes, 80 reach the file and the call
    // for the rest throws. With ftruncateSync failing too, the torn piece can't be cut off.
    if (Number(length) <= 20) throw new Error('ENOSPC: no space left on device')
    return writeSync(file, line as Buffer, Number(start), Number(length) - 20, Number(at))
  }) as typeof writeSync)
  const remaining = jest.spyOn(fs, 'ftruncateSync').mockImplementation(() => {
    throw new Error('EIO')
  })
  expect(() => write('meanwhile')).toThrow(NotSaved)
  expect(rooms.read(['rooms', 'ABCD', 'meanwhile'])).toBeNull()
  full.mockRestore()
  remaining.mockRestore()

  write('after')
  expect(open('disk').rooms.read(['rooms', 'ABCD'])).toEqual({
    meta,
    before: 'a long text in before',
    after: 'a long text in after',
  })
})

test('changes made while the snapshot is being written are in it', async () => {
  const database = open('snapshot')
  const write = (room: string, value: string | number) =>
    database.rooms.write([{ path: ['rooms', room, 'value'], value }], access)
  for (let room = 0; room < 50; room++) {
    database.rooms.write([{ path: ['rooms', `R${room}`], value: { meta } }], access)
    write(`R${room}`, 'x'.repeat(1_000_000))
  }
  // The file has grown past its limit, so a rewrite is under way, a room each time round the event loop.
  for (let loop = 0; loop < 100; loop++) {
    write(`R${loop % 50}`, loop)
    // Gives the rewrite a turn, so that changes fall both in rooms it has written and in rooms
    // still to come.
    await new Promise(setImmediate)
  }
  const lines = readFileSync(join(dir, 'snapshot'), 'utf8').length
  expect(lines).toBeLessThan(32_000_000)
  const reopened = open('snapshot')
  const values = Array.from({ length: 50 }, (_, room) =>
    reopened.rooms.read(['rooms', `R${room}`, 'value']),
  )
  // Each room is changed twice, and the later change must win: R3 gets 3, then 53.
  expect(values).toEqual(Array.from({ length: 50 }, (_, room) => room + 50))
})

test('a day after it expired a room that nobody plays in is removed, and its traces in the file', async () => {
  let now = 1000
  const path = join(dir, 'sweep')
  const { rooms, sweep } = openDatabase({ path, rules, clock: () => now, log })
  const room = { meta, players: 'Mia' }
  rooms.write([{ path: ['rooms', 'ABCD'], value: room }], access)
  now = 5000 + limits.EXPIRED_ROOM_KEPT_MS
  sweep()
  expect(rooms.read(['rooms', 'ABCD'])).toEqual(room)
  // The limit itself still counts as kept; one millisecond more and only the listener holds the
  // room.
  now += 1
  const phone = { uid: null, changed() {} }
  rooms.listen(['rooms', 'ABCD', 'meta'], phone)
  sweep()
  expect(rooms.read(['rooms', 'ABCD'])).toEqual(room)
  rooms.unlisten(['rooms', 'ABCD', 'meta'], phone)
  sweep()
  expect(rooms.read(['rooms', 'ABCD'])).toBeNull()
  // The rewrite spreads over several rounds of the event loop. Removal alone would leave the
  // earlier line with the name in the file.
  for (let loop = 0; loop < 10; loop++) await new Promise(setImmediate)
  expect(readFileSync(path, 'utf8')).not.toContain('Mia')
})
