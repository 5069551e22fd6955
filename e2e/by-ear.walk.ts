import type { Page } from 'playwright-core'
import { findBarriers } from '@/tools/lib/axe'
import { eventually, type Game, startGame } from './support/game'
import { dealRound, knownPhone } from './support/localGame'
import { gather } from './support/onlineRoom'

const NAMES = ['Mia', 'Jonas', 'Priya']
const MOST_TABS = 40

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

/** Goes on by Tab from where the last press has left the focus. */
async function choose(page: Page, name: string) {
  await page.getByRole('button', { name, disabled: false }).first().waitFor()
  await focused(page).waitFor()
  const button = page.getByRole('button', { name }).and(focused(page))
  for (let tabs = 0; tabs < MOST_TABS && !(await button.count()); tabs++) {
    await page.keyboard.press('Tab')
  }
  await button.press('Enter')
}

/** Presses what the next Tab leads to. */
async function goOnTo(page: Page, name: string) {
  const button = page.getByRole('button', { name })
  await button.waitFor()
  await page.keyboard.press('Tab')
  await button.and(focused(page)).press('Enter')
}

/** A new screen is read from its heading, and names the browser's tab. */
async function isLedTo(page: Page, name: string | RegExp) {
  const heading = page.getByRole('heading', { name }).and(focused(page))
  await heading.waitFor()
  expect(await page.title()).toContain((await heading.innerText()).replace('\n', ' '))
}

/** Letters that are fading in have too little contrast for a moment, so it looks again. */
const hasNoBarriers = (page: Page) =>
  eventually(async () => expect(await findBarriers(page)).toEqual([]))

test('a round with keys alone: each secret for its owner only, each screen and each change heard once', async () => {
  const page = await knownPhone(game)
  await page.clock.install()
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
    await hasNoBarriers(page)
    expect(await isSecretRead()).toBe(false)
    await press(page, 'Swipe up')
    const secret = page.locator('button:focus:not([aria-label])')
    secrets.push((await secret.innerText()).split('\n')[0] ?? '')
    // It stays for as long as they like.
    await page.clock.runFor(4000)
    expect(await isSecretRead()).toBe(true)

    await page.keyboard.press('Enter')
    expect(await isSecretRead()).toBe(false)
    await page.keyboard.press('Enter')
    await secret.waitFor()
    // The way on comes next, whether they cover the secret first or not.
    if (name !== 'Mia') await page.keyboard.press('Enter')
    await goOnTo(page, name === 'Priya' ? 'Start Game' : 'Continue')
  }
  expect(secrets.filter((secret) => secret === 'IMPOSTER')).toHaveLength(1)

  await isLedTo(page, 'Drawing Mode')
  await hasNoBarriers(page)
  await press(page, 'Vote')
  await isLedTo(page, "Who's the Imposter?")
  await press(page, 'Jonas')
  expect(await focused(page).getAttribute('aria-label')).toBe('Jonas')
  await press(page, 'Submit Vote')
  await page.waitForURL('**/results')
  await isLedTo(page, /Players Win!|Oops!/)
  await hasNoBarriers(page)
  expect(await heard()).toEqual([
    expect.stringMatching(/^(Mia|Jonas|Priya) starts\. Draw your one-line clue/),
    "Submit your vote when you're ready!",
    expect.stringMatching(/^Imposter: (Mia|Jonas|Priya). The imposter (was caught|fooled you!)$/),
  ])
})

test('Tab goes round within a sheet, and Enter closes it on its button alone', async () => {
  const page = await knownPhone(game)
  await page.getByRole('tab', { name: 'Multi-Device' }).press('Enter')
  await press(page, 'Join Room')
  const sheet = page.getByRole('dialog')
  await sheet.getByRole('textbox', { name: 'Your Name' }).and(focused(page)).waitFor()
  const stops: string[] = []
  for (let tabs = 0; tabs < 4; tabs++) {
    await page.keyboard.press('Tab')
    stops.push((await focused(page).getAttribute('aria-label')) ?? '')
  }
  expect(stops).toEqual(['Room Code', 'Close', 'Your Name', 'Room Code'])
  await sheet.click({ position: { x: 20, y: 20 } })
  await sheet.waitFor({ state: 'detached' })
})

/** How browsers click for a screen reader. */
const READERS = [
  ['Chrome', { pointerType: 'mouse', buttons: 1 }],
  ['Firefox', { pointerType: '', buttons: 0 }],
] as const

test.each(READERS)('a screen reader in %s gets through a round', async (_browser, pointer) => {
  const page = await knownPhone(game)
  const press = (name: string) =>
    page.getByRole('button', { name }).evaluate((button, pointer) => {
      const { x, y, width, height } = button.getBoundingClientRect()
      const middle = { clientX: x + width / 2, clientY: y + height / 2 }
      const click = { ...pointer, ...middle, detail: 1, bubbles: true, cancelable: true }
      if (pointer.pointerType) button.dispatchEvent(new PointerEvent('pointerdown', click))
      button.dispatchEvent(new PointerEvent('click', click))
    }, pointer)
  await dealRound(page, 'drawing', NAMES)
  await page.waitForURL('**/drawing-tutorial')
  await press('Start')
  for (const i of NAMES.keys()) {
    await page.waitForURL(`**/role-reveal/${i}`)
    await press('Swipe up')
    await press(i < NAMES.length - 1 ? 'Continue' : 'Start Game')
  }
  await page.waitForURL('**/drawing')
  await press('Vote')
  await page.waitForURL('**/voting')
})

