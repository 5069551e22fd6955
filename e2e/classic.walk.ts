import type { BrowserContextOptions } from 'playwright-core'
import { eventually, type Game, LAPTOP, startGame, TABLET } from './support/game'
import {
  countedGames,
  dealRound,
  goOn,
  knownPhone,
  playToTheVote,
  voteAndPlayAgain,
} from './support/localGame'

const NAMES = ['Mia', 'Jonas', 'Priya']

let game: Game
beforeAll(async () => {
  game = await startGame()
})
afterAll(() => game.stop())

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
  await eventually(async () => {
    const chosen = await page.getByLabel('Player 5', { exact: true }).boundingBox()
    const button = await submit.boundingBox()
    // Nothing of the last choice lies under the button that it has called up.
    expect((chosen?.y ?? NaN) + (chosen?.height ?? NaN)).toBeLessThan(button?.y ?? NaN)
  })
  expect(await page.getByLabel('Player 6', { exact: true }).isDisabled()).toBe(true)
  await submit.click()
  await page.waitForURL('**/results')
  await page.getByRole('heading', { name: /Players Win!|Oops!/ }).waitFor()
})

test('in a low window the secret word stands clear of the button, beneath two imposters too', async () => {
  const viewport = { width: 375, height: 553 }
  const page = await knownPhone(game, { viewport, reducedMotion: 'reduce' })
  const names = [...NAMES, 'Theo', 'Ada', 'Zoe', 'Emil']
  await dealRound(page, 'classic', names)
  // Caught imposters leave the least room: the winner above them is the tallest picture.
  for (const name of await playToTheVote(page, names)) {
    await page.getByLabel(name, { exact: true }).click()
  }
  await page.getByRole('button', { name: 'Submit Vote' }).click()
  await page.getByRole('heading', { name: 'Players Win!' }).waitFor()
  await eventually(async () => {
    const ticket = await page.getByText('Secret Word').last().locator('../..').boundingBox()
    const button = await page.getByRole('button', { name: 'Play Again' }).boundingBox()
    expect((ticket?.y ?? NaN) + (ticket?.height ?? NaN)).toBeLessThan(button?.y ?? NaN)
  })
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
