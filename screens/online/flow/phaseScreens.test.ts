import type { RoomPhase } from '@/core/onlineRoom'
import { createStore, type RoomSliceState } from '@/core/store'
import { players, round } from '@/room-engine/testing/sampleRoom'
import { followsPhase, isPhaseScreenReady, shownPhase } from './phaseScreens'

const empty = createStore().getState().room
const phase = (name: RoomPhase['name'], endsAt?: number): RoomPhase => ({
  name,
  round: 1,
  roundKey: '1',
  changedAt: 0,
  endsAt,
})
const known = { myUid: 'a', players: players('abc'), phase: phase('roleReveal') }
const missed = { ...known, round: round('abc') }
const drawingTurn = { index: 0, indexKey: '0', uid: 'a', startedAt: 0, endsAt: 1 }

test.each<[string, boolean, Partial<RoomSliceState>]>([
  ['the roles without mine', false, { ...known, round: round('abc') }],
  [
    'my role before I am in the room',
    false,
    { ...known, players: {}, myRole: { isImposter: true } },
  ],
  ['my role', true, { ...known, myRole: { isImposter: true } }],
  ['a round without me', true, { ...known, round: round('bc') }],
  ['a discussion without its end', false, { phase: phase('discussion'), round: round('abc') }],
  ['a discussion without its round', false, { phase: phase('discussion', 9) }],
  ['a whole discussion', true, { phase: phase('discussion', 9), round: round('abc') }],
  ['a drawing without its turn', false, { phase: phase('drawing') }],
  ['a drawing without its round', false, { phase: phase('drawing'), drawingTurn }],
  ['a drawing', true, { phase: phase('drawing'), drawingTurn, round: round('abc') }],
  ['a vote', true, { phase: phase('voting'), round: round('abc') }],
  ['a vote without the role that they have missed', false, { ...missed, phase: phase('voting') }],
])('a phone that has %s moves on: %s', (_what, isReady, room) => {
  expect(isPhaseScreenReady({ ...empty, ...room })).toBe(isReady)
})

test('only the results that a guest has left count as the lobby', () => {
  const shown = [null, 0, 1].map((resultsDismissedRound) =>
    shownPhase({ ...empty, phase: phase('results'), resultsDismissedRound }),
  )
  expect(shown).toEqual(['results', 'results', 'lobby'])
  const heir = { ...empty, phase: phase('results'), resultsDismissedRound: 1, isHost: true }
  expect(shownPhase(heir)).toBe('results')
})

test.each<[string, RoomPhase['name'], Partial<RoomSliceState>, RoomPhase['name']]>([
  ['has missed their role', 'voting', {}, 'roleReveal'],
  ['saw it in the last round', 'drawing', { roleSeenRound: 0 }, 'roleReveal'],
  ['saw it with the others', 'drawing', { roleSeenRound: 1 }, 'drawing'],
  [
    'has said that they saw it',
    'drawing',
    { round: round('abc', { revealAcks: { a: true } }) },
    'drawing',
  ],
  [
    'has voted without ever saying so',
    'voting',
    { round: round('abc', { votedUids: { a: true } }) },
    'voting',
  ],
  ['sits the round out', 'discussion', { round: round('bc') }, 'discussion'],
  ['comes back for the results', 'results', {}, 'results'],
])(
  'a player who %s joins the %s by way of their curtain if they must',
  (_who, name, room, shown) => {
    expect(shownPhase({ ...empty, ...missed, phase: phase(name), ...room })).toBe(shown)
  },
)

test('nobody is taken away from where the host sets up a round, or from outside the room', () => {
  const paths = ['/online/lobby', '/reveal-intro', '/online/categories', '/online/game-config']
  expect([...paths, '/setup'].filter(followsPhase)).toEqual(['/online/lobby', '/reveal-intro'])
})
