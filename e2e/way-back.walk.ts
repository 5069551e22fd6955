import type { Page } from 'playwright-core'
import { type Game, look, startGame } from './support/game'
import {
  countedGames,
  dealRound,
  goOn,
  knownPhone,
  lookAtRoles,
  playToTheVote,
  voteAndPlayAgain,
} from './support/localGame'
import { gather } from './support/onlineRoom'

const NAMES = ['Mia', 'Jonas', 'Priya']

let game: Game
beforeAll(async () => {
  game = await startGame()
})
afterAll(() => game.stop())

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

test('a discussion that comes back before it was quite gone still takes taps', async () => {
  const page = await knownPhone(game)
  const browser = await page.context().newCDPSession(page)
  await dealRound(page, 'classic', NAMES)
  await lookAtRoles(page, NAMES)
  await page.waitForURL('**/game-timer')
  await browser.send('Animation.enable')
  await browser.send('Animation.setPlaybackRate', { playbackRate: 0.1 })
  await goOn(page).click()
  // Only then does Chromium forget that parts of the screen take taps again.
  await browser.send('HeapProfiler.collectGarbage')
  await page.goBack()
  await page.waitForURL('**/game-timer')
  await goOn(page).click()
  await page.waitForURL('**/voting')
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

test('when the time is up, the buttons that have gone from sight take no key', async () => {
  const page = await knownPhone(game)
  await page.clock.install()
  await dealRound(page, 'classic', NAMES)
  await lookAtRoles(page, NAMES)
  await page.waitForURL('**/game-timer')
  await page.getByRole('button', { name: 'Vote' }).focus()
  await page.clock.pauseAt(Date.now() + 3_600_000)
  await page.getByRole('timer').getByText('00:00').waitFor()
  await page.keyboard.press('Enter')
  await page.waitForTimeout(500)
  expect(page.url()).toContain('/game-timer')
  await page.clock.resume()
  await page.waitForURL('**/voting')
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

test("the browser's forward button leads to no curtain that the game has gone back from", async () => {
  const page = await knownPhone(game)
  await dealRound(page, 'classic', NAMES)
  await lookAtRoles(page, NAMES)
  await page.waitForURL('**/game-timer')
  await page.evaluate(() => {
    history.forward()
    history.forward()
  })
  await page.waitForTimeout(1000)
  expect(page.url()).toContain('/game-timer')
})

test('after a reload in mid-round, going back closes the settings, then the game', async () => {
  const page = await knownPhone(game)
  await dealRound(page, 'classic', NAMES)
  await page.waitForURL('**/role-reveal/0')
  for (const _time of ['first', 'second']) {
    await page.reload()
    await page.waitForURL('**/setup')
  }
  await page.getByRole('button', { name: 'Settings' }).click()
  await page.getByRole('dialog').waitFor()
  await page.goBack()
  await page.getByRole('dialog').waitFor({ state: 'detached' })
  expect(page.url()).toContain('/setup')
  await page.goBack()
  await page.waitForURL('about:blank')
})

test("the browser's forward button leads back into the site, but not into a room that was left", async () => {
  const { phones } = await gather(game, ['Mia', 'Jonas'])
  const page = phones[1] as Page
  await page.getByRole('button', { name: 'Leave' }).click()
  await page.getByRole('dialog').getByRole('button', { name: 'Leave' }).click()
  await page.waitForURL('**/setup*')
  await page.goBack()
  await page.waitForURL('about:blank')
  await page.goForward()
  await page.getByRole('button', { name: 'Create Room' }).waitFor()
  await look(page)
  expect(page.url()).toContain('/setup')
})
