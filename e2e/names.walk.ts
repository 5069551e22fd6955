/*
 * Plays a drawing round screen by screen and checks on each that the Tab key reaches only controls
 * a screen reader can name. `tabStops` walks the focus round the page and asks the browser for
 * role and name of each stop, and `expectControls` judges the list. It first waits for the
 * screen's address and its main button, as a walk begun too early would list the screen before.
 */
import type { Page } from 'playwright-core'
import { type Game, startGame } from './support/game'
import { goOn, knownPhone, lookAtRoles, typeNames, unchosen } from './support/localGame'

const NAMES = ['Mia', 'Jonas', 'Priya']
/**
 * `button "Vote"` passes. `button ""` has no name and `link "Help"` has a role that isn't listed,
 * so both fail.
 */
const CONTROL_WITH_NAME = /^(button|radio|switch|tab|textbox) "[^"]+"$/
/** Longer than the vote has to be held. */
const HOLD_MS = 800

let game: Game
beforeAll(async () => {
  game = await startGame()
})
afterAll(() => game.stop())

/** What the Tab key reaches on its way round the page, as a screen reader says it. */
async function tabStops(page: Page): Promise<string[]> {
  const reader = await page.context().newCDPSession(page)
  // Kept by the element's id in the browser and not by its words, so two controls that sound alike
  // don't end the walk early.
  const stops = new Map<number | undefined, string>()
  for (;;) {
    await page.keyboard.press('Tab')
    const { result } = await reader.send('Runtime.evaluate', {
      expression: 'document.activeElement',
    })
    const { nodes } = await reader.send('Accessibility.getPartialAXTree', {
      objectId: result.objectId,
      fetchRelatives: false,
    })
    const [control] = nodes
    // The walk may begin anywhere. It is complete when a stop comes up for the second time.
    if (stops.has(control?.backendDOMNodeId)) break
    const said = `${control?.role?.value} "${control?.name?.value ?? ''}"`
    // The page's body is remembered like a control, so that it can close the circle too, but with
    // an empty text that is dropped below.
    stops.set(control?.backendDOMNodeId, result.className === 'HTMLBodyElement' ? '' : said)
  }
  await reader.detach()
  // Between the last control and the first the focus leaves the page.
  return [...stops.values()].filter((stop) => stop !== '')
}

/** Every control has a role and a name, and the one that leads on is among them. */
async function expectControls(page: Page, route: string, leadsOn: string) {
  await page.waitForURL(`**${route}*`)
  await page.getByRole('button', { name: leadsOn }).waitFor()
  const stops = await tabStops(page)
  expect(stops).toContain(`button "${leadsOn}"`)
  // The route stands in both lists only to show up in the message: a nameless button at the vote
  // reads as "/voting" and `button ""` against "/voting" alone.
  expect([route, ...stops.filter((stop) => !CONTROL_WITH_NAME.test(stop))]).toEqual([route])
}

test('on the way through a game, the keyboard reaches nothing without a name', async () => {
  const page = await knownPhone(game)
  const chooseLast = () => unchosen(page).last().click()

  await typeNames(page, NAMES)
  await expectControls(page, '/setup', 'Continue')
  await goOn(page).click()

  await page.waitForURL('**/categories*')
  await page.getByRole('button', { name: 'Drawing' }).click()
  await chooseLast()
  await expectControls(page, '/categories', 'Continue')
  await goOn(page).click()

  await expectControls(page, '/game-config', 'Continue')
  await goOn(page).click()
  await expectControls(page, '/drawing-tutorial', 'Start')
  await goOn(page).click()

  await expectControls(page, '/role-reveal/0', 'Swipe up to reveal the secret word')
  // Until the role has been looked at, the keyboard must not find a way past it.
  expect(await tabStops(page)).not.toContain('button "Continue"')
  await lookAtRoles(page, NAMES)

  await expectControls(page, '/drawing', 'Vote')
  // The delay lies between pressing and letting go, since a short click isn't enough for this
  // button.
  await goOn(page).click({ delay: HOLD_MS })
  await page.waitForURL('**/voting')
  await chooseLast()
  await expectControls(page, '/voting', 'Submit Vote')
  await goOn(page).click()
  await expectControls(page, '/results', 'Play Again')
})

test('the space bar changes tabs and switches', async () => {
  const page = await knownPhone(game)
  await page.getByRole('tab', { name: 'Multi-Device' }).press('Space')
  await page.getByRole('tab', { name: 'Multi-Device', selected: true }).waitFor()
  await page.getByRole('button', { name: 'Settings' }).click()
  await page.getByRole('switch', { name: 'Vibration' }).press('Space')
  await page.getByRole('switch', { name: 'Vibration', checked: false }).waitFor()
})
