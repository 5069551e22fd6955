import * as role from './roleMotion'
import * as vote from './voteMotion'

// What the pictures tell, whatever their timing.

const LOOP = Array.from({ length: 1001 }, (_, i) => i / 1000)

test('the cards are lifted one after the other, and lie again before the loop begins anew', () => {
  const cards = [role.LEFT_CARD, role.RIGHT_CARD]
  const lifted = (p: number) =>
    cards.filter((card) => role.faceAt(p, card).transform.some(({ translateY }) => translateY < 0))
  const seen = LOOP.map(lifted)
  expect(seen.filter((up) => up.length > 1)).toEqual([])
  expect([...new Set(seen.flat())]).toEqual(cards)
  expect([seen.at(0), seen.at(-1)]).toEqual([[], []])
})

test('the imposter is unmasked once the vote is cast, and only then is the game won', () => {
  const firstSeen = (opacityAt: (p: number) => number) => LOOP.find((p) => opacityAt(p) > 0)
  const voted = LOOP.find((p) => vote.selectionAt(p).opacity === 1) ?? 1
  const unmasked = firstSeen((p) => vote.roleBadgeAt(p).opacity) ?? 1
  const won = firstSeen((p) => vote.winTextAt(p).opacity) ?? 1
  expect([0, voted, unmasked, won, 1]).toEqual([0, voted, unmasked, won, 1].sort((a, b) => a - b))
  expect([vote.roleBadgeAt(1).opacity, vote.winTextAt(1).opacity]).toEqual([1, 1])

  const stars = vote.STARS.map((star) => firstSeen((p) => vote.starAt(p, star).opacity) ?? 1)
  expect(Math.min(...stars)).toBeGreaterThan(unmasked)
  expect(Math.max(...stars)).toBeLessThan(1)
})
