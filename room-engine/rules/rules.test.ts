import type { RoomMeta } from '@/core/onlineRoom'
import { meta, players, round } from '../testing/sampleRoom'
import { admission, uniqueNameForJoin } from './admission'
import { charactersForNewPlayers } from './characters'
import { buildTurnOrder, clampDrawingRounds, drawingProgress } from './drawingTurns'
import { sortedPlayers } from './players'
import { claimWindowExpired, HOST_ABSENCE_GRACE_MS, successorRank } from './succession'
import { countedVotes, tallyVotes } from './votes'

const twenty = [...'abcdefghijklmnopqrst']

describe('who may enter a room', () => {
  const rejected = (error: string) => ({ kind: 'rejected', error })
  const admitted = { kind: 'admit', name: 'New' }

  test.each<[string, Partial<RoomMeta> | null, ReturnType<typeof players>, object]>([
    ['an open room', {}, players('ab'), admitted],
    ['no room', null, {}, rejected('not_found')],
    ['an expired room', { expiresAt: 99 }, players('ab'), rejected('not_found')],
    ['a closed room', { status: 'closed' }, players('abx'), rejected('not_found')],
    ['a newer room', { protocol: 2 }, players('abx'), rejected('app_outdated')],
    ['an older room', { protocol: 0 }, players('ab'), rejected('host_outdated')],
    [
      'a room with newer features',
      { requiresNewerApp: true },
      players('abx'),
      rejected('app_outdated'),
    ],
    ['a running room', { status: 'inProgress' }, players('ab'), rejected('in_progress')],
    ['a full room', {}, players(twenty), rejected('full')],
    ['a full room that somebody left', {}, players(twenty, { a: { left: true } }), admitted],
    [
      'a running and full room of their own',
      { status: 'inProgress' },
      players([...twenty, 'x']),
      { kind: 'member', isHost: false },
    ],
    ['a room that they lead', { hostUid: 'x' }, players('xab'), { kind: 'member', isHost: true }],
    [
      'a room that they were sent away from',
      {},
      players('abx', { x: { left: true, removed: true } }),
      admitted,
    ],
  ])('%s', (_name, changes, inRoom, expected) => {
    expect(admission(changes && meta(changes), inRoom, 'x', ' New ', 100)).toEqual(expected)
  })
})

test.each([
  ['Sam', [], 'Sam'],
  ['  sam ', ['Sam'], 'sam 2'],
  ['Sam', ['Sam', 'SAM 2'], 'Sam 3'],
  ['Bartholomew Long and more', [], 'Bartholomew Long'],
  ['Bartholomew Long', ['Bartholomew Long'], 'Bartholomew Lo 2'],
  ['Bartholomew Long', ['Bartholomew Long', 'Bartholomew Lo 2'], 'Bartholomew Lo 3'],
])('"%s" joins %j as "%s"', (typed, taken, expected) => {
  const others = players(
    taken.map((_, index) => String(index)),
    Object.fromEntries(taken.map((name, index) => [index, { name }])),
  )
  expect(uniqueNameForJoin(typed, others)).toBe(expected)
})

test.each([
  ['most votes', 1, 'aaabb', 'a'],
  ['a tie spares both', 1, 'aabb', ''],
  ['no votes', 1, '', ''],
  ['a tie for the second place spares both', 2, 'aaabbcc', 'a'],
  ['fewer targets than places', 2, 'aa', 'a'],
  ['two places', 2, 'aabbbc', 'ba'],
])('votes: %s', (_name, seats, targets, expected) => {
  const votes = Object.fromEntries([...targets].map((target, voter) => [`voter ${voter}`, target]))
  expect(tallyVotes(votes, seats).join('')).toBe(expected)
})

test('only those who play a round vote, and only for each other', () => {
  const votes = { a: 'b', b: 'x', x: 'a', c: 'b' }
  expect(countedVotes(votes, players('abcx'), round('abc'))).toEqual({ a: 'b', c: 'b' })
})

test('everybody draws equally often, and a large group fewer times', () => {
  expect(buildTurnOrder(sortedPlayers(players('abc')), 'b', 2).join('')).toBe('bcabca')
  expect(clampDrawingRounds(5, 3)).toBe(5)
  expect(clampDrawingRounds(5, 13)).toBe(3)
  expect(clampDrawingRounds(5, 20)).toBe(2)
  expect(drawingProgress([...'abcabc'], 3)).toEqual({ roundCurrent: 2, roundTotal: 2 })
  expect(drawingProgress([], 0)).toEqual({ roundCurrent: 0, roundTotal: 0 })
})

test('the line of successors is that of joining, without the host and those who are away', () => {
  const inRoom = players('abcde', { b: { connected: false }, d: { left: true } })
  expect([...'abcde'].map((uid) => successorRank(inRoom, 'a', uid))).toEqual([-1, -1, 0, -1, 1])
  expect(claimWindowExpired(0, HOST_ABSENCE_GRACE_MS, 0, 45_000)).toBe(false)
  expect(claimWindowExpired(0, HOST_ABSENCE_GRACE_MS, 0, 45_001)).toBe(true)
  expect(claimWindowExpired(0, HOST_ABSENCE_GRACE_MS, 70_000, 90_000)).toBe(false)
})

test('in a large room everybody shares their character with as few others as possible', () => {
  let joined = players('')
  for (const uid of 'abcdefghijklmnopqrst') {
    joined = { ...joined, ...players([uid], { [uid]: { characterImageName: '' } }) }
    const { [uid]: character } = charactersForNewPlayers(Object.values(joined))
    joined = { ...joined, ...players([uid], { [uid]: character ?? {} }) }
  }
  const characters = Object.values(joined).map((player) => player.characterImageName)
  expect(new Set(characters.slice(0, 15)).size).toBe(15)
  expect(new Set(characters.slice(15)).size).toBe(5)
})
