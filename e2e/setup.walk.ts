import type { BrowserContextOptions, Locator, Page } from 'playwright-core'
import { eventually, type Game, LAPTOP, liftFinger, startGame, TABLET } from './support/game'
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
  const page = await knownPhone(game)
  await page.evaluate((name) => {
    const copy = (event: ClipboardEvent) => {
      event.clipboardData?.setData('text/plain', name)
      event.preventDefault()
    }
    document.addEventListener('copy', copy, { once: true })
    document.execCommand('copy')
  }, 'Maximiliana '.repeat(4))
  await page.getByRole('textbox').first().focus()
  await page.keyboard.press('ControlOrMeta+V')
  expect(await page.getByRole('textbox').first().inputValue()).toBe('Maximiliana Maxi')
})

test('when no word can be had, the group is told and can try again', async () => {
  const page = await knownPhone(game)
  await typeNames(page, ['Mia', 'Jonas', 'Priya'])
  await goOn(page).click()
  await page.waitForURL('**/categories*')
  await page.getByRole('button', { name: 'Food' }).click()
  // The English texts came with the game: the bundles of this name are the words and questions.
  const packs = '**/en-*.js'
  await page.route(packs, (route) => route.abort())
  await goOn(page).click()
  await page.waitForURL('**/game-config')
  await goOn(page).click()
  await page.getByText("The action couldn't be completed").first().waitFor()
  await page.getByRole('button').last().click()

  await page.unroute(packs)
  await goOn(page).click()
  await page.waitForURL('**/role-reveal/0')
})

test('the other tab and back at once: the names are still there', async () => {
  const page = await knownPhone(game)
  const name = page.getByRole('textbox').first()
  await name.waitFor()
  const left = async () => (await name.boundingBox())?.x
  const tabs = page.getByRole('tab')
  await tabs.last().dispatchEvent('click')
  await eventually(async () => expect(await left()).toBeLessThan(0))
  await tabs.first().dispatchEvent('click')
  await eventually(async () => expect(await left()).toBeGreaterThan(0))
  // It has to rest for that.
  await name.click()
  expect(await tabs.first().getAttribute('aria-selected')).toBe('true')
})

test('a gift is opened with the keyboard, which never gets to the page that is still hidden', async () => {
  const page = await knownPhone(game)
  await typeNames(page, ['Mia', 'Jonas', 'Priya'])
  await goOn(page).click()
  await page.waitForURL('**/categories*')
  await page.getByRole('button', { name: 'Food' }).click()
  await goOn(page).click()
  await page.getByRole('button', { name: 'Claim Your Gift' }).press('Enter')

  const skip = page.getByRole('button', { name: 'Skip' })
  await skip.waitFor()
  await page.goBack()
  const reached = new Set<string | null>()
  for (let press = 0; press < 4; press++) {
    await page.keyboard.press('Tab')
    reached.add(await page.locator(':focus').textContent())
  }
  expect([...reached].sort()).toEqual(['Review Us', 'Skip'])

  await skip.press('Enter')
  await page.getByRole('button', { name: "Let's Go!" }).press('Enter')
  await page.getByRole('switch', { name: 'Duduzaz Avuru', checked: true }).waitFor()
})

test('a window that is wider than high shows screens and sheets as a phone would', async () => {
  const page = await knownPhone(game, { viewport: LAPTOP })
  await page.getByRole('textbox').first().waitFor()
  const widths = (controls: Locator) =>
    controls.evaluateAll((all) => all.map((one) => one.getBoundingClientRect().width))
  const name = await widths(page.getByRole('textbox'))
  await page.getByRole('button', { name: 'Settings' }).click()
  await page.getByRole('dialog').getByText('Language').waitFor()
  const rows = await widths(page.getByRole('dialog').getByRole('button'))
  expect(Math.max(...name, ...rows)).toBeLessThan(LAPTOP.height / 2)
})

test('one can go back while a word still loads, and all faces are fetched once it is dealt', async () => {
  const page = await knownPhone(game)
  await typeNames(page, ['Mia', 'Jonas', 'Priya'])
  await goOn(page).click()
  await page.waitForURL('**/categories*')
  await page.locator('[aria-pressed="false"]').last().click()

  let bringWords = () => {}
  const words = new Promise<void>((resolve) => {
    bringWords = resolve
  })
  await page.route('**/*.js', async (route) => {
    await words
    await route.continue()
  })
  await goOn(page).click()
  await page.waitForURL('**/game-config')
  await goOn(page).click()
  await page.getByRole('button', { name: 'Categories' }).click()
  await page.waitForURL('**/categories*')

  const faces = new Set<string>()
  page.on('requestfinished', (request) => {
    const [face] = /character-\w+\.\w+\.png/.exec(request.url()) ?? []
    if (face) faces.add(face)
  })
  bringWords()
  await goOn(page).click()
  await page.waitForURL('**/game-config')
  await goOn(page).click()
  await page.waitForURL('**/role-reveal/0')
  while (faces.size < 3) await page.waitForEvent('requestfinished')
})

test.each<[string, BrowserContextOptions, boolean]>([
  ['slides in', {}, true],
  ['is there at once for those who want less motion', { reducedMotion: 'reduce' }, false],
])('the next screen %s', async (_how, options, isMoving) => {
  const page = await knownPhone(game, options)
  await typeNames(page, ['Mia', 'Jonas', 'Priya'])
  await page.evaluate(() => {
    const animate = Element.prototype.animate
    Element.prototype.animate = function (...how) {
      document.body.dataset.moves = JSON.stringify(how)
      return animate.apply(this, how)
    }
  })
  await goOn(page).click()
  await page.waitForURL('**/categories*')
  await page.locator('[aria-pressed]').first().waitFor()
  const moves = await page.evaluate(() => document.body.dataset.moves ?? '')
  expect(moves.includes('translateX')).toBe(isMoving)
})

