import { readFileSync } from 'node:fs'
import { SERVER_TIMESTAMP } from '@/platform/databaseClient'
import { parseUpdate } from './database/onDisconnect'
import { applyWrites, parsePath, parseValue, type Stored } from './json'
import { AccessRules, withRoom } from './rules/accessRules'
import { newRoom, type TestPhone, TestServer } from './testing'

// A drawing round in its voting phase, as it stands in the database; Ann hosts it.
// Bob and Cleo play, Dan has joined since, Eve is signed in and knows the code.
type Name = 'ann' | 'bob' | 'cleo' | 'dan' | 'eve'
type Phones = Readonly<Record<Name, TestPhone>>

const HOUR_MS = 3_600_000
const ROOM = 'rooms/ABCD'
const server = new TestServer()
let phones: Phones
let uid: Readonly<Record<Name, string>>

beforeAll(async () => {
  await server.start()
  const [ann, bob, cleo, dan, eve] = await Promise.all([
    server.phone(),
    server.phone(),
    server.phone(),
    server.phone(),
    server.phone(),
  ])
  phones = { ann, bob, cleo, dan, eve }
  uid = { ann: ann.uid, bob: bob.uid, cleo: cleo.uid, dan: dan.uid, eve: eve.uid }
})
afterAll(() => server.stop())

function midRound() {
  const now = Date.now()
  const room = newRoom(uid.ann, now)
  const player = (name: string) => ({ name, joinedAt: now, connected: true })
  return {
    ...room,
    meta: { ...room.meta, status: 'inProgress', round: 0 },
    players: {
      ...room.players,
      [uid.bob]: player('Bob'),
      [uid.cleo]: player('Cleo'),
      [uid.dan]: player('Dan'),
    },
    phase: { name: 'voting', round: 0, roundKey: '0', changedAt: now },
    rounds: { 0: { participantUids: { [uid.ann]: true, [uid.bob]: true, [uid.cleo]: true } } },
    private: { [uid.bob]: { rounds: { 0: { isImposter: true } } } },
    drawing: {
      0: {
        order: [uid.bob, uid.cleo],
        turn: { index: 1, indexKey: '1', uid: uid.cleo },
        strokes: { 0: { uid: uid.bob, at: 1 } },
      },
    },
  }
}

type Step = (phone: TestPhone) => Promise<unknown>
const set =
  (path: () => string, value: () => unknown): Step =>
  ({ database }) =>
    database.set(`${ROOM}/${path()}`, value())
const update =
  (path: string, values: () => Record<string, unknown>): Step =>
  ({ database }) =>
    database.update(path ? `${ROOM}/${path}` : ROOM, values())
const read =
  (path: () => string): Step =>
  ({ database }) =>
    database.get(`${ROOM}/${path()}`)
const vote = (voter: Name, target: Name): Step =>
  update('', () => ({
    [`votes/0/${uid[voter]}`]: uid[target],
    [`rounds/0/votedUids/${uid[voter]}`]: true,
  }))
const strokes = (turn: number, drawer: Name, at: number): Step =>
  set(
    () => `drawing/0/strokes/${turn}`,
    () => ({ uid: uid[drawer], at, paths: [{ svg: 'M0 0' }] }),
  )
const drawLive = (drawer: Name): Step =>
  set(
    () => 'drawing/0/live',
    () => ({ uid: uid[drawer] }),
  )
const isThere = (player: Name): Step =>
  update('', () => ({ [`players/${uid[player]}/connected`]: true }))
const claim = (claimant: Name): Step =>
  update('meta', () => ({ hostUid: uid[claimant], hostClaimedAt: 1, hostDisconnectedAt: null }))
const join = (joinedAt: unknown): Step =>
  set(
    () => `players/${uid.eve}`,
    () => ({ name: 'Eve', joinedAt }),
  )
