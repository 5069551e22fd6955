import { clampImposterCount, getMaxImposters, getRecommendedImposterCount } from './limits'
import { createPlayers, getUniquePlayerName } from './players'
import { seededRandom } from './testing/seededRandom'
import { shuffle, toErrorMessage } from './utilities'

test.each([
  ['  Ann\n', [], 'Ann'],
  ['ann', ['Ann'], 'ann 2'],
  ['Ann', ['ANN', 'ann 2'], 'Ann 3'],
  ['Sixteen letters!', ['sixteen letters!'], 'Sixteen letters! 2'],
])('%j beside %j is called %j', (name, others, expected) => {
  const players = others.map((other) => ({ name: other }))
  expect(getUniquePlayerName(name, players)).toBe(expected)
})

test('a roster skips blank names and keeps the others apart', () => {
  const players = createPlayers(['Ann', ' ', 'ann', '', 'Ann'])
  expect(players.map(({ name }) => name)).toEqual(['Ann', 'ann 2', 'Ann 3'])
  expect(new Set(players.map(({ id }) => id)).size).toBe(3)
  expect(createPlayers(['', '  '])).toEqual([])
})

test('imposters by the number of players', () => {
  const counts = Array.from({ length: 21 }, (_, players) => players)
  expect(counts.map(getMaxImposters)).toEqual([
    1, 1, 1, 1, 1, 2, 2, 3, 3, 4, 4, 5, 5, 6, 6, 6, 6, 6, 6, 6, 6,
  ])
  expect(counts.map(getRecommendedImposterCount)).toEqual([
    1, 1, 1, 1, 1, 1, 2, 2, 2, 2, 3, 3, 3, 3, 4, 4, 4, 4, 5, 5, 5,
  ])
})

test.each([
  [0, 8, 1],
  [5, 6, 2],
  [4, 2, 1],
  [2, 7, 2],
])('%i imposters among %i players become %i', (wanted, players, allowed) => {
  expect(clampImposterCount(wanted, players)).toBe(allowed)
})

test('a shuffle gives every order its turn and leaves the list alone', () => {
  const list = Object.freeze(['a', 'b', 'c'])
  const random = seededRandom(1)
  const orders = new Map<string, number>()
  for (let i = 0; i < 6000; i++) {
    const order = shuffle(list, random).join('')
    orders.set(order, (orders.get(order) ?? 0) + 1)
  }
  expect(orders.size).toBe(6)
  for (const count of orders.values()) expect(Math.abs(count - 1000)).toBeLessThan(120)
})

test.each([
  [new Error('offline'), 'offline'],
  ['plain text', 'plain text'],
  [undefined, 'undefined'],
])('the message of %p', (failure, message) => {
  expect(toErrorMessage(failure)).toBe(message)
})