test('the second of two quick taps chooses nothing on the screen that slides in', async () => {
  const page = await knownPhone(game)
  await typeNames(page, ['Mia', 'Jonas', 'Priya'])
  await goOn(page).hover()
  const button = await goOn(page).boundingBox()
  if (!button) throw new Error('There is no way on.')
  const x = button.x + button.width / 2
  const y = button.y + button.height / 2
  const secondTapAt = Date.now() / 1000 + 0.15
  await page.mouse.click(x, y)
  const food = page.getByRole('button', { name: 'Food' })
  await food.waitFor()
  // A slow phone hears the second tap only now.
  const phone = await page.context().newCDPSession(page)
  const tap = { x, y, button: 'left', clickCount: 1, timestamp: secondTapAt } as const
  await phone.send('Input.dispatchMouseEvent', { type: 'mousePressed', ...tap })
  await phone.send('Input.dispatchMouseEvent', { type: 'mouseReleased', ...tap })
  await page.waitForURL('**/categories*')
  await food.click()
  await food.and(page.locator('[aria-pressed="true"]')).waitFor()
  // The other one is the mode.
  expect(await page.locator('[aria-pressed="true"]').count()).toBe(2)
})

test('quick taps along the last row in sight choose that row, while Continue comes below them', async () => {
  const page = await knownPhone(game)
  await typeNames(page, ['Mia', 'Jonas', 'Priya'])
  await goOn(page).click()
  await page.waitForURL('**/categories*')
  const row = ['School & College', 'Football', 'Nature'].map((name) =>
    page.getByRole('button', { name, exact: true }),
  )
  const places = await Promise.all(row.map((tile) => tile.boundingBox()))
  const fingers = places.map((at) => ({ x: (at?.x ?? 0) + 60, y: (at?.y ?? 0) + 40 }))
  await tapQuickly(page, fingers)
  await goOn(page).click()
  await page.waitForURL('**/game-config')
  await page.goBack()
  for (const tile of row) expect(await tile.getAttribute('aria-pressed')).toBe('true')
})

test('a quick tap on Continue as it goes chooses nothing beneath it', async () => {
  const page = await knownPhone(game)
  await typeNames(page, ['Mia', 'Jonas', 'Priya'])
  await goOn(page).click()
  await page.waitForURL('**/categories*')
  const food = page.getByRole('button', { name: 'Food' })
  await food.click()
  await goOn(page).hover()
  const [tile, button] = [await food.boundingBox(), await goOn(page).boundingBox()]
  if (!tile || !button) throw new Error('There is nothing to tap.')
  const fingers = [tile, button].map((at) => ({ x: at.x + at.width / 2, y: at.y + at.height / 2 }))
  await liftFinger(page)
  await tapQuickly(page, fingers)
  await page.waitForTimeout(500)
  // The mode.
  expect(await page.locator('[aria-pressed="true"]').count()).toBe(1)
})

test('the second of two quick taps on the gear leaves the settings open', async () => {
  const page = await knownPhone(game)
  const gear = await page.getByRole('button', { name: 'Settings' }).boundingBox()
  if (!gear) throw new Error('There is no gear.')
  const finger = { x: gear.x + gear.width / 2, y: gear.y + gear.height / 2 }
  await tapQuickly(page, [finger, finger])
  const settings = page.getByRole('dialog', { name: 'Settings' })
  await settings.waitFor()
  await page.waitForTimeout(500)
  expect(await settings.count()).toBe(1)
})

/** By the page's own clock, which also tells what has just come when to take touches. */
const tapQuickly = (page: Page, fingers: readonly { x: number; y: number }[]) =>
  page.evaluate((fingers) => {
    const tap = ({ x, y }: { x: number; y: number }) => {
      const finger = { bubbles: true, cancelable: true, clientX: x, clientY: y, detail: 1 }
      for (const event of ['pointerdown', 'click']) {
        document.elementFromPoint(x, y)?.dispatchEvent(new MouseEvent(event, finger))
      }
    }
    return Promise.all(
      fingers.map(
        (finger, i) => new Promise((done) => setTimeout(() => done(tap(finger)), 350 * i)),
      ),
    )
  }, fingers)

test('the second of two quick taps on the way back leaves the menu open', async () => {
  const page = await knownPhone(game)
  await typeNames(page, ['Mia', 'Jonas', 'Priya'])
  await goOn(page).click()
  await page.waitForURL('**/categories*')
  await page.getByRole('button', { name: 'Food' }).click()
  await goOn(page).click()
  await page.waitForURL('**/game-config')
  const arrow = await page.getByRole('button', { name: 'Categories' }).boundingBox()
  if (!arrow) throw new Error('There is no way back.')
  const touchPoints = [{ x: arrow.x + arrow.width / 2, y: arrow.y + arrow.height / 2 }]
  const phone = await page.context().newCDPSession(page)
  const firstTapAt = Date.now() / 1000
  // Sent together: a pause of the test's own grows with the computer's load.
  await Promise.all(
    [firstTapAt, firstTapAt + 0.15].flatMap((timestamp) => [
      phone.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints, timestamp }),
      phone.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [], timestamp }),
    ]),
  )
  await page.waitForURL('**/categories*')
  await page.waitForTimeout(500)
  expect(page.url()).toContain('/categories')
})
