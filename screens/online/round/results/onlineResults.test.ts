import { players, round, uidSet } from '@/room-engine/testing/sampleRoom'
import { onlineResults } from './onlineResults'

const outcome = (
  imposters: string,
  votedOut: string,
  changes: Parameters<typeof players>[1] = {},
) => {
  const results = {
    // What the host thought of it doesn't count.
    outcome: 'impostersWin',
    imposterUids: uidSet(imposters),
    votedOutUids: uidSet(votedOut),
    secretWord: 'Kite',
  } as const
  return onlineResults({
    players: players('abcd', changes),
    round: round('abcd', { results }),
    phase: null,
  })
}

test.each([
  ['b', 'b', 'playersWin', 'results.imposter_identified_one'],
  ['bc', 'cb', 'playersWin', 'results.imposter_identified_many'],
  ['bc', 'b', 'impostersWin', 'results.imposter_escaped_many'],
  ['b', 'c', 'impostersWin', 'results.imposter_escaped_one'],
  ['b', '', 'impostersWin', 'results.no_one_voted_out_one'],
  ['bc', '', 'impostersWin', 'results.no_one_voted_out_many'],
])('imposters "%s", voted out "%s": %s, %s', (imposters, votedOut, gameResult, subtitleKey) => {
  expect(outcome(imposters, votedOut)).toMatchObject({ gameResult, subtitleKey })
})

test('an imposter who has left stays on the card, but not among the players', () => {
  const results = outcome('b', 'b', { b: { left: true } })
  expect(results.imposterPlayers.map(({ id }) => id)).toEqual(['b'])
  expect(results.players.map(({ id }) => id)).toEqual(['a', 'c', 'd'])
})
