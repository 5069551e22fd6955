import type { DrawingTurn, RoomPhase, TurnStrokes } from '@/core/onlineRoom'
import { meta, players, round, settings, uidSet } from '../testing/sampleRoom'
import { type HostSnapshot, type InFlightWrite, reconcile } from './reconcile'

const NOW = 1_000_000

const phase = (name: RoomPhase['name'], changes: Partial<RoomPhase> = {}): RoomPhase => ({
  name,
  round: 0,
  roundKey: '0',
  changedAt: NOW - 10_000,
  ...changes,
})

const room = (changes: Partial<HostSnapshot>): HostSnapshot => ({
  meta: meta(),
  players: players('abcd'),
  phase: phase('lobby'),
  rounds: { 0: round('abcd') },
  votes: {},
  drawingTurn: null,
  drawingOrder: [],
  drawingStrokes: {},
  ...changes,
})

const drawingRoom = meta({ settings: settings({ gameMode: 'drawing' }) })
const turn = (index: number, uid: string, changes: Partial<DrawingTurn> = {}): DrawingTurn => ({
  index,
  indexKey: String(index),
  uid,
  startedAt: NOW - 10_000,
  endsAt: NOW + 10_000,
  ...changes,
})
const drawing = (changes: Partial<HostSnapshot>): HostSnapshot =>
  room({
    meta: drawingRoom,
    phase: phase('drawing'),
    drawingOrder: [...'abcdabcd'],
    drawingTurn: turn(0, 'a'),
    ...changes,
  })
const committed: TurnStrokes = { uid: 'a', paths: [], at: NOW }
const late = { endsAt: NOW - 1500 }
const left = { left: true } as const
const away = { connected: false }

const toDiscussion = { kind: 'transition', to: 'discussion', round: 0, endsAt: NOW + 120_000 }
const toVoting = { kind: 'transition', to: 'voting', round: 0, endsAt: NOW + 30_000 }
const endDrawing = { kind: 'endDrawing', round: 0, endsAt: NOW + 45_000 }
const abort = { kind: 'abortRound', round: 0 }
const finish = { kind: 'finishVoting', round: 0 }
const nextTurn = (index: number, uid: string) => ({
  kind: 'advanceTurn',
  round: 0,
  turn: turn(index, uid, { startedAt: NOW, endsAt: NOW + 20_000 }),
})
const startDrawing = (order: string) => ({
  kind: 'startDrawing',
  round: 0,
  order: [...order],
  turn: turn(0, order.charAt(0), { startedAt: NOW, endsAt: NOW + 20_000 }),
})

const twentyTwo = [...'abcdefghijklmnopqrstuv']
const acked = (uids: string, changes = {}) => ({
  0: round('abcd', { revealAcks: uidSet(uids), ...changes }),
})
const everybodyVoted = { a: 'b', b: 'a', c: 'a', d: 'a' }

