/*
 * Plays a whole round, once on a single phone and once online with three, while the script
 * `OLDER_BROWSER` is handed to the game's start for both. Nothing is compared: a round passes by
 * reaching its last screen.
 */
import type { Page } from 'playwright-core'
import { type Game, startGame } from './support/game'
import {
  dealRound,
  goOn,
  lookAtRoles as passRound,
  readWelcome,
  voteAndPlayAgain,
} from './support/localGame'
import { OLDER_BROWSER } from './support/olderBrowser'
import { everybodyAt, gather, lookAtRoles, startRound, voteFor } from './support/onlineRoom'

const NAMES = ['Mia', 'Jonas', 'Priya']

let game: Game
beforeAll(async () => {
  game = await startGame({ beforeGame: OLDER_BROWSER })
})
afterAll(() => game.stop())

const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).click()

test('from the first screen to the results of a round', async () => {
  const page = await game.phone()
  await readWelcome(page)
  // Marks the rules as seen. The reload makes the game start with that, so no dialog lies over the
  // round.
  await page.evaluate(() => localStorage.setItem('hasShownTutorial', 'true'))
  await page.reload()
  await dealRound(page, 'classic', NAMES)
  await passRound(page, NAMES)
  await page.waitForURL('**/game-timer')
  await goOn(page).click()
  await voteAndPlayAgain(page)
})

test('with others online', async () => {
  const room = await gather(game, NAMES)
  await startRound(room, 'classic')
  await lookAtRoles(room)
  await everybodyAt(room, '/online/timer')
  await press(room.host, 'Vote')
  await everybodyAt(room, '/online/voting')
  // The first phone is Mia's and votes for Jonas, the other two vote for Mia: two votes to one.
  await Promise.all(room.phones.map((phone, i) => voteFor(phone, i === 0 ? 'Jonas' : 'Mia')))
  await everybodyAt(room, '/online/results')
})
