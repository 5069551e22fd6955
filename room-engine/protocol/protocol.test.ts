import { isPathData } from '@/core/pathData'
import {
  encodeLiveWrite,
  initialLiveSendState,
  joinLiveCurrent,
  LIVE_CHUNK_LENGTH,
} from '../rules/liveStroke'
import { players, settings } from '../testing/sampleRoom'
import { dealtPlayers, roundResultsNode, roundStartUpdate } from './nodes'
import {
  parseDrawingLive,
  parseDrawingOrder,
  parseDrawingStrokes,
  parsePhase,
  parsePlayers,
  parsePrivateRole,
  parseRoomMeta,
  parseRounds,
  parseVotesByRound,
} from './parsers'

const line = 'M0 0L1.5 -2'

describe('what the database holds becomes records', () => {
  const meta = (changes: object) => parseRoomMeta({ hostUid: 'a', ...changes })
  const live = (current: object) => parseDrawingLive({ uid: 'a', current })?.current
  const path = (stored: object) =>
    parseDrawingStrokes({ 3: { uid: 'a', paths: [stored] } })[3]?.paths

  test.each<[string, unknown, unknown]>([
    ['no live stroke, before there was any', live({ tail: '' }), undefined],
    ['a room without a host is none', parseRoomMeta({ status: 'open' }), null],
    ['-1 stays -1', meta({ round: -1 })?.round, -1],
    ['0 is no duration', meta({ settings: { gameDuration: 0 } })?.settings.gameDuration, 120],
    ['numbers stored as text', meta({ expiresAt: '17' })?.expiresAt, 17],
    [
      'optional times are numbers or absent',
      meta({ hostDisconnectedAt: '17' })?.hostDisconnectedAt,
      undefined,
    ],
    ['an unknown status', meta({ status: 'paused' })?.status, 'open'],
    ['known features', meta({ featureLevel: '1' })?.requiresNewerApp, false],
    ['newer features', meta({ featureLevel: 2 })?.requiresNewerApp, true],
    ['an unknown mode', meta({ settings: { gameMode: 'questions' } })?.requiresNewerApp, true],
    [
      'a player of whom only the presence is left',
      parsePlayers({ a: { connected: true, lastSeen: 1 } }),
      {},
    ],
    ['"true" is not true', parsePlayers({ a: { name: '', left: 'true' } }).a?.left, undefined],
    ['an unknown phase', parsePhase({ name: 'dancing' }), null],
    [
      'a list with a gap is a map',
      Object.keys(parseRounds([null, { participantUids: { a: true } }])),
      ['1'],
    ],
    ['a role says who you are', parsePrivateRole({ isImposter: 'true' }), null],
    ['an order', parseDrawingOrder({ 0: 'b', 2: 'c', 1: 'a', 10: 'd' }), ['b', 'a', 'c', 'd']],
    ['votes', parseVotesByRound([{ a: 'b', b: '' }, 'text']), { 0: { a: 'b' } }],
    [
      'a stroke without a pen',
      path({ svg: line, width: 0 }),
      [{ svg: line, color: '#000000', width: 12 }],
    ],
    ['a stroke that is none', path({ svg: 'M0 0L' }), []],
    ['a stroke without end', path({ svg: `M0 0${'L1 1'.repeat(3000)}` }), []],
    [
      'a live stroke in pieces',
      live({ chunks: ['M0 0', 7], tail: 'L1 1' }),
      expect.objectContaining({ chunks: { 0: 'M0 0' }, tail: 'L1 1' }),
    ],
    ['a live stroke that lost a piece', live({ chunks: { 1: '5 6' }, tail: 'L1 1' }), undefined],
  ])('%s', (_name, parsed, expected) => expect(parsed).toEqual(expected))
})

test.each([
  [line, true],
  ['M10,20 L30,40 Q1 2 3 4 5 6 7 8Z', true],
  ['m1e2.5 a1 1 0 0 1 2 2', true],
  ['', false],
  ['L1 1', false],
  ['M1', false],
  ['M1 1 X2 2', false],
  ['M1 1 L2 2 3', false],
  ['M1 1 Z 5', false],
  ['M1 NaN', false],
  ['M1 1e999', false],
  ['M1 1 A1 1 0 2 1 2 2', false],
])('path data "%s": %s', (text, expected) => expect(isPathData(text)).toBe(expected))

test('a live stroke is checked where it has grown', () => {
  const shows = (tail: string) =>
    Boolean(parseDrawingLive({ uid: 'a', current: { tail } })?.current)
  const growing = [
    'M0 0',
    'M0 0L1 1',
    'M0 0L1 1L2',
    'M0 0L1 1L2 2',
    'M0 0L1 15 5',
    'L1 1',
    'M0 0L1 1X',
  ]
  expect(growing.map(shows)).toEqual([true, true, false, true, false, false, false])
})

test('a growing stroke sends only what is new, and arrives whole', () => {
  const drawn = line.repeat(200)
  const received = { chunks: {} as Record<string, string>, tail: '', color: 'red', width: 3 }
  let state = initialLiveSendState
  let sent = 0
  for (const length of [20, 499, 1001, 1001, 1020, drawn.length]) {
    const encoded = encodeLiveWrite(state, drawn.slice(0, length), 'red', 3)
    if (!encoded) continue
    expect(encoded.write.reset).toBe(state === initialLiveSendState)
    state = encoded.state
    Object.assign(received.chunks, encoded.write.newChunks)
    received.tail = encoded.write.tail
    sent += Object.values(encoded.write.newChunks).join('').length + received.tail.length
    expect(joinLiveCurrent(received)).toBe(drawn.slice(0, length))
  }
  expect(sent).toBeLessThan(drawn.length + 4 * LIVE_CHUNK_LENGTH)
  expect(encodeLiveWrite(state, 'M5 5', 'red', 3)?.write.reset).toBe(true)
})

test('a role goes to its player alone, and the host finds them all again for the results', () => {
  const dealt = [
    { id: 'a', name: 'A', characterImageName: 'character-dj', isImposter: true, hint: 'sour' },
    { id: 'b', name: 'B', characterImageName: '', isImposter: false, secretWord: 'Lemon' },
    { id: 'c', name: 'C', characterImageName: '', isImposter: false, secretWord: 'Lemon' },
  ]
  const update = roundStartUpdate({
    round: 4,
    assignedPlayers: dealt,
    settings: settings(),
    startingPlayerUid: 'b',
    expiresAt: 1,
    changedAt: 1,
  })
  const secrets = Object.entries(update).filter(([, value]) =>
    /Lemon|sour/.test(JSON.stringify(value)),
  )
  expect(secrets).toEqual([
    ['private/a/rounds/4', { isImposter: true, hint: 'sour' }],
    ['private/b/rounds/4', { isImposter: false, secretWord: 'Lemon' }],
    ['private/c/rounds/4', { isImposter: false, secretWord: 'Lemon' }],
  ])

  const privateNode = Object.fromEntries(
    [...'abc'].map((uid) => [uid, { rounds: { 4: update[`private/${uid}/rounds/4`] } }]),
  )
  const found = dealtPlayers(privateNode, players('abcd'), 4)
  expect(roundResultsNode({ ...found, votes: { b: 'a', c: 'a' }, imposterCount: 1 })).toEqual({
    outcome: 'playersWin',
    imposterUids: { a: true },
    votedOutUids: { a: true },
    secretWord: 'Lemon',
  })
})