test('a sheet takes a name within the tap, or once a screen reader has heard of the sheet', async () => {
  const page = await knownPhone(game)
  await page.clock.install()
  await page.getByRole('tab', { name: 'Multi-Device' }).click()
  await page.clock.pauseAt(Date.now() + 5000)
  const sheet = page.getByRole('dialog')
  const nameField = sheet.getByRole('textbox', { name: 'Your Name' }).and(focused(page))
  await page.getByRole('button', { name: 'Create Room' }).tap()
  await nameField.waitFor()
  await page.keyboard.press('Escape')
  await page.clock.runFor(1000)

  await choose(page, 'Join Room. Enter a code or scan QR')
  await sheet.and(focused(page)).waitFor()
  await page.clock.runFor(1000)
  await nameField.waitFor()
})

test('a room plays by keys alone, and everybody hears each change once', async () => {
  const { host, phones } = await gather(game, NAMES)
  const [, , priya] = phones
  const ears = await Promise.all(phones.map(listen))
  await choose(host, 'Continue')
  await isLedTo(host, 'Categories')
  await choose(host, 'How to Play')
  await goOnTo(host, 'Next')
  await press(host, 'Next')
  await press(host, 'Got It!')
  await host.getByRole('button', { name: 'How to Play' }).and(focused(host)).waitFor()
  await choose(host, 'Drawing')
  await choose(host, 'Party Time')
  await choose(host, 'Continue')
  await isLedTo(host, 'Drawing Mode')
  await hasNoBarriers(host)
  await choose(host, 'Rounds −')
  await choose(host, 'Start Game')

  const lookAtRoles = async () => {
    for (const [i, phone] of phones.entries()) {
      await isLedTo(phone, NAMES[i] ?? '')
      await choose(phone, 'Swipe up')
      await phone.getByRole('button', { name: "I'm Ready" }).waitFor()
      await phone.locator('button:focus:not([aria-label])').press('Enter')
      await goOnTo(phone, "I'm Ready")
      // Where the button was nobody finds on. With the last one the round goes on.
      const handle = phone.getByRole('button', { name: 'Swipe up' }).and(focused(phone))
      if (phone !== priya) await handle.waitFor()
    }
  }
  await lookAtRoles()
  await Promise.all(phones.map((phone) => isLedTo(phone, 'Drawing Mode')))
  await choose(host, 'How to Play')
  await host.getByRole('dialog', { name: 'How to Play' }).and(focused(host)).waitFor()
  await host.keyboard.press('Escape')
  await host.getByRole('button', { name: 'How to Play' }).and(focused(host)).waitFor()

  // Whoever can't draw passes their turn on.
  await Promise.all(
    phones.map(async (phone) => {
      await phone.getByRole('button', { name: 'Done' }).waitFor()
      if (phone === priya) {
        await choose(host, 'Pause')
        await choose(host, 'Resume')
      }
      await choose(phone, 'Done')
    }),
  )
  for (const [i, phone] of phones.entries()) {
    await isLedTo(phone, "Who's the Imposter?")
    await choose(phone, NAMES[i === 0 ? 1 : 0] ?? '')
    await hasNoBarriers(phone)
    await choose(phone, 'Submit Vote')
  }
  await Promise.all(phones.map((phone) => isLedTo(phone, /Players Win!|Oops!/)))

  for (const hears of ears) {
    const news = await hears()
    expect(new Set(news).size).toBe(news.length)
    expect(news).toEqual(expect.arrayContaining(['3 of 3 players ready', 'Your turn']))
    expect(news.filter((text) => text.endsWith("'s turn"))).toHaveLength(2)
  }
  await choose(host, 'Play Again')
  await isLedTo(host, 'Categories')
  await Promise.all(phones.slice(1).map((phone) => isLedTo(phone, 'Players')))

  await choose(host, 'Classic')
  await choose(host, 'Continue')
  await Promise.all(phones.map((phone) => phone.clock.install({ time: Date.now() })))
  await choose(host, 'Start Game')
  await lookAtRoles()
  await Promise.all(phones.map((phone) => isLedTo(phone, 'Classic Imposter')))
  // They talk until the two minutes are over.
  await Promise.all(
    phones.map(async (phone) => {
      for (let step = 0; step < 59; step++) await phone.clock.fastForward(2000)
    }),
  )
  await Promise.all(phones.map((phone) => isLedTo(phone, "Who's the Imposter?")))
  for (const hears of ears) {
    expect((await hears()).filter((text) => text.endsWith('goes first!'))).toHaveLength(1)
  }
})
