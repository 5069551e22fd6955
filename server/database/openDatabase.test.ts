import { appendFileSync, mkdtempSync, readFileSync, rmSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { limits } from '../limits'
import { AccessRules } from '../rules/accessRules'
import type { Stored } from './json'
import { openDatabase } from './openDatabase'

const dir = mkdtempSync(join(tmpdir(), 'game-database-'))
afterAll(() => rmSync(dir, { recursive: true }))

const rules = new AccessRules({ rules: { rooms: { $code: { '.read': true, '.write': true } } } })
const access = { uid: 'ann', now: 0 }
const log = jest.fn()
const open = (name: string) =>
  openDatabase({ path: join(dir, name), rules, clock: () => 1000, log })

test('what a phone wanted written when it goes survives the server', () => {
  const first = open('farewells')
  first.rooms.write([{ path: ['rooms', 'ABCD', 'connected'], value: true }], access)
  first.farewells.register('session', 'ann', 'rooms/ABCD/connected', { set: false })

  // The first one was killed: nothing closed it.
  const second = open('farewells')
  expect(second.interrupted).toEqual(['session'])
  expect(second.rooms.read(['rooms', 'ABCD'])).toEqual({ connected: true })
  second.farewells.carryOut('session')
  expect(second.rooms.read(['rooms', 'ABCD'])).toEqual({ connected: false })
  second.close()
  expect(open('farewells').interrupted).toEqual([])
})

test('a player on a new connection is not marked absent when the old one is given up', () => {
  const { rooms, farewells } = open('speakers')
  const path = ['rooms', 'ABCD', 'connected']
  rooms.write([{ path, value: true }], access)
  farewells.register('old', 'ann', path.join('/'), { set: false })
  farewells.register('new', 'ann', path.join('/'), { set: false })
  farewells.carryOut('old')
  expect(rooms.read(path)).toBe(true)
  farewells.carryOut('new')
  expect(rooms.read(path)).toBe(false)
})

test('a room that is full takes nothing more, and has space again when something goes', () => {
  const { rooms } = open('full')
  const write = (path: string, value: Stored) =>
    rooms.write([{ path: ['rooms', 'ABCD', ...path.split('/')], value }], access)
  const half = 'x'.repeat(limits.ROOM_CHARS / 2)
  expect([write('a', half), write('b', half), write('b', 'y')]).toEqual([true, false, true])
  expect([write('a', null), write('b', half)]).toEqual([true, true])

  const entries = (count: number) => Object.fromEntries(Array(count).fill(1).entries())
  expect(write('c', entries(limits.ENTRIES_PER_NODE + 1))).toBe(false)
  expect(write('c', entries(limits.ENTRIES_PER_NODE))).toBe(true)
  expect(write('c/more', 1)).toBe(false)
})

test('a room can be filled with tiny maps no more than with text', () => {
  const { rooms } = open('maps')
  const maps = Object.fromEntries(Array.from({ length: 500 }, (_, key) => [key, { a: 1 }]))
  const groups = Object.fromEntries(Array.from({ length: 500 }, (_, key) => [key, maps]))
  const fill = (key: string) =>
    rooms.write([{ path: ['rooms', 'ABCD', key], value: structuredClone(groups) }], access)
  expect([fill('a'), fill('b')]).toEqual([true, false])
})

test('a line that a crash cut off costs nothing but itself', () => {
  const first = open('cut')
  first.rooms.write([{ path: ['rooms', 'ABCD', 'a'], value: 1 }], access)
  appendFileSync(join(dir, 'cut'), '{"room":"ABCD","writes":[{"path":["a"],"val')
  const second = open('cut')
  second.rooms.write([{ path: ['rooms', 'ABCD', 'b'], value: 2 }], access)
  expect(open('cut').rooms.read(['rooms', 'ABCD'])).toEqual({ a: 1, b: 2 })
  expect(log).toHaveBeenCalledTimes(1)
})

test('changes made while the snapshot is being written are in it', async () => {
  const database = open('snapshot')
  const write = (room: string, value: string | number) =>
    database.rooms.write([{ path: ['rooms', room, 'value'], value }], access)
  for (let room = 0; room < 50; room++) write(`R${room}`, 'x'.repeat(1_000_000))
  // The file has grown past its limit, so a rewrite is under way, a room a turn.
  for (let turn = 0; turn < 100; turn++) {
    write(`R${turn % 50}`, turn)
    await new Promise(setImmediate)
  }
  const lines = readFileSync(join(dir, 'snapshot'), 'utf8').length
  expect(lines).toBeLessThan(32_000_000)
  const reopened = open('snapshot')
  const values = Array.from({ length: 50 }, (_, room) =>
    reopened.rooms.read(['rooms', `R${room}`, 'value']),
  )
  expect(values).toEqual(Array.from({ length: 50 }, (_, room) => room + 50))
})

test('a day after it expired a room is removed, and its traces in the file', async () => {
  let now = 1000
  const path = join(dir, 'sweep')
  const { rooms, sweep } = openDatabase({ path, rules, clock: () => now, log })
  const room = { meta: { expiresAt: 5000 }, players: 'Mia' }
  rooms.write([{ path: ['rooms', 'ABCD'], value: room }], access)
  now = 5000 + limits.EXPIRED_ROOM_KEPT_MS
  sweep()
  expect(rooms.read(['rooms', 'ABCD'])).toEqual(room)
  now += 1
  sweep()
  expect(rooms.read(['rooms', 'ABCD'])).toBeNull()
  for (let turn = 0; turn < 10; turn++) await new Promise(setImmediate)
  expect(readFileSync(path, 'utf8')).not.toContain('Mia')
})
