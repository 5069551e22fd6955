import type { BrowserContextOptions } from 'playwright-core'
import { type Game, startGame, TABLET } from './support/game'
import { goOn, knownPhone, typeNames } from './support/localGame'

let game: Game
beforeAll(async () => {
  game = await startGame()
})
afterAll(() => game.stop())

test.each<[string, BrowserContextOptions]>([
  ['on a phone', {}],
  ['on a tablet', { viewport: TABLET }],
  ['in Arabic', { locale: 'ar' }],
])('three names, a category and Play lead to the first role %s', async (_where, options) => {
  const page = await knownPhone(game, options)

  await typeNames(page, ['Mia', ' mia ', 'Priya'])
  await goOn(page).focus()
  const names = page.getByRole('textbox')
  expect(
    await names.evaluateAll((fields: HTMLInputElement[]) => fields.map((f) => f.value)),
  ).toEqual(['Mia', 'mia 2', 'Priya'])
  await goOn(page).click()

  await page.waitForURL('**/categories*')
  await page.locator('[aria-pressed="false"]').last().click()
  await goOn(page).click()

  await page.waitForURL('**/game-config')
  await goOn(page).dblclick()
  await page.waitForURL('**/role-reveal/0')
  // Two taps have dealt one round: its settings lie right below.
  await page.goBack()
  await page.waitForURL('**/game-config')
})

test('twenty names are typed with the return key alone, each in view', async () => {
  const page = await knownPhone(game)
  const typed = Array.from({ length: 20 }, (_, i) => `Player ${i + 1}`)
  await typeNames(page, typed)
  await page.keyboard.press('Enter')
  expect(await page.getByRole('textbox').count()).toBe(20)
  await page.getByRole('button', { name: 'Add Player' }).waitFor({ state: 'detached' })

  const last = await page.getByRole('textbox').last().boundingBox()
  const bar = await goOn(page).boundingBox()
  expect((last?.y ?? Infinity) + (last?.height ?? 0)).toBeLessThan(bar?.y ?? 0)
})

test('a pasted name is cut to what a card can show', async () => {
  const page = await knownPhone(game, { permissions: ['clipboard-read', 'clipboard-write'] })
  await page.evaluate((name) => navigator.clipboard.writeText(name), 'Maximiliana '.repeat(4))
  await page.getByRole('textbox').first().focus()
  await page.keyboard.press('ControlOrMeta+V')
  expect(await page.getByRole('textbox').first().inputValue()).toBe('Maximiliana Maxi')
})

test('when no word can be had, the group is told and can try again', async () => {
  const page = await knownPhone(game)
  await typeNames(page, ['Mia', 'Jonas', 'Priya'])
  await goOn(page).click()
  await page.getByRole('button', { name: 'Food' }).click()
  // The game itself is there; the other bundles of this name are the words and questions.
  const packs = '**/index-*.js'
  await page.route(packs, (route) => route.abort())
  await goOn(page).click()
  await page.waitForURL('**/game-config')
  await goOn(page).click()
  await page.getByText("The action couldn't be completed").waitFor()
  await page.getByRole('button').last().click()

  await page.unroute(packs)
  await goOn(page).click()
  await page.waitForURL('**/role-reveal/0')
})
