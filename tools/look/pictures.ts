import { mkdirSync } from 'node:fs'
import type { BrowserContextOptions, Page } from 'playwright-core'
import { PHONE, startGame, TABLET } from '../../e2e/support/game.ts'

const FOLDER = '.look'
const SETTLED_AFTER_MS = 900
const FILM_STEP_MS = 150

const VIEWS: Record<string, BrowserContextOptions> = {
  phone: { viewport: PHONE },
  tablet: { viewport: TABLET },
  arabic: { viewport: PHONE, locale: 'ar' },
}

type Step = (page: Page) => Promise<unknown>

/** Opens routes, goes through the given steps and saves what players see then. */
export async function takePictures(args: readonly string[]) {
  const routes: string[] = []
  const steps: Step[] = []
  let only = Object.keys(VIEWS)
  let film = 1

  const words = [...args]
  for (let word = words.shift(); word !== undefined; word = words.shift()) {
    if (word === '--click') steps.push(clickStep(words.shift() ?? ''))
    else if (word === '--fill') steps.push(fillStep(words.shift() ?? ''))
    else if (word === '--wait') steps.push(waitStep(Number(words.shift())))
    else if (word === '--only') only = (words.shift() ?? '').split(',')
    else if (word === '--film') film = Number(words.shift())
    else routes.push(word)
  }
  if (!routes.length) routes.push('/')

  const game = await startGame()
  mkdirSync(FOLDER, { recursive: true })
  await Promise.all(routes.flatMap((route) => only.map((view) => takePicture(route, view))))
  await game.stop()

  async function takePicture(route: string, view: string) {
    const page = await game.phone('/', { deviceScaleFactor: 2, ...VIEWS[view] })
    page.on('pageerror', (error) => console.log(`${route} ${view}: ${error.message}`))
    page.on('console', (message) => {
      if (message.type() === 'error') console.log(`${route} ${view}: ${message.text()}`)
    })
    if (route !== '/') await openRoute(page, route)
    await page.waitForTimeout(SETTLED_AFTER_MS)
    for (const step of steps) await step(page)
    const name = `${FOLDER}/${route.replace(/\W+/g, '-').replace(/^-|-$/g, '') || 'start'}-${view}`
    for (let shot = 1; shot <= film; shot++) {
      const file = film === 1 ? `${name}.png` : `${name}-${shot}.png`
      await page.screenshot({ path: file })
      console.log(file)
      if (shot < film) await page.waitForTimeout(FILM_STEP_MS)
    }
    await page.context().close()
  }
}

/** The game starts with its own first screen whatever the address says; other routes open after it. */
async function openRoute(page: Page, route: string) {
  await page.waitForURL((url) => url.pathname !== '/')
  await page.evaluate((path) => {
    history.pushState(null, '', path)
    dispatchEvent(new PopStateEvent('popstate'))
  }, route)
}

/** A control by its name for screen readers, else any text. */
function clickStep(name: string): Step {
  return async (page) => {
    const control = page.getByRole('button', { name }).or(page.getByLabel(name))
    const target = (await control.count()) ? control : page.getByText(name)
    await target.first().click({ timeout: 5000 })
    await page.waitForTimeout(SETTLED_AFTER_MS)
  }
}

function fillStep(pair: string): Step {
  const [field = '', value = ''] = pair.split('=')
  return (page) => page.getByPlaceholder(field).or(page.getByLabel(field)).first().fill(value)
}

function waitStep(ms: number): Step {
  return (page) => page.waitForTimeout(ms)
}
