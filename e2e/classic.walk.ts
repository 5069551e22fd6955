import type { BrowserContextOptions, Page } from 'playwright-core'
import { type Game, LAPTOP, startGame, TABLET } from './support/game'
import { dealRound, goOn, knownPhone, lookAtRoles, voteAndPlayAgain } from './support/localGame'

const NAMES = ['Mia', 'Jonas', 'Priya']

let game: Game
beforeAll(async () => {
  game = await startGame()
})
afterAll(() => game.stop())

const countedGames = (page: Page) => page.evaluate(() => localStorage.getItem('gameCount'))

/** From a dealt round to the ballot, without much talk. */
async function playToTheVote(page: Page, names: readonly string[]) {
  await lookAtRoles(page, names)
  await page.waitForURL('**/game-timer')
  await goOn(page).click()
  await page.waitForURL('**/voting')
}

test.each<[string, BrowserContextOptions]>([
  ['on a phone', {}],
  ['on a tablet', { viewport: TABLET }],
  ['on a laptop', { viewport: LAPTOP }],
  ['in Arabic, with less motion', { locale: 'ar', reducedMotion: 'reduce' }],
])('a group looks at its roles, talks, votes and plays again %s', async (_where, options) => {
  const page = await knownPhone(game, options)
  await dealRound(page, 'classic', NAMES)
  await playToTheVote(page, NAMES)
  await voteAndPlayAgain(page)
  expect(await countedGames(page)).toBe('1')
})

test('twenty players name exactly as many suspects as there are imposters', async () => {
  const page = await knownPhone(game)
  const names = Array.from({ length: 20 }, (_, i) => `Player ${i + 1}`)
  await dealRound(page, 'classic', names)
  await playToTheVote(page, names)

  const submit = page.getByRole('button', { name: 'Submit Vote' })
  for (const name of names.slice(0, 5)) {
    expect(await submit.count()).toBe(0)
    await page.getByLabel(name, { exact: true }).click()
  }
  await submit.waitFor()
  expect(await page.getByLabel('Player 6', { exact: true }).isDisabled()).toBe(true)
  await submit.click()
  await page.waitForURL('**/results')
  await page.getByRole('heading', { name: /Players Win!|Oops!/ }).waitFor()
})

test('the second game with the twist makes everyone or no one the imposter', async () => {
  const page = await knownPhone(game)
  await page.evaluate(() => {
    localStorage.setItem('mysteryTwistUnlocked', 'true')
    localStorage.setItem('mysteryTwistGamesPlayed', '1')
  })
  await page.reload()
  await dealRound(page, 'classic', NAMES)
  await page.waitForURL('**/role-reveal/0')
  await page.goBack()
  await page.waitForURL('**/game-config')
  await page.getByRole('switch').first().click()
  await goOn(page).click()
  await playToTheVote(page, NAMES)
  await page.getByLabel('Mia', { exact: true }).click()
  await goOn(page).click()
  await page.waitForURL('**/results')
  await page.getByRole('heading', { name: 'DUDUZAZ AVURU' }).waitFor()
  await page.getByText(/^(Everyone|No one)$/).waitFor()
})

test('two quick taps on the way out ask once, and going back closes the question', async () => {
  const page = await knownPhone(game)
  await dealRound(page, 'classic', NAMES)
  await lookAtRoles(page, NAMES)
  await page.waitForURL('**/game-timer')
  const leave = page.getByRole('button', { name: 'Leave' })
  const question = page.getByRole('dialog', { name: 'Leave Game?' })
  await leave.dblclick()
  await question.getByRole('button', { name: 'Cancel' }).click()
  await question.waitFor({ state: 'detached' })
  await leave.click()
  await question.waitFor()
  await page.goBack()
  await question.waitFor({ state: 'detached' })
  expect(page.url()).toContain('/game-timer')
})

test('going back from the results starts the next game, and the round counts once', async () => {
  const page = await knownPhone(game)
  await dealRound(page, 'classic', NAMES)
  await playToTheVote(page, NAMES)
  await page.getByLabel('Mia', { exact: true }).click()
  await goOn(page).click()
  await page.waitForURL('**/results')
  await page.goBack()
  await page.waitForURL('**/categories*')
  expect(await countedGames(page)).toBe('1')
})

test('a phone that is slow to leave the curtains still opens the discussion, and the next game', async () => {
  const page = await knownPhone(game)
  await page.clock.install()
  await page.addInitScript(() => {
    const go = history.go.bind(history)
    History.prototype.go = (steps) => void setTimeout(go, 400, steps)
  })
  await page.reload()
  await dealRound(page, 'classic', NAMES)
  await lookAtRoles(page, NAMES)
  await page.waitForURL('**/game-timer')
  await page.clock.runFor(1000)
  expect(page.url()).toContain('/game-timer')
  await goOn(page).click()
  await voteAndPlayAgain(page)
  await page.clock.runFor(1000)
  expect(page.url()).toContain('/categories')
})

test.each(['/role-reveal/0', '/game-timer', '/voting', '/reveal-intro', '/results'])(
  'without a round, %s leads to the players and counts nothing',
  async (route) => {
    const page = await knownPhone(game)
    await page.waitForURL('**/setup')
    await page.evaluate((path) => {
      history.pushState(null, '', path)
      dispatchEvent(new PopStateEvent('popstate'))
    }, route)
    await page.waitForURL('**/setup')
    await page.getByRole('textbox').first().waitFor()
    expect(await countedGames(page)).toBeNull()
  },
)

test('a question that is open when the time is up is gone before the ballot comes', async () => {
  const page = await knownPhone(game)
  await page.clock.install()
  await dealRound(page, 'classic', NAMES)
  await lookAtRoles(page, NAMES)
  await page.waitForURL('**/game-timer')
  await page.getByRole('button', { name: 'Leave' }).click()
  await page.getByRole('dialog').waitFor()
  await page.clock.fastForward('10:00')
  await page.waitForURL('**/voting')
  expect(await page.getByRole('dialog').count()).toBe(0)
})

test("the browser's forward button leads to a ballot that no countdown covers with another", async () => {
  const page = await knownPhone(game)
  await page.clock.install()
  await dealRound(page, 'classic', NAMES)
  await playToTheVote(page, NAMES)
  await page.goBack()
  await page.waitForURL('**/game-timer')
  await page.getByRole('button', { name: 'Resume' }).click()
  await page.goForward()
  await page.waitForURL('**/voting')
  await page.getByRole('button', { name: 'Jonas' }).click()
  await page.clock.fastForward('10:00')
  await page.waitForTimeout(1000)
  await page.getByRole('button', { name: 'Jonas', pressed: true }).waitFor()
})
