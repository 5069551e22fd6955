import { secondsRemaining } from '@/core/countdown'
import type { GamePlayer } from '@/core/players'
import { orderAnswers } from './answers'
import { type GameClock, pauseClock, resumeClock, startClock } from './gameClock'

const START = 1_000_000
const after = (seconds: number) => START + seconds * 1000

type Step = readonly [action: typeof pauseClock | typeof resumeClock, atSecond: number]

test.each<[string, readonly Step[], number]>([
  ['runs by the clock on the wall', [], 60],
  ['stands still while it is paused', [[pauseClock, 30]], 90],
  [
    'goes on where it stood',
    [
      [pauseClock, 30],
      [resumeClock, 40],
    ],
    70,
  ],
  [
    'loses nothing when it is paused twice',
    [
      [pauseClock, 30],
      [pauseClock, 50],
      [resumeClock, 55],
    ],
    85,
  ],
  [
    'gains nothing when it is resumed twice',
    [
      [pauseClock, 30],
      [resumeClock, 40],
      [resumeClock, 50],
    ],
    70,
  ],
])('a countdown of 120 s %s', (_what, steps, leftAfterAMinute) => {
  const clock = steps.reduce<GameClock>(
    (before, [action, second]) => action(before, after(second)),
    startClock(120, START),
  )
  expect(secondsRemaining(clock.endsAtMs, clock.pausedAtMs, after(60))).toBe(leftAfterAMinute)
})

test('answers stand in the dealt order; a player without one stands among them', () => {
  const player = (id: string): GamePlayer => ({
    id,
    name: id,
    characterImageName: '',
    isImposter: false,
  })
  const [ann, bob, cat] = [player('ann'), player('bob'), player('cat')]
  expect(
    orderAnswers([ann, bob, cat], { ann: 'Socks', cat: 'Tea' }, ['cat', 'gone', 'bob', 'ann']),
  ).toEqual([
    { player: cat, answer: 'Tea' },
    { player: bob, answer: '' },
    { player: ann, answer: 'Socks' },
  ])
})
