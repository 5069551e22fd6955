import type { BrowserContextOptions, Page } from 'playwright-core'
import { GAME_MODES, type GameMode } from '@/core/modes'
import type { Game } from './game'

/** A phone whose owner has seen the introduction and the rules already. */
export function knownPhone(game: Game, options: BrowserContextOptions = {}): Promise<Page> {
  const localStorage = ['hasCompletedOnboarding', 'hasShownTutorial'].map((name) => ({
    name,
    value: 'true',
  }))
  return game.phone('/', {
    storageState: { cookies: [], origins: [{ origin: game.url, localStorage }] },
    ...options,
  })
}

/** Through the three pages that welcome a newcomer. Their buttons lie at the same place. */
export async function readWelcome(page: Page) {
  for (const [i, answer] of ["I'm In!", 'Got It', "Let's Play!"].entries()) {
    await page.waitForURL(`**/onboarding/${i + 1}`)
    await page.getByRole('button', { name: answer, exact: true }).click()
  }
  await page.waitForURL('**/setup*')
}

export async function typeNames(page: Page, names: readonly string[]) {
  await page.getByRole('textbox').first().focus()
  for (const [i, name] of names.entries()) {
    await page.keyboard.type(name)
    if (i < names.length - 1) await page.keyboard.press('Enter')
  }
}

/** The main button stands last on every screen. */
export const goOn = (page: Page) => page.getByRole('button').last()

export const unchosen = (page: Page) => page.locator('[aria-pressed="false"]')

/** From the names to a dealt round. */
export async function dealRound(page: Page, mode: GameMode, names: readonly string[]) {
  await typeNames(page, names)
  await goOn(page).click()
  await page.waitForURL('**/categories*')
  await page.locator('[aria-pressed]').nth(GAME_MODES.indexOf(mode)).click()
  await unchosen(page).last().click()
  await goOn(page).click()
  await page.waitForURL('**/game-config')
  await goOn(page).click()
}

/**
 * Everybody lifts the curtain, answers if asked to, and passes the phone on. In English this answers who the
 * imposters are.
 */
export async function lookAtRoles(page: Page, names: readonly string[], answers?: string[]) {
  const { width, height } = page.viewportSize() ?? { width: 0, height: 0 }
  const buttons = page.getByRole('button')
  const swipeHint = buttons.and(page.locator(':not([aria-label])'))
  // The first leads back, the second lifts the curtain again.
  const passOn = buttons.and(page.locator('[aria-label]')).nth(2)
  const imposters: string[] = []
  for (const [i, name] of names.entries()) {
    await page.waitForURL(`**/role-reveal/${i}`)
    await swipeHint.waitFor()
    await page.mouse.move(width / 2, height * 0.8)
    await page.mouse.down()
    await page.mouse.move(width / 2, height * 0.3, { steps: 8 })
    await page.mouse.up()
    if (await page.getByText('IMPOSTER', { exact: true }).filter({ visible: true }).count()) {
      imposters.push(name)
    }
    if (answers) {
      await page.getByRole('textbox').fill(answers[i] ?? '')
      await page.keyboard.press('Enter')
    } else {
      await passOn.click()
    }
  }
  return imposters
}

/** How many rounds the phone has counted. */
export const countedGames = (page: Page) => page.evaluate(() => localStorage.getItem('gameCount'))

/** From a dealt round to the ballot, without much talk. */
export async function playToTheVote(page: Page, names: readonly string[]) {
  const imposters = await lookAtRoles(page, names)
  await page.waitForURL('**/game-timer')
  await goOn(page).click()
  await page.waitForURL('**/voting')
  return imposters
}

/** From the ballot, with one suspect, to the menu of the next game. */
export async function voteAndPlayAgain(page: Page) {
  await page.waitForURL('**/voting')
  await unchosen(page).last().click()
  await goOn(page).click()
  await page.waitForURL('**/results')
  await goOn(page).click()
  await page.waitForURL('**/categories*')
}
