import type { RoomPhase } from '@/core/onlineRoom'
import { players, round, uidSet } from '@/room-engine/testing/sampleRoom'
import { voteProgress, votingTotalSeconds } from './ballot'

test('only those whom the round waits for are counted', () => {
  const everybody = players('abcde', { b: { connected: false }, c: { left: true } })
  // "e" sits the round out.
  expect(voteProgress(everybody, round('abcd', { votedUids: uidSet('ab') }))).toEqual({
    voted: 1,
    total: 2,
  })
})

const voting: RoomPhase = { name: 'voting', round: 0, roundKey: '0', changedAt: 0 }

test.each([
  ['the usual time without a deadline', {}, 30],
  ['the usual time without a known start', { endsAt: 50_000 }, 30],
  ['from start to deadline', { changedAt: 1000, endsAt: 46_400 }, 45],
  ['never none', { changedAt: 1000, endsAt: 1100 }, 1],
])('the whole length of the voting: %s', (_case, times, seconds) => {
  expect(votingTotalSeconds({ ...voting, ...times }, 'classic')).toBe(seconds)
})
