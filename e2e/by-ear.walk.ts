import type { Page } from 'playwright-core'
import { type Game, startGame } from './support/game'
import { dealRound, knownPhone } from './support/localGame'

const NAMES = ['Mia', 'Jonas', 'Priya']

let game: Game
beforeAll(async () => {
  game = await startGame()
})
afterAll(() => game.stop())

/** Everything that a screen reader finds on the page. */
const heard = (page: Page) => page.locator('body').ariaSnapshot()

test('with keys alone every player learns his secret, and only while he holds the curtain up', async () => {
  const page = await knownPhone(game)
  await dealRound(page, 'classic', NAMES)
  const secrets: string[] = []
  for (const i of NAMES.keys()) {
    await page.waitForURL(`**/role-reveal/${i}`)
    const curtain = page.getByRole('button', { name: 'Swipe up' })
    const isSecretHeard = async () => {
      const tree = await heard(page)
      return secrets.some((secret) => tree.includes(secret))
    }
    await curtain.waitFor()
    expect(await isSecretHeard()).toBe(false)

    await curtain.press('Enter')
    const secret = page.locator('[role=button]:focus:not([aria-label])')
    const text = (await secret.innerText()).trim()
    secrets.push(text)
    // It stays for as long as he likes.
    await page.waitForTimeout(4000)
    expect(await heard(page)).toContain(text.split('\n')[0])

    await page.keyboard.press('Enter')
    expect(await isSecretHeard()).toBe(false)
    await page.keyboard.press('Enter')
    expect(await secret.innerText()).toContain(text)
    await page.keyboard.press('Tab')
    await page.keyboard.press('Enter')
  }
  await page.waitForURL('**/game-timer')
  expect(secrets.filter((secret) => secret.startsWith('IMPOSTER'))).toHaveLength(1)
})
