import type { BrowserContextOptions, Page } from 'playwright-core'
import { type Game, startGame, TABLET } from './support/game'
import { dealRound, goOn, knownPhone, lookAtRoles, voteAndPlayAgain } from './support/localGame'

const NAMES = ['Mia', 'Jonas', 'Priya']

let game: Game
beforeAll(async () => {
  game = await startGame()
})
afterAll(() => game.stop())

/** Longer than the vote has to be held. */
const HOLD_MS = 800

const undoButton = (page: Page) =>
  page.getByRole('radio').first().locator('xpath=preceding::*[@role="button"][1]')

async function expectLines(page: Page, count: number) {
  await page.waitForFunction((wanted) => {
    const paths = [...document.querySelectorAll('path[stroke-linecap="round"]')]
    // No icon is written in whole numbers with a line after its first point.
    return paths.filter((p) => /^M\d+ \d+L/.test(p.getAttribute('d') ?? '')).length === wanted
  }, count)
}

async function drawLine(page: Page, fromHeight: number) {
  const { width = 0, height = 0 } = page.viewportSize() ?? {}
  await page.mouse.move(width * 0.3, height * fromHeight)
  await page.mouse.down()
  await page.mouse.move(width * 0.7, height * (fromHeight + 0.1), { steps: 20 })
  await page.mouse.up()
}

test.each<[string, BrowserContextOptions]>([
  ['on a phone', {}],
  ['on a tablet', { viewport: TABLET }],
  ['in Arabic, with less motion', { locale: 'ar', reducedMotion: 'reduce' }],
])('a group draws on one paper, votes and plays again %s', async (_where, options) => {
  const page = await knownPhone(game, options)
  await dealRound(page, 'drawing', NAMES)
  await page.waitForURL('**/drawing-tutorial')
  await goOn(page).click()
  await lookAtRoles(page, NAMES)
  await page.waitForURL('**/drawing')

  for (const height of [0.2, 0.35, 0.5]) await drawLine(page, height)
  await expectLines(page, 3)
  await undoButton(page).click()
  await expectLines(page, 2)

  // A tap is not enough.
  await goOn(page).click()
  await goOn(page).click({ delay: HOLD_MS })
  await voteAndPlayAgain(page)
})

/** At the shared paper, in a group that knows the mode. */
async function openPaper(options: BrowserContextOptions = {}) {
  const page = await knownPhone(game, options)
  await page.evaluate(() => localStorage.setItem('hasShownDrawingTutorial', 'true'))
  await page.clock.install()
  await dealRound(page, 'drawing', NAMES)
  await lookAtRoles(page, NAMES)
  await page.waitForURL('**/drawing')
  return page
}

test('a finger that still holds the vote when the ballot comes chooses nobody there', async () => {
  const page = await knownPhone(game)
  // So many that a suspect lies where the button was.
  const names = [...NAMES, 'Amir', 'Chloe', 'Sven', 'Yuki']
  await dealRound(page, 'drawing', names)
  await page.waitForURL('**/drawing-tutorial')
  await goOn(page).click()
  await lookAtRoles(page, names)
  await page.waitForURL('**/drawing')
  const vote = await goOn(page).boundingBox()
  if (!vote) throw new Error('Nobody can vote.')
  const finger = { x: vote.x + vote.width / 2, y: vote.y + vote.height / 2 }
  const phone = await page.context().newCDPSession(page)
  await phone.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints: [finger] })
  await page.waitForURL('**/voting')
  await phone.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] })
  await page.getByLabel('Mia', { exact: true }).click()
  // With a second one this would fail.
  await page.getByRole('button', { pressed: true }).waitFor()
})

test('a vote that is held while the time runs out opens one ballot', async () => {
  const page = await openPaper()
  await goOn(page).hover()
  await page.mouse.down()
  await page.clock.fastForward('10:00')
  await page.waitForURL('**/voting')
  await page.mouse.up()
  await page.clock.runFor(1000)
  await page.goBack()
  await page.waitForURL('**/drawing')
})

test('nobody draws while the game is paused, and the paper waits for those who come back', async () => {
  const page = await openPaper()
  await drawLine(page, 0.2)

  await page.getByRole('button', { name: 'Pause' }).click()
  const resume = page.getByRole('button', { name: 'Tap to resume' })
  await resume.waitFor()
  await undoButton(page).click({ force: true })
  await goOn(page).click({ delay: HOLD_MS })
  await page.waitForURL('**/voting')
  await page.goBack()
  // A slow phone is still busy with going on when the next line begins.
  const phone = await page.context().newCDPSession(page)
  await phone.send('Emulation.setCPUThrottlingRate', { rate: 6 })
  await resume.click()
  await drawLine(page, 0.35)
  await expectLines(page, 2)
})

test('a finger can hold the vote in browsers that open a menu over what is held', async () => {
  const page = await openPaper()
  const box = await goOn(page).boundingBox()
  if (!box) throw new Error('There is no vote to hold.')
  const touchPoints = [{ x: box.x + box.width / 2, y: box.y + box.height / 2 }]
  const fingers = await page.context().newCDPSession(page)

  await fingers.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints })
  await page.clock.runFor(500)
  const isMenuOpen = await goOn(page).evaluate((button) =>
    button.dispatchEvent(new MouseEvent('contextmenu', { bubbles: true, cancelable: true })),
  )
  expect(isMenuOpen).toBe(false)
  await page.clock.runFor(HOLD_MS - 500)
  await fingers.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] })
  await page.waitForURL('**/voting')
})

test('the paper says who begins, also to those who want less motion', async () => {
  const page = await openPaper({ reducedMotion: 'reduce' })
  await page.clock.runFor(1000)
  const opacity = await page
    .getByText(/starts/)
    .first()
    .locator('..')
    .evaluate((card) => getComputedStyle(card).opacity)
  expect(opacity).toBe('1')
})
