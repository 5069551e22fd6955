import type { Page } from 'playwright-core'
import { type Game, startGame } from './support/game'
import { dealRound, knownPhone } from './support/localGame'
import { everybodyAt, gather, startRound } from './support/onlineRoom'

const NAMES = ['Mia', 'Jonas', 'Priya']
const LONG_GAME_MS = 120_000

let game: Game
beforeAll(async () => {
  game = await startGame()
})
afterAll(() => game.stop())

/** Everything that a screen reader finds on the page. */
const pageAsRead = (page: Page) => page.locator('body').ariaSnapshot()

/** Writes down what a screen reader says without being asked. */
async function listen(page: Page) {
  await page.evaluate(() => {
    const heard: string[] = []
    Object.assign(window, { heard })
    const news = document.getElementById('news') ?? document.body
    new MutationObserver((changes) => {
      for (const { addedNodes } of changes) {
        for (const { textContent } of addedNodes) heard.push(textContent?.replace('\n', ' ') ?? '')
      }
    }).observe(news, { childList: true })
  })
  return () => page.evaluate(() => (window as unknown as { heard: string[] }).heard)
}

const focused = (page: Page) => page.locator(':focus')
const press = (page: Page, name: string) => page.getByRole('button', { name }).press('Enter')

/** A new screen is read from its heading, and names the browser's tab. */
async function isLedTo(page: Page, heading: string) {
  await page.getByRole('heading', { name: heading }).and(focused(page)).waitFor()
  expect(await page.title()).toContain(heading)
}

test(
  'a round with keys alone: each secret for its owner only, each screen and each change heard once',
  async () => {
    const page = await knownPhone(game)
    const heard = await listen(page)
    await dealRound(page, 'drawing', NAMES)
    await isLedTo(page, 'One Turn, One Line')
    await press(page, 'Start')

    const secrets: string[] = []
    const isSecretRead = async () => {
      const tree = await pageAsRead(page)
      return secrets.some((secret) => tree.includes(secret))
    }
    for (const name of NAMES) {
      await isLedTo(page, name)
      expect(await isSecretRead()).toBe(false)
      await press(page, 'Swipe up')
      const secret = page.locator('button:focus:not([aria-label])')
      secrets.push((await secret.innerText()).split('\n')[0] ?? '')
      // It stays for as long as he likes.
      await page.waitForTimeout(4000)
      expect(await isSecretRead()).toBe(true)

      await page.keyboard.press('Enter')
      expect(await isSecretRead()).toBe(false)
      await page.keyboard.press('Enter')
      await secret.waitFor()
      await page.keyboard.press('Tab')
      await page.keyboard.press('Enter')
    }
    expect(secrets.filter((secret) => secret === 'IMPOSTER')).toHaveLength(1)

    await isLedTo(page, 'Drawing Mode')
    await press(page, 'Vote')
    await isLedTo(page, "Who's the Imposter?")
    await press(page, 'Jonas')
    expect(await focused(page).getAttribute('aria-label')).toBe('Jonas')
    await press(page, 'Submit Vote')
    await page.waitForURL('**/results')
    await page
      .getByRole('heading', { name: /Players Win!|Oops!/ })
      .and(focused(page))
      .waitFor()
    expect(await heard()).toEqual([
      expect.stringMatching(/^(Mia|Jonas|Priya) starts\. Draw your one-line clue/),
      "Submit your vote when you're ready!",
    ])
  },
  LONG_GAME_MS,
)

test(
  'in a room everybody hears once who is ready and whose turn it is',
  async () => {
    const room = await gather(game, NAMES)
    const ears = await Promise.all(room.phones.map(listen))
    await startRound(room, 'drawing')
    await everybodyAt(room, '/online/role-reveal')
    for (const phone of room.phones) {
      await press(phone, 'Swipe up')
      await press(phone, "I'm Ready")
    }
    await everybodyAt(room, '/online/drawing')
    await Promise.all(room.phones.map((phone) => isLedTo(phone, 'Drawing Mode')))
    await press(room.host, 'How to Play')
    await room.host.getByRole('dialog', { name: 'How to Play' }).and(focused(room.host)).waitFor()
    await room.host.keyboard.press('Escape')
    await room.host.getByRole('button', { name: 'How to Play' }).and(focused(room.host)).waitFor()

    for (const hears of ears) {
      const news = await hears()
      expect(new Set(news).size).toBe(news.length)
      expect(news).toContain('3 of 3 players ready')
      expect(news.filter((text) => /^Your turn$|'s turn$/.test(text))).toHaveLength(1)
    }
  },
  LONG_GAME_MS,
)
