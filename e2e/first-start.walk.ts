/*
 * Walks a browser through what somebody meets who opens the game for the first time: the welcome
 * pages, the rules, the request for a rating and the settings. The tests share one running game,
 * started before the first and stopped after the last, but each takes a page of its own from it.
 * On a fresh phone `welcome` has to come first, since the setup screen lies behind it. `learn`
 * expects the rules dialog to open by itself and leaves it closed, so it can follow any step that
 * brings the player to the categories.
 */
import type { BrowserContextOptions, Locator, Page } from 'playwright-core'
import { type Game, liftFinger, look, startGame, TABLET } from './support/game'
import {
  dealRound,
  goOn,
  knownPhone,
  lookAtRoles,
  readWelcome,
  typeNames,
  voteAndPlayAgain,
} from './support/localGame'

const NAMES = ['Mia', 'Jonas', 'Priya']
/** Whatever opens by itself has opened by then. */
const NUDGED_AFTER_MS = 1000

let game: Game
beforeAll(async () => {
  game = await startGame()
})
afterAll(() => game.stop())

/**
 * The name has to match as a whole, and the click fails if two buttons carry it.
 */
const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).click()

async function welcome(page: Page) {
  await page.waitForURL('**/onboarding/1')
  await page.getByRole('button', { name: "I'm In!" }).dblclick()
  await page.waitForURL('**/onboarding/2')
  // Two taps have opened one page: the first lies right below.
  await page.goBack()
  await readWelcome(page)
}

async function learn(page: Page) {
  await page.getByRole('dialog').getByText('Swipe up to peek.').waitFor()
  await look(page)
  // Two quick taps turn one page.
  await page.getByRole('button', { name: 'Next' }).dblclick()
  const second = page.getByRole('heading', { name: 'Drop a Clue' })
  // A trial click runs the checks of a real one without pressing. It waits until the heading has
  // stopped moving, so that `swipeAway` measures it at its final place.
  await second.click({ trial: true })
  await swipeAway(page, second)
  await liftFinger(page)
  await press(page, 'Got It!')
  await page.getByRole('dialog').waitFor({ state: 'detached' })
}

/** Drags what is there to the window's left edge. */
async function swipeAway(page: Page, shown: Locator) {
  // The drag starts at the top right corner: a heading at x 40 that is 300 wide gives 340, and
  // eight moves of 42.5 lead to 0. A heading that isn't visible has no box, and the drag then
  // stays at 0, 0 and moves nothing.
  const { x, y, width } = (await shown.boundingBox()) ?? { x: 0, y: 0, width: 0 }
  await page.mouse.move(x + width, y)
  await page.mouse.down()
  await page.mouse.move(0, y, { steps: 8 })
  await page.mouse.up()
}

/**
 * Needs `page.clock.install()` beforehand. The page's timers of the next second then fire at once,
 * and the count is read without waiting, so a dialog that such a timer opens is caught.
 */
const expectNoSheet = async (page: Page) => {
  await page.clock.runFor(NUDGED_AFTER_MS)
  expect(await page.getByRole('dialog').count()).toBe(0)
}

test.each<[string, BrowserContextOptions]>([
  ['on a phone', {}],
  ['on a tablet', { viewport: TABLET }],
])('a newcomer is welcomed, taught and asked for a rating once %s', async (_where, options) => {
  const page = await game.phone('/', options)
  await welcome(page)
  await typeNames(page, NAMES)
  await goOn(page).click()
  await page.waitForURL('**/categories*')
  await learn(page)

  // After loading again the page stands at the setup and no longer at the categories, so the round
  // is dealt from the start.
  await page.reload()
  await page.waitForURL('**/setup*')
  await dealRound(page, 'questions', NAMES)
  await lookAtRoles(page, NAMES, ['Socks', 'Snacks', 'A book'])
  await page.waitForURL('**/questions-discussion')
  await goOn(page).click()
  await voteAndPlayAgain(page)
  await page.getByRole('heading', { name: 'Rate Plovix!' }).waitFor()
  await look(page)
  await press(page, 'Close')
  await page.getByRole('dialog').waitFor({ state: 'detached' })

  // The same way to the categories a second time, now with the rules and the rating both seen:
  // neither may open again. The clock is replaced before the click, so that timers set on arrival
  // already belong to it.
  await page.goBack()
  await page.getByText('Categories').waitFor({ state: 'detached' })
  await page.clock.install()
  await goOn(page).click()
  await page.waitForURL('**/categories*')
  await expectNoSheet(page)
})

