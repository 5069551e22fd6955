import type { Page } from 'playwright-core'
import { GAME_MODES, type GameMode } from '../../core/modes.ts'
import { goOn, typeNames } from '../../e2e/support/localGame.ts'
import { answerOf, namesOf } from './players.ts'
import type { Visit } from './visit.ts'

/** What a phone knows whose owner has seen the introduction and the rules. */
export const KNOWN = { hasCompletedOnboarding: 'true', hasShownTutorial: 'true' }
/** Entrances, and pictures that explain something step by step. */
const ENTERED_AFTER_MS = 1200
const EXPLAINED_AFTER_MS = 2500
/** The letters of the discussion fade in one after another. */
const TALKING_AFTER_MS = 6000
const HOLD_MS = 900

export const press = (page: Page, name: string) =>
  page.getByRole('button', { name, exact: true }).last().click()

/** The introduction, the settings and the names. */
export async function walkStart({ camera, texts, language, phone }: Visit) {
  const page = await phone()
  for (const [step, button] of ['welcome', 'concept', 'gameplay'].entries()) {
    await page.waitForURL(`**/onboarding/${step + 1}`)
    await camera.take(page, `start-introduction-${step + 1}`, ENTERED_AFTER_MS)
    await press(page, texts.say(`onboarding.${button}_button`))
  }
  await page.waitForURL('**/setup*')
  await camera.take(page, 'start-players', ENTERED_AFTER_MS)

  await press(page, texts.say('settings.title'))
  await page.getByRole('dialog').waitFor()
  await camera.take(page, 'start-settings')
  const languages = page.getByRole('button', { name: texts.say('settings.language') })
  await languages.click()
  await camera.take(page, 'start-languages')
  await page.goBack()
  await languages.waitFor()
  await page.goBack()
  await page.getByRole('dialog').waitFor({ state: 'detached' })

  await typeNames(page, namesOf(language))
  await camera.take(page, 'start-names')
  await goOn(page).click()
  await page.waitForURL('**/categories*')
  for (const step of ['roles', 'clues', 'voting']) {
    await camera.take(page, `start-tutorial-${step}`, EXPLAINED_AFTER_MS)
    await press(page, texts.say(step === 'voting' ? 'common.got_it' : 'common.next'))
  }
  await page.context().close()
}

/** The modes, and all categories. */
export async function walkMenu({ camera, language, phone }: Visit) {
  const page = await phone(KNOWN)
  await page.waitForURL('**/setup*')
  await typeNames(page, namesOf(language))
  await goOn(page).click()
  await page.waitForURL('**/categories*')
  for (const [place, mode] of GAME_MODES.entries()) {
    await page.locator('[aria-pressed]').nth(place).click()
    await camera.take(page, `menu-${mode}`, ENTERED_AFTER_MS)
  }
  const { width, height } = page.viewportSize() ?? { width: 0, height: 0 }
  await page.mouse.move(width / 2, height * 0.7)
  const seenBelow = () =>
    page
      .locator('[aria-pressed]')
      .last()
      .evaluate((tile) => tile.getBoundingClientRect().bottom)
  for (let turn = 1, last = Infinity; (await seenBelow()) < last; turn++) {
    last = await seenBelow()
    await page.mouse.wheel(0, height * 0.45)
    await camera.take(page, `menu-categories-${turn}`)
  }
  await page.context().close()
}