const inLobby = () => ({ 'meta/status': 'open', 'phase/name': 'lobby' })
const sentAway = (player: Name) => ({
  [`players/${uid[player]}/left`]: true,
  [`players/${uid[player]}/removed`]: true,
})
const hostGoneFor = (ms: number) => ({ 'meta/hostDisconnectedAt': Date.now() - ms })

interface Case {
  readonly does: string
  readonly who: Name
  readonly step: Step
  /** How the room differs from the one above. */
  readonly given?: () => Record<string, unknown>
}

const ALLOWED: readonly Case[] = [
  { who: 'eve', does: 'looks at a room before joining', step: read(() => 'meta') },
  {
    who: 'eve',
    does: 'joins',
    step: join(SERVER_TIMESTAMP),
    given: inLobby,
  },
  {
    who: 'dan',
    does: 'repeats an entry that was not confirmed',
    step: set(
      () => `players/${uid.dan}`,
      () => ({ name: 'Dan', joinedAt: SERVER_TIMESTAMP }),
    ),
  },
  {
    who: 'bob',
    does: 'leaves a second time',
    step: update('', () => ({ [`players/${uid.bob}/connected`]: false })),
    given: () => ({ [`players/${uid.bob}/left`]: true }),
  },
  { who: 'bob', does: 'reads its own role', step: read(() => `private/${uid.bob}`) },
  { who: 'ann', does: 'reads all roles as the host of a vote', step: read(() => 'private') },
  {
    who: 'bob',
    does: 'acknowledges late',
    step: set(
      () => `rounds/0/revealAcks/${uid.bob}`,
      () => true,
    ),
  },
  { who: 'bob', does: 'votes', step: vote('bob', 'cleo') },
  { who: 'cleo', does: 'sends the same vote again', step: vote('cleo', 'bob') },
  {
    who: 'cleo',
    does: 'draws live in its turn',
    step: drawLive('cleo'),
  },
  { who: 'cleo', does: 'hands in its turn', step: strokes(1, 'cleo', 5) },
  { who: 'bob', does: 'sends the same strokes again', step: strokes(0, 'bob', 1) },
  {
    who: 'bob',
    does: 'completes late what the host has handed in',
    step: strokes(0, 'bob', 2),
    given: () => ({ 'drawing/0/strokes/0/at': 0 }),
  },
  {
    who: 'bob',
    does: 'joins anew when the lobby opens again after it was sent away',
    step: set(
      () => `players/${uid.bob}`,
      () => ({ name: 'Bob', joinedAt: SERVER_TIMESTAMP }),
    ),
    given: () => ({ ...inLobby(), ...sentAway('bob') }),
  },
  {
    who: 'dan',
    does: 'leaves the lobby without a trace',
    step: ({ database, uid }) => database.remove(`${ROOM}/players/${uid}`),
    given: inLobby,
  },
  { who: 'bob', does: 'leaves', step: update('', () => ({ [`players/${uid.bob}/left`]: true })) },
  {
    who: 'ann',
    does: 'ends the vote',
    step: update('', () => ({
      'rounds/0/results': { outcome: 'playersWin' },
      'phase/name': 'results',
    })),
  },
  {
    who: 'ann',
    does: 'gives a character to somebody who has just left',
    step: update('', () => ({ 'players/gone/characterImageName': 'x' })),
  },
  {
    who: 'bob',
    does: 'takes over from a host long gone',
    step: claim('bob'),
    given: () => hostGoneFor(26_000),
  },
  {
    who: 'eve',
    does: 'takes the code of a room long expired',
    step: ({ database }) => database.set(ROOM, newRoom(uid.eve)),
    given: () => ({ 'meta/expiresAt': Date.now() - 25 * HOUR_MS }),
  },
]

