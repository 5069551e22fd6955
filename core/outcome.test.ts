import { secondsRemaining, secondsUntil } from './countdown'
import type { MysteryTwistType } from './modes'
import { computeGameOutcome } from './outcome'

const game = (imposters: string, votes: string, mysteryTwistType?: MysteryTwistType) => ({
  players: [...'abcde'].map((id) => ({
    id,
    name: id,
    characterImageName: '',
    isImposter: imposters.includes(id),
  })),
  playersVotedFor: [...votes],
  mysteryTwistType,
})

test.each([
  ['the only imposter among others', game('a', 'cab'), 'playersWin', 'imposter_identified_one'],
  ['both imposters', game('ab', 'ba'), 'playersWin', 'imposter_identified_many'],
  ['one of two imposters', game('ab', 'a'), 'impostersWin', 'imposter_escaped_many'],
  ['nobody', game('a', ''), 'impostersWin', 'imposter_escaped_one'],
  ['nobody, without imposters', game('', ''), 'playersWin', 'imposter_identified_many'],
  [
    'everybody in a twist',
    game('abcde', 'abcde', 'allImposters'),
    'impostersWin',
    'mystery_twist_all_imposters',
  ],
  ['nobody in a twist', game('', '', 'noImposters'), 'impostersWin', 'mystery_twist_no_imposters'],
])('voting for %s', (_, finished, gameResult, subtitle) => {
  const outcome = computeGameOutcome(finished)
  expect(outcome).toMatchObject({ gameResult, subtitleKey: `results.${subtitle}` })
  const isTwist = finished.mysteryTwistType !== undefined
  const [titleKey, background] = isTwist
    ? ['results.mystery_twist_title', 'mysteryTwist']
    : gameResult === 'playersWin'
      ? ['results.players_win', 'resultsGreen']
      : ['results.imposter_win_title', 'resultsRed']
  expect(outcome).toMatchObject({ titleKey, background })
})

test.each([
  [1, 1],
  [1000, 1],
  [1001, 2],
  [0, 0],
  [-5000, 0],
])('%i ms before the end %i seconds are left', (leftMs, seconds) => {
  expect(secondsUntil(10_000 + leftMs, 10_000)).toBe(seconds)
})

test('a paused countdown stands still, also when it was paused at time zero', () => {
  expect(secondsRemaining(10_000, 5_500, 999_999)).toBe(5)
  expect(secondsRemaining(10_000, 0, 999_999)).toBe(10)
  expect(secondsRemaining(10_000, undefined, 9_500)).toBe(1)
})