/** A whole game on one phone, from its settings to the results. */
export async function walkLocalRound({ camera, texts, language, phone }: Visit, mode: GameMode) {
  const { say } = texts
  const names = namesOf(language)
  const page = await phone(
    mode === 'questions' ? { ...KNOWN, hasShownRateUsPrompt: 'false' } : KNOWN,
  )
  const take = (name: string, settledAfterMs?: number) =>
    camera.take(page, `${mode}-${name}`, settledAfterMs)

  await page.waitForURL('**/setup*')
  await typeNames(page, names)
  await goOn(page).click()
  await page.waitForURL('**/categories*')
  await page.locator('[aria-pressed]').nth(GAME_MODES.indexOf(mode)).click()
  await page
    .getByRole('button', { name: say('categories.party_time.name') })
    .last()
    .click()
  await goOn(page).click()
  await page.waitForURL('**/game-config')
  await take('settings', ENTERED_AFTER_MS)
  await page
    .getByRole('button', { name: say('modals.how_to_play.title') })
    .first()
    .click()
  await take('rules', EXPLAINED_AFTER_MS)
  await press(page, say('common.close'))
  await page.waitForTimeout(500)
  if (mode === 'classic') {
    await page.getByRole('button', { name: say('mystery_twist.claim_title') }).click()
    await take('gift', EXPLAINED_AFTER_MS)
    await press(page, say('common.skip'))
    await take('gift-unlocked', EXPLAINED_AFTER_MS)
    await press(page, say('mystery_twist.congrats_button'))
    await take('settings-with-gift', ENTERED_AFTER_MS)
    // Whether somebody is the imposter must not depend on luck.
    await page.getByRole('switch').first().click()
  }
  await goOn(page).click()
  if (mode === 'drawing') {
    await page.waitForURL('**/drawing-tutorial')
    await take('tutorial', ENTERED_AFTER_MS)
    await goOn(page).click()
  }

  const buttons = page.getByRole('button')
  for (const i of names.keys()) {
    await page.waitForURL(`**/role-reveal/${i}`)
    await buttons.and(page.locator(':not([aria-label])')).waitFor()
    await take(`curtain-${i + 1}`, ENTERED_AFTER_MS)
    await lift(page, () => take(`role-${i + 1}`))
    await take(`role-${i + 1}-seen`)
    if (mode === 'questions') {
      await page.getByRole('textbox').fill(answerOf(language))
      await page.keyboard.press('Enter')
    } else {
      // The first leads back, the second lifts the curtain again.
      await buttons.and(page.locator('[aria-label]')).nth(2).click()
    }
  }

  await take('talk', ENTERED_AFTER_MS)
  await take('talk-later', TALKING_AFTER_MS)
  await press(page, say('common.pause'))
  await take('paused')
  if (mode === 'drawing') {
    await page.getByText(say('drawing.tap_resume')).click()
    await drawLine(page)
    await take('drawn')
    await page
      .getByRole('button', { name: say('modals.exit_game.leave'), exact: true })
      .first()
      .click()
    await take('leave')
    await press(page, say('modals.exit_game.cancel'))
    await page.waitForTimeout(500)
    await goOn(page).click({ delay: HOLD_MS })
  } else {
    await press(page, say('common.vote'))
  }
  await page.waitForURL('**/voting')
  await take('vote', ENTERED_AFTER_MS)
  await page.getByRole('button', { pressed: false }).last().click()
  await take('voted')
  await goOn(page).click()
  await take('truth')
  await page.waitForURL('**/results')
  await take('results', EXPLAINED_AFTER_MS)
  await goOn(page).click()
  await take('after', EXPLAINED_AFTER_MS)
  await page.context().close()
}

/** Holds the curtain up for as long as somebody looks, then lifts it whole. */
export async function lift(page: Page, look: () => Promise<void>) {
  const { width, height } = page.viewportSize() ?? { width: 0, height: 0 }
  await page.mouse.move(width / 2, height * 0.8)
  await page.mouse.down()
  await page.mouse.move(width / 2, height * 0.02, { steps: 12 })
  await look()
  await page.mouse.up()
}

export async function drawLine(page: Page) {
  const { width, height } = page.viewportSize() ?? { width: 0, height: 0 }
  // The paper stands in the middle, and may be narrow.
  await page.mouse.move(width / 2 - 70, height * 0.35)
  await page.mouse.down()
  await page.mouse.move(width / 2 + 70, height * 0.45, { steps: 12 })
  await page.mouse.up()
}