const REFUSED: readonly Case[] = [
  { who: 'eve', does: 'joins a running round', step: join(SERVER_TIMESTAMP) },
  { who: 'eve', does: 'joins before everybody else', step: join(1), given: inLobby },
  {
    who: 'dan',
    does: 'moves to the front of the line',
    step: update('', () => ({ [`players/${uid.dan}/joinedAt`]: 1 })),
    given: inLobby,
  },
  {
    who: 'bob',
    does: 'comes back into a round that it left',
    step: update('', () => ({ [`players/${uid.bob}/left`]: null })),
    given: () => ({ [`players/${uid.bob}/left`]: true }),
  },
  {
    who: 'bob',
    does: 'vanishes from the vote that may find it out',
    step: ({ database, uid }) => database.remove(`${ROOM}/players/${uid}`),
  },
  { who: 'eve', does: 'reads the round without playing', step: read(() => 'rounds') },
  {
    who: 'bob',
    does: 'reads the round after it was sent away',
    step: read(() => 'rounds'),
    given: () => sentAway('bob'),
  },
  {
    who: 'bob',
    does: 'votes after it was sent away',
    step: vote('bob', 'cleo'),
    given: () => sentAway('bob'),
  },
  {
    who: 'bob',
    does: 'says that it is there after it was sent away',
    step: isThere('bob'),
    given: () => sentAway('bob'),
  },
  {
    who: 'bob',
    does: 'says so in the lobby',
    step: isThere('bob'),
    given: () => ({ ...inLobby(), ...sentAway('bob') }),
  },
  {
    who: 'bob',
    does: 'sends its drawing again after it was sent away',
    step: strokes(0, 'bob', 1),
    given: () => sentAway('bob'),
  },
  {
    who: 'cleo',
    does: 'draws on after it was sent away',
    step: drawLive('cleo'),
    given: () => sentAway('cleo'),
  },
  { who: 'eve', does: 'lists the rooms', step: ({ database }) => database.get('rooms') },
  { who: 'cleo', does: "reads another's role", step: read(() => `private/${uid.bob}`) },
  { who: 'cleo', does: 'reads all roles', step: read(() => 'private') },
  {
    who: 'ann',
    does: 'reads all roles before the vote',
    step: read(() => 'private'),
    given: () => ({ 'phase/name': 'drawing' }),
  },
  { who: 'bob', does: 'reads the votes', step: read(() => 'votes') },
  { who: 'cleo', does: 'changes its vote', step: vote('cleo', 'ann') },
  {
    who: 'cleo',
    does: 'takes its vote back',
    step: set(
      () => `votes/0/${uid.cleo}`,
      () => null,
    ),
  },
  { who: 'bob', does: 'votes for another', step: vote('ann', 'cleo') },
  { who: 'bob', does: 'votes for a spectator', step: vote('bob', 'dan') },
  { who: 'dan', does: 'votes as a spectator', step: vote('dan', 'bob') },
  {
    who: 'bob',
    does: 'ends the round',
    step: set(
      () => 'phase/name',
      () => 'results',
    ),
  },
  {
    who: 'bob',
    does: 'writes results',
    step: set(
      () => 'rounds/0/results',
      () => ({ outcome: 'impostersWin' }),
    ),
  },
  {
    who: 'bob',
    does: 'kicks a player',
    step: update('', () => ({ [`players/${uid.cleo}/left`]: true })),
  },
  {
    who: 'bob',
    does: 'comes back into a round it was kicked from',
    step: update('', () => ({ [`players/${uid.bob}/removed`]: null })),
    given: () => sentAway('bob'),
  },
  {
    who: 'bob',
    does: 'draws in the turn of another',
    step: drawLive('bob'),
  },
  { who: 'bob', does: 'changes its drawing after its turn', step: strokes(0, 'bob', 2) },
  { who: 'bob', does: 'hands in the turn of another', step: strokes(1, 'bob', 2) },
  {
    who: 'cleo',
    does: 'hands in an endless line',
    step: set(
      () => 'drawing/0/strokes/1',
      () => ({ uid: uid.cleo, at: 1, paths: [{ svg: 'x'.repeat(12_001) }] }),
    ),
  },
  {
    who: 'cleo',
    does: 'fills the room with live lines',
    step: set(
      () => 'drawing/0/live',
      () => ({ uid: uid.cleo, paths: { 10: { svg: 'M0 0' } } }),
    ),
  },
  { who: 'bob', does: 'takes over from a present host', step: claim('bob') },
  {
    who: 'bob',
    does: 'takes over too early',
    step: claim('bob'),
    given: () => hostGoneFor(20_000),
  },
  {
    who: 'eve',
    does: 'takes over without playing',
    step: claim('eve'),
    given: () => hostGoneFor(30_000),
  },
  {
    who: 'eve',
    does: 'writes a new room over this one',
    step: ({ database }) => database.set(ROOM, newRoom(uid.eve)),
  },
  { who: 'eve', does: 'removes the room', step: ({ database }) => database.remove(ROOM) },
  {
    who: 'eve',
    does: 'leaves a mark without joining',
    step: set(
      () => `players/${uid.eve}/connected`,
      () => false,
    ),
    given: inLobby,
  },
  {
    who: 'eve',
    does: 'joins with an endless name',
    step: set(
      () => `players/${uid.eve}`,
      () => ({ name: 'x'.repeat(17), joinedAt: SERVER_TIMESTAMP }),
    ),
    given: inLobby,
  },
  {
    who: 'eve',
    does: 'stores something else',
    step: set(
      () => `players/${uid.eve}`,
      () => ({ name: 'Eve', joinedAt: SERVER_TIMESTAMP, film: 'x' }),
    ),
    given: inLobby,
  },
  {
    who: 'eve',
    does: 'makes a room without a proper code',
    step: ({ database }) => database.set('rooms/hello', newRoom(uid.eve)),
  },
]

