import { mkdirSync, rmSync } from 'node:fs'
import type { Page } from 'playwright-core'
import { auditTexts } from './audit.ts'
import type { Texts } from './texts.ts'

const SETTLED_AFTER_MS = 700

/** Takes the pictures of one size, and collects what is wrong on them. */
export class Camera {
  readonly faults: string[] = []
  private readonly known = new Set<string>()

  constructor(
    private readonly folder: string,
    private readonly language: string,
    private readonly texts: Texts,
  ) {
    rmSync(folder, { recursive: true, force: true })
    mkdirSync(folder, { recursive: true })
  }

  /** Waits until whatever moves has come to rest. */
  async take(page: Page, name: string, settledAfterMs = SETTLED_AFTER_MS) {
    await page.waitForTimeout(settledAfterMs)
    await page.screenshot({ path: `${this.folder}/${name}.png` })
    // The compiler names functions with a helper that a page doesn't have.
    await page.evaluate('globalThis.__name = (value) => value')
    for (const { what, text, look } of await page.evaluate(auditTexts, this.language)) {
      const key = this.texts.keyOf(text)
      const place = [what, text, look].join()
      if (this.known.has(place)) continue
      this.known.add(place)
      this.faults.push(`${name}  ${what}: ${JSON.stringify(text)}${key ? ` (${key})` : ''}`)
    }
  }

  /** A part that can't be walked to its end is a finding of its own; the others still are. */
  async part(name: string, walk: () => Promise<void>) {
    try {
      await walk()
    } catch (error) {
      const reason = error instanceof Error ? error.message : String(error)
      this.faults.push(`${name}  the walk stopped: ${reason.split('\n').slice(0, 3).join(' ')}`)
    }
  }
}