test.each<[string, HostSnapshot, readonly object[], InFlightWrite?]>([
  ['nothing without a meta', room({ meta: null }), []],
  ['nothing without a phase', room({ phase: null }), []],
  ['nothing in a lobby where all is well', room({}), []],
  [
    'newcomers get the first free characters, in the order of joining',
    room({
      players: players('abc', {
        a: { characterImageName: 'character-meditation' },
        b: { characterImageName: '' },
        c: { characterImageName: '' },
      }),
    }),
    [
      {
        kind: 'assignCharacters',
        assignments: {
          b: expect.objectContaining({ characterImageName: 'character-ninja' }),
          c: expect.objectContaining({ characterImageName: 'character-astronaut' }),
        },
      },
    ],
  ],
  [
    'not even characters while a phase change is under way',
    room({ players: players('a', { a: { characterImageName: '' } }) }),
    [],
    'transition',
  ],
  [
    'the lobby keeps the first 20',
    room({ players: players(twentyTwo) }),
    [{ kind: 'trimPlayers', uids: ['u', 'v'] }],
  ],
  ['results trim nobody', room({ players: players(twentyTwo), phase: phase('results') }), []],

  [
    'a round of two is over',
    room({
      phase: phase('discussion', { endsAt: NOW }),
      players: players('abcd', { a: left, b: left }),
    }),
    [abort],
  ],
  [
    'who sits out is no stayer',
    room({ phase: phase('voting'), players: players('abcde', { a: left, b: left }) }),
    [abort],
  ],
  [
    'who lost the connection still stays',
    room({ phase: phase('discussion'), players: players('abcd', { a: away, b: away, c: away }) }),
    [],
  ],

  ['roles: waits for the last one', room({ phase: phase('roleReveal'), rounds: acked('abc') }), []],
  [
    'roles: all have seen theirs',
    room({ phase: phase('roleReveal'), rounds: acked('abcd') }),
    [toDiscussion],
  ],
  [
    'roles: nobody waits for a lost phone',
    room({
      phase: phase('roleReveal'),
      rounds: acked('abc'),
      players: players('abcd', { d: away }),
    }),
    [toDiscussion],
  ],
  [
    'roles: 60 s are not over yet',
    room({ phase: phase('roleReveal', { changedAt: NOW - 60_000 }) }),
    [],
  ],
  [
    'roles: 60 s are over',
    room({ phase: phase('roleReveal', { changedAt: NOW - 60_001 }) }),
    [toDiscussion],
  ],
  [
    'roles: the round has not arrived',
    room({ phase: phase('roleReveal', { changedAt: 0 }), rounds: {} }),
    [],
  ],
  [
    'drawing starts with the starting player',
    room({
      meta: drawingRoom,
      phase: phase('roleReveal'),
      rounds: acked('abcd', { startingPlayerUid: 'c' }),
    }),
    [startDrawing('cdabcdab')],
  ],
  [
    'drawing starts without who has left',
    room({
      meta: drawingRoom,
      phase: phase('roleReveal'),
      rounds: acked('abcd', { startingPlayerUid: 'c' }),
      players: players('abcd', { c: left }),
    }),
    [startDrawing('abdabd')],
  ],

  ['discussion: time is not up', room({ phase: phase('discussion', { endsAt: NOW + 1 }) }), []],
  ['discussion: time is up', room({ phase: phase('discussion', { endsAt: NOW }) }), [toVoting]],
  [
    'discussion: paused',
    room({ phase: phase('discussion', { endsAt: NOW, pausedAt: NOW - 1 }) }),
    [],
  ],
  [
    'discussion: a pause after the end is none',
    room({ phase: phase('discussion', { endsAt: NOW, pausedAt: NOW }) }),
    [toVoting],
  ],

  ['drawing: the turn goes on', drawing({}), []],
  ['drawing: committed', drawing({ drawingStrokes: { 0: committed } }), [nextTurn(1, 'b')]],
  [
    'drawing: the drawer left',
    drawing({ players: players('abcd', { a: left }) }),
    [nextTurn(1, 'b')],
  ],
  [
    'drawing: a lost drawer keeps their turn',
    drawing({ players: players('abcd', { a: away }) }),
    [],
  ],
  [
    'drawing: in its last moment',
    drawing({ drawingTurn: turn(0, 'a', { endsAt: NOW - 1499 }) }),
    [],
  ],
  ['drawing: too late', drawing({ drawingTurn: turn(0, 'a', late) }), [nextTurn(1, 'b')]],
  [
    'drawing: who left is skipped',
    drawing({ drawingStrokes: { 0: committed }, players: players('abcd', { b: left }) }),
    [nextTurn(2, 'c')],
  ],
  [
    'drawing: paused, even when committed',
    drawing({ drawingStrokes: { 0: committed }, drawingTurn: turn(0, 'a', { pausedAt: NOW }) }),
    [],
  ],
  ['drawing: the last turn', drawing({ drawingTurn: turn(7, 'd', late) }), [endDrawing]],
  [
    'drawing: a turn change is under way',
    drawing({ drawingTurn: turn(0, 'a', late) }),
    [],
    'turnAdvance',
  ],
  [
    'drawing: the order has not arrived',
    drawing({ drawingTurn: turn(0, 'a', late), drawingOrder: [] }),
    [],
  ],

  [
    'voting: waits for the last one',
    room({ phase: phase('voting', { endsAt: NOW + 1 }), votes: { a: 'b', b: 'a', c: 'a' } }),
    [],
  ],
  [
    'voting: all votes are in',
    room({ phase: phase('voting', { endsAt: NOW + 1 }), votes: everybodyVoted }),
    [finish],
  ],
  [
    'voting: nobody waits for who left',
    room({
      phase: phase('voting', { endsAt: NOW + 1 }),
      votes: { a: 'b', b: 'a', c: 'a' },
      players: players('abcd', { d: left }),
    }),
    [finish],
  ],
  ['voting: time is up', room({ phase: phase('voting', { endsAt: NOW }) }), [finish]],
])('%s', (_name, snapshot, expected, ...inFlight) => {
  const keys = inFlight.flatMap((key) => key ?? [])
  expect(reconcile(snapshot, new Set(keys), NOW)).toEqual(expected)
})