test('a tap that was meant for the menu leaves the rules open that have just come over it', async () => {
  const page = await knownPhone(game)
  await typeNames(page, NAMES)
  await page.evaluate(() => {
    // A known phone doesn't get the rules any more, and without this key they open again. The page
    // must not be loaded anew after this, or the observer below is gone.
    localStorage.removeItem('hasShownTutorial')
    new MutationObserver((_changes, observer) => {
      if (!document.querySelector('[role=dialog]')) return
      // Stops watching before the events go out, so they are sent once, however much the page
      // changes in answer.
      observer.disconnect()
      for (const event of ['pointerdown', 'click']) {
        const finger = new MouseEvent(event, { bubbles: true, detail: 1 })
        document.elementFromPoint(100, 200)?.dispatchEvent(finger)
      }
    }).observe(document.body, { childList: true, subtree: true })
  })
  await goOn(page).click()
  await page.waitForURL('**/categories*')
  await learn(page)
})

test("on the first page of a tab the browser's back button closes the settings, then the game", async () => {
  const page = await knownPhone(game)
  await page.waitForURL('**/setup*')
  // The second time shows that closing by the back button leaves nothing behind in the history.
  // With a leftover entry the last step back would stay in the game and not reach the blank page
  // the tab began with.
  for (const _time of ['first', 'second']) {
    await press(page, 'Settings')
    await page.getByRole('dialog').waitFor()
    await page.goBack()
    await page.getByRole('dialog').waitFor({ state: 'detached' })
    await liftFinger(page)
  }
  await page.goBack()
  await page.waitForURL('about:blank')
})

/** What was copied last. */
async function pasted(page: Page) {
  await page.evaluate(() => {
    const field = document.body.appendChild(document.createElement('textarea'))
    field.id = 'pasted'
    field.focus()
  })
  await page.keyboard.press('ControlOrMeta+V')
  return page.locator('#pasted').inputValue()
}

test('every row of the settings does what it says', async () => {
  const page = await game.phone()
  await welcome(page)
  await press(page, 'Settings')

  for (const [row, heading] of [
    ['Contact Us', 'Whom to ask'],
    ['Privacy Policy', 'Privacy Policy'],
    ['Terms of Use', 'Terms of Use'],
  ] as const) {
    // The wait begins before the press, as the new tab could otherwise open unnoticed.
    const opened = page.waitForEvent('popup')
    await press(page, row)
    const beside = await opened
    await beside.getByRole('heading', { name: heading }).waitFor()
    await beside.close()
  }

  const userId = page.getByRole('button', { name: 'User ID' })
  // The row's text is its label and the id in one, so "User IDabc" leaves "abc". It is kept for
  // the comparison with the clipboard at the end.
  const id = (await userId.textContent())?.replace('User ID', '')
  await userId.click()
  await page.getByText('Copied!').waitFor()
  await page.getByText('Copied!').waitFor({ state: 'detached' })

  const vibration = page.getByRole('switch', { name: 'Vibration' })
  await vibration.click()
  expect(await vibration.getAttribute('aria-checked')).toBe('false')
  await page.getByText('Vibration', { exact: true }).click()
  expect(await vibration.getAttribute('aria-checked')).toBe('true')

  // Looked up anew at each use, so it means whichever language is checked at that moment.
  const chosen = page.getByRole('radio', { checked: true })
  await page.getByRole('button', { name: 'Language' }).click()
  for (const [language, layout] of [
    ['العربية', 'rtl'],
    ['Deutsch', 'ltr'],
  ] as const) {
    await page.getByRole('radio', { name: language }).click()
    await page.locator(`html[dir=${layout}]`).waitFor()
    expect(await chosen.textContent()).toBe(language)
  }

  // The browser's back button leaves the languages, then the settings, and not the game.
  await page.goBack()
  await page.getByRole('button', { name: /Deutsch/ }).waitFor()
  await page.goBack()
  await page.getByRole('dialog').waitFor({ state: 'detached' })
  expect(page.url()).toContain('/setup')
  expect(await pasted(page)).toBe(id)
  // The introduction is over for good.
  await page.goBack()
  await page.waitForURL('about:blank')
})
