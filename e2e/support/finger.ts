import type { Page } from 'playwright-core'

/** Draws one line downwards, as quickly as a finger that flings a page. */
export async function drawQuickly(page: Page, x: number) {
  const finger = await page.context().newCDPSession(page)
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', ...heights: number[]) =>
    finger.send('Input.dispatchTouchEvent', { type, touchPoints: heights.map((y) => ({ x, y })) })
  await touch('touchStart', 250)
  for (const y of [290, 330, 370, 410, 450, 490]) await touch('touchMove', y)
  await touch('touchEnd')
}
