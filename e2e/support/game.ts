import { mkdtempSync, rmSync, writeFileSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import type { Browser, BrowserContextOptions, Page } from 'playwright-core'
import { startGameServer } from '@/server'
import { launchBrowser } from '@/tools/lib/browser'
import { buildWeb } from '@/tools/lib/web-build'

export const PHONE = { width: 390, height: 844 }
export const TABLET = { width: 800, height: 1100 }
export const LAPTOP = { width: 1440, height: 900 }
/** A busy computer draws many phones slowly. */
const PATIENCE_MS = 60_000

/**
 * Friends open the game by http and at an address with dots. Browsers allow such pages less than those
 * of `localhost`, and the database package reads their addresses in another way.
 */
const FRIENDS_HOST = 'party.plovix.test'

/** A running game with its own server and database, and as many phones as a story needs. */
export interface Game {
  /** Where friends open it. */
  readonly url: string
  /** Where the computer that serves it opens it: there a page may use camera and clipboard. */
  readonly hostUrl: string
  /** A phone that nobody has used yet, at the given route. */
  phone(route?: string, options?: BrowserContextOptions): Promise<Page>
  stop(): Promise<void>
}

interface GameOptions {
  readonly webDir?: string
  /** What the operator's config.json says. */
  readonly config?: object
  /** A script that every page runs before the game. */
  readonly beforeGame?: string
}

export async function startGame(options: GameOptions = {}): Promise<Game> {
  const { webDir = buildWeb(), config, beforeGame } = options
  const dataDir = mkdtempSync(join(tmpdir(), 'plovix-walk-'))
  if (config) writeFileSync(join(dataDir, 'config.json'), JSON.stringify(config))
  const server = await startGameServer({ port: 0, dataDir, webDir })
  const browser: Browser = await launchBrowser([
    `--host-resolver-rules=MAP ${FRIENDS_HOST} 127.0.0.1`,
  ])
  const url = `http://${FRIENDS_HOST}:${server.port}`
  const refusals: string[] = []
  return {
    url,
    hostUrl: `http://localhost:${server.port}`,
    async phone(route = '/', options = {}) {
      const context = await browser.newContext({
        viewport: PHONE,
        hasTouch: true,
        locale: 'en-GB',
        ...options,
      })
      context.setDefaultTimeout(PATIENCE_MS)
      if (beforeGame) await context.addInitScript({ content: beforeGame })
      context.on('console', (message) => {
        if (message.text().includes('Content Security Policy')) refusals.push(message.text())
      })
      const page = await context.newPage()
      lookBeforeTapping(page)
      await page.goto(new URL(route, url).href)
      return page
    },
    async stop() {
      await browser.close()
      await server.close()
      rmSync(dataDir, { recursive: true, force: true })
      if (refusals.length > 0) throw new Error(`The pages may not do what they need: ${refusals}`)
    },
  }
}

const SEEN_AFTER_MS = 500

/**
 * What slides in or opens by itself ignores taps at first: people look before they tap. The page's own time
 * counts: its clock may be held, and a busy computer draws late.
 */
export const look = (page: Page) =>
  page.waitForFunction(
    (ms) => new Promise((see) => requestAnimationFrame(() => setTimeout(see, ms, true))),
    SEEN_AFTER_MS,
  )

function lookBeforeTapping(page: Page) {
  const waitForURL = page.waitForURL.bind(page)
  page.waitForURL = async (...wanted) => {
    await waitForURL(...wanted)
    await look(page)
  }
}

/** Between two taps on the same place. Sooner the second would belong to the first. */
export const liftFinger = (page: Page) => page.waitForTimeout(500)

/** Looks again until nothing is wrong any more. */
export async function eventually(check: () => Promise<void>) {
  const end = Date.now() + PATIENCE_MS
  for (;;) {
    try {
      return await check()
    } catch (error) {
      if (Date.now() > end) throw error
    }
  }
}