const title = ({ who, does }: Case) => `${who} ${does}`

async function prepare({ given }: Case) {
  const { database } = phones.ann
  await database.set(ROOM, midRound())
  await database.update(ROOM, { [`votes/0/${uid.cleo}`]: uid.bob, ...given?.() })
}

// The code is free again for the next case, whoever has got hold of it.
afterEach(() =>
  Promise.all(Object.values(phones).map(({ database }) => database.remove(ROOM).catch(() => {}))),
)

describe('allowed', () => {
  test.each(ALLOWED.map((entry) => [title(entry), entry] as const))('%s', async (_title, entry) => {
    await prepare(entry)
    await entry.step(phones[entry.who])
  })
})

describe('refused', () => {
  test.each(REFUSED.map((entry) => [title(entry), entry] as const))('%s', async (_title, entry) => {
    await prepare(entry)
    await expect(entry.step(phones[entry.who])).rejects.toThrow(/permission.denied/i)
  })
})

// A hosted database looks at no `.validate` where something is deleted.
test.each<[string, Name, () => string, () => Record<string, unknown>]>([
  ['that it has left the lobby', 'bob', () => `players/${uid.bob}/left`, inLobby],
  ['the lines that it has handed in', 'bob', () => 'drawing/0/strokes/0/paths', () => ({})],
  ['what it shows while it draws', 'cleo', () => 'drawing/0/live', () => ({})],
])('whoever was sent away can no longer delete %s', (_what, who, place, given) => {
  const file = readFileSync(`${__dirname}/../room-engine/protocol/database.rules.json`, 'utf8')
  const rules = new AccessRules(
    JSON.parse(file, (key, rule) => (key === '.validate' ? undefined : rule)),
  )
  const now = Date.now()
  const tree = (room: Stored) => withRoom(() => null, parsePath(ROOM), room)
  const change = (room: Stored, values: Record<string, unknown>) =>
    applyWrites(room, parseUpdate([], values, now))
  const mayDelete = (changes: Record<string, unknown>) => {
    const before = change(parseValue(midRound(), now), { ...given(), ...changes })
    const after = change(before, { [place()]: null })
    const path = parsePath(`${ROOM}/${place()}`)
    return rules.canWrite(path, tree(before), tree(after), { uid: uid[who], now })
  }
  expect([mayDelete({}), mayDelete(sentAway(who))]).toEqual([true, false])
})
