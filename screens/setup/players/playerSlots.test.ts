import { createPlayers } from '@/core/players'
import {
  canPlay,
  createSlots,
  makeUnique,
  nextStep,
  type PlayerSlots,
  withoutEmpty,
} from './playerSlots'

const roster = (...names: string[]): PlayerSlots => names.map((name, i) => ({ id: `${i}`, name }))
const names = (slots: PlayerSlots) => slots.map((slot) => slot.name)

test('a first game has three empty rows, a later one the group that played last', () => {
  expect(names(createSlots([]))).toEqual(['', '', ''])
  const players = createPlayers(['Ann', 'Bob', 'Cleo', 'Dan'])
  expect(createSlots(players)).toEqual(players.map(({ id, name }) => ({ id, name })))
})

test.each([
  [['A', 'B', '   '], false],
  [['A', 'A', 'A'], true],
  [['A', '', 'B', 'C'], true],
])('whether %j can play: %s', (typed, expected) => {
  expect(canPlay(roster(...typed))).toBe(expected)
})

test.each([
  ['a taken name gets a number', ['Bob', 'BOB'], 1, 'BOB 2'],
  ['a number that is taken is skipped', ['Bob', 'bob 2', 'Bob'], 2, 'Bob 3'],
  ['blanks around a name go', ['Bob', ' Ann '], 1, 'Ann'],
  ['a name of blanks stays as typed', ['Bob', '  '], 1, '  '],
  ['nothing is cut', ['Bartholomew Long', 'Bartholomew Long'], 1, 'Bartholomew Long 2'],
])('%s', (_rule, typed, index, expected) => {
  expect(names(makeUnique(roster(...typed), String(index)))[index]).toBe(expected)
})

test('the return key walks down the rows and adds one at the end', () => {
  const slots = roster('Ann', '', 'Bob')
  expect(nextStep(slots, 0, 20)).toEqual({ focus: '1' })
  expect(nextStep(slots, 1, 20)).toEqual({ focus: '2' })
  expect(nextStep(slots, 2, 20)).toBe('add')
  expect(nextStep(slots, 2, 3)).toBe('finish')
  expect(nextStep(roster('Ann', ' '), 1, 20)).toBe('finish')
})

test('empty rows go, and a full roster stays the very same list', () => {
  const full = roster('Ann', 'Bob')
  expect(withoutEmpty(full)).toBe(full)
  expect(names(withoutEmpty(roster('Ann', ' ', 'Bob')))).toEqual(['Ann', 'Bob'])
})
