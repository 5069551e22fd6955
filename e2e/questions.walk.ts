import type { BrowserContextOptions } from 'playwright-core'
import { type Game, startGame, TABLET } from './support/game'
import { dealRound, goOn, knownPhone, lookAtRoles, voteAndPlayAgain } from './support/localGame'

const NAMES = ['Mia', 'Jonas', 'Priya']
// No question has any of them in its own text.
const ANSWERS = ['Socks for Aunt Frieda', 'My third phone charger', 'A good book and some snacks']

let game: Game
beforeAll(async () => {
  game = await startGame()
})
afterAll(() => game.stop())

test.each<[string, BrowserContextOptions]>([
  ['on a phone', {}],
  ['on a tablet', { viewport: TABLET }],
  ['in Arabic, with less motion', { locale: 'ar', reducedMotion: 'reduce' }],
])('a group compares its answers, votes and plays again %s', async (_where, options) => {
  const page = await knownPhone(game, options)
  await dealRound(page, 'questions', NAMES)
  await lookAtRoles(page, NAMES, ANSWERS)
  await page.waitForURL('**/questions-discussion')
  for (const answer of ANSWERS) await page.getByText(answer).waitFor()
  await goOn(page).click()
  await voteAndPlayAgain(page)
})

test('the time goes on while the phone is locked, and leads to the vote once', async () => {
  const page = await knownPhone(game)
  await page.clock.install()
  await dealRound(page, 'questions', NAMES)
  await lookAtRoles(page, NAMES, ANSWERS)
  await page.waitForURL('**/questions-discussion')

  await page.clock.fastForward('01:00')
  await page.getByText(/^00:5\d$/).waitFor()
  await page.clock.fastForward('05:00')
  await page.waitForURL('**/voting')

  // Back to the answers: nobody is pushed on, and the vote is still there.
  await page.goBack()
  await page.waitForURL('**/questions-discussion')
  await page.clock.runFor(1000)
  expect(page.url()).toContain('/questions-discussion')
  await page.getByText('00:00').waitFor()
  await goOn(page).click()
  await voteAndPlayAgain(page)
})
