import { mkdirSync, readdirSync, rmSync } from 'node:fs'
import type { Page } from 'playwright-core'
import type { LanguageCode } from '../../core/languages.ts'
import { findBarriers } from '../lib/axe.ts'
import { auditTexts } from './audit.ts'
import type { Texts } from './texts.ts'

const SETTLED_AFTER_MS = 700
/** A screen that changes its language measures its texts anew. */
const TRANSLATED_AFTER_MS = 120

/** What one language looks like at one size. */
export class Film {
  readonly faults: string[] = []
  private readonly known = new Set<string>()

  constructor(
    private readonly folder: string,
    readonly language: LanguageCode,
    private readonly texts: Texts,
  ) {
    mkdirSync(folder, { recursive: true })
  }

  /** Earlier pictures of a part give way to those of its next walk. */
  clear(part: string) {
    for (const file of readdirSync(this.folder)) {
      if (file.startsWith(`${part}-`)) rmSync(`${this.folder}/${file}`)
    }
  }

  async expose(page: Page, name: string) {
    await page.screenshot({ path: `${this.folder}/${name}.png` })
    for (const { what, text, look } of await page.evaluate(auditTexts, this.language)) {
      const key = this.texts.keyOf(text)
      const place = [what, text, look].join()
      this.report(name, `${what}: ${JSON.stringify(text)}${key ? ` (${key})` : ''}`, place)
    }
  }

  /** The same fault at the same place is told once. */
  report(name: string, fault: string, place = fault) {
    if (this.known.has(place)) return
    this.known.add(place)
    this.faults.push(`${name}  ${fault}`)
  }
}

/** Takes the pictures of one size, in one language or in several. */
export class Camera {
  readonly faults: string[] = []

  /** The walk speaks the language of the first film. */
  constructor(readonly films: readonly [Film, ...Film[]]) {}

  /** Waits until whatever moves has come to rest. */
  async take(page: Page, name: string, settledAfterMs = SETTLED_AFTER_MS) {
    await page.waitForTimeout(settledAfterMs)
    // The compiler names functions with a helper that a page doesn't have.
    await page.evaluate('globalThis.__name = (value) => value')
    const [first, ...others] = this.films
    await first.expose(page, name)
    for (const barrier of await findBarriers(page)) first.report(name, barrier)
    if (!others.length) return
    for (const film of others) {
      await speak(page, film.language)
      await film.expose(page, name)
    }
    await speak(page, first.language)
  }

  /** A part that can't be walked to its end is a finding of its own; the others still are. */
  async part(name: string, walk: () => Promise<void>) {
    for (const film of this.films) film.clear(name)
    try {
      await walk()
    } catch (error) {
      const reason = error instanceof Error ? error.message : String(error)
      this.faults.push(`${name}  the walk stopped: ${reason.split('\n').slice(0, 3).join(' ')}`)
    }
  }
}

/** A game whose player chose no language follows the browser's as soon as they look at the page again. */
async function speak(page: Page, language: LanguageCode) {
  await page.evaluate((code) => {
    Object.defineProperty(navigator, 'languages', { value: [code], configurable: true })
    document.dispatchEvent(new Event('visibilitychange'))
  }, language)
  await page.waitForFunction((code) => document.documentElement.lang === code, language)
  await page.waitForTimeout(TRANSLATED_AFTER_MS)
}
