// How smoothly curtain and paper follow the finger, in Chromium with the processor slowed four times.
// `npm run bench:gestures` prints the table and fails when more than one frame in a hundred is late.
import type { CDPSession, Page } from 'playwright-core'
import { startGame } from '@/e2e/support/game'
import { dealRound, knownPhone, lookAtRoles } from '@/e2e/support/localGame'

const SLOWDOWN = 4
const LATE_MS = 32
const MOST_LATE_SHARE = 0.01
const FINGER_STEP_MS = 1000 / 60
const STILL_MS = 4000
/** A text, since the compiler adds helpers to functions that the page doesn't have. */
const WATCH_FRAMES = `
  frameTimes = []
  cancelAnimationFrame(window.watching)
  watching = requestAnimationFrame(function next(time) {
    frameTimes.push(time)
    watching = requestAnimationFrame(next)
  })`
const NAMES = ['Mia', 'Jonas', 'Priya']

interface Point {
  readonly x: number
  readonly y: number
}

const game = await startGame()
try {
  const page = await knownPhone(game)
  await page.evaluate(() => localStorage.setItem('hasShownDrawingTutorial', 'true'))
  const devtools = await page.context().newCDPSession(page)
  await dealRound(page, 'drawing', NAMES)
  await page.waitForURL('**/role-reveal/0')
  await page.waitForTimeout(1000)
  // Up and down again, so that the role stays unseen.
  const lift = Array.from({ length: 240 }, (_, i) => ({
    x: 195,
    y: 650 - 250 * Math.abs(Math.sin(i / 40)),
  }))
  const rows = [await measure('curtain', page, devtools, lift)]

  await page.reload()
  await dealRound(page, 'drawing', NAMES)
  await lookAtRoles(page, NAMES)
  await page.waitForURL('**/drawing')
  await page.waitForTimeout(1000)
  const spiral = Array.from({ length: 500 }, (_, i) => ({
    x: 195 + i * 0.3 * Math.cos(i / 9),
    y: 380 + i * 0.45 * Math.sin(i / 9),
  }))
  rows.push(await measure('line of 500 points', page, devtools, spiral))
  const nothing = await measure('nothing', page, devtools, [])

  console.table([nothing, ...rows])
  if (isLate(nothing))
    console.log('Frames are late without any gesture: this computer is too busy.')
  if (rows.some(isLate)) process.exitCode = 1
} finally {
  await game.stop()
}

type Row = Awaited<ReturnType<typeof measure>>

function isLate({ late, frames }: Row): boolean {
  return late > frames * MOST_LATE_SHARE
}

/** Moves a finger along the points, one each frame, and watches the frames that the page gets. */
async function measure(gesture: string, page: Page, devtools: CDPSession, points: Point[]) {
  await devtools.send('Emulation.setCPUThrottlingRate', { rate: SLOWDOWN })
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', touchPoints: Point[]) =>
    devtools.send('Input.dispatchTouchEvent', { type, touchPoints })
  if (points.length) await touch('touchStart', points.slice(0, 1))
  await page.evaluate(WATCH_FRAMES)
  const start = performance.now()
  const sent: Promise<unknown>[] = []
  for (const [i, point] of points.entries()) {
    sent.push(touch('touchMove', [point]))
    const wait = start + (i + 1) * FINGER_STEP_MS - performance.now()
    if (wait > 0) await new Promise((resolve) => setTimeout(resolve, wait))
  }
  await Promise.all(sent)
  if (!points.length) await page.waitForTimeout(STILL_MS)
  const times = await page.evaluate<number[]>('frameTimes')
  if (points.length) await touch('touchEnd', [])
  await devtools.send('Emulation.setCPUThrottlingRate', { rate: 1 })

  const gaps = times.slice(1).map((time, i) => time - (times[i] ?? time))
  const sorted = [...gaps].sort((one, other) => one - other)
  return {
    gesture,
    frames: gaps.length,
    'frames a second': Math.round((gaps.length * 1000) / gaps.reduce((sum, gap) => sum + gap, 0)),
    'slowest ms': Math.round(sorted.at(-1) ?? 0),
    late: gaps.filter((gap) => gap > LATE_MS).length,
  }
}
