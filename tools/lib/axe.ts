import { readFileSync } from 'node:fs'
import type axe from 'axe-core'
import type { Page } from 'playwright-core'

const RULES: axe.Rule[] = [
  // It runs the texts of a button's parts together ("MiaYou"), and misses them in its name ("Mia, You").
  { id: 'label-content-name-mismatch', enabled: false },
  // Letters in a picture are a part of it.
  { id: 'color-contrast', selector: ':not([aria-hidden="true"] *)' },
]

/** What keeps people who can't see, hear or point well from playing a screen: the serious findings. */
export async function findBarriers(page: Page): Promise<string[]> {
  // A script tag would meet the page's security policy.
  await page.evaluate(readFileSync('node_modules/axe-core/axe.min.js', 'utf8'))
  const { violations } = await page.evaluate((rules) => {
    const checker = (window as unknown as { axe: typeof axe }).axe
    checker.configure({ rules })
    return checker.run({ resultTypes: ['violations'] })
  }, RULES)
  return violations
    .filter(({ impact }) => impact === 'serious' || impact === 'critical')
    .flatMap(({ id, nodes }) =>
      nodes.map(({ html, failureSummary = '' }) => {
        const [, ...reasons] = failureSummary.split('\n')
        return `${id}: ${reasons.join(' ').trim()} ${html}`
      }),
    )
}
