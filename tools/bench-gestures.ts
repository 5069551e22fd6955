// How smoothly curtain and paper follow the finger, in Chromium with the processor slowed four times.
// `npm run bench:gestures` prints the table. It fails when more than one frame in a hundred is late, and
// when a line costs more on a full paper than on an empty one.
import type { CDPSession, Page } from 'playwright-core'
import { startGame } from '@/e2e/support/game'
import { dealRound, knownPhone, lookAtRoles } from '@/e2e/support/localGame'

const SLOWDOWN = 4
const LATE_MS = 32
const MOST_LATE_SHARE = 0.01
const FINGER_STEP_MS = 1000 / 60
const STILL_MS = 4000
const LONG_LINES = 60
/** What a movement may cost on a full paper, measured by what it costs on an empty one. */
const MOST_COST_OF_FULL_PAPER = 1.3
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

  const onEmptyPaper = await workOfMovement(page, devtools, spiral)
  for (let i = 0; i < LONG_LINES; i++) await drawLongLine(devtools, i)
  const onFullPaper = await workOfMovement(page, devtools, spiral)

  console.table([nothing, ...rows])
  if (isLate(nothing))
    console.log('Frames are late without any gesture: this computer is too busy.')
  console.log(`A movement costs ${onEmptyPaper.toFixed(2)} ms of work on an empty paper,`)
  console.log(`${onFullPaper.toFixed(2)} ms on one with ${LONG_LINES} long lines.`)
  const isFullPaperSlow = onFullPaper > onEmptyPaper * MOST_COST_OF_FULL_PAPER
  if (rows.some(isLate) || isFullPaperSlow) process.exitCode = 1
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
  if (points.length) await touch(devtools, 'touchStart', points[0])
  await page.evaluate(WATCH_FRAMES)
  if (points.length) await moveFinger(devtools, points)
  else await page.waitForTimeout(STILL_MS)
  const times = await page.evaluate<number[]>('frameTimes')
  if (points.length) await touch(devtools, 'touchEnd')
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

function touch(devtools: CDPSession, type: 'touchStart' | 'touchMove' | 'touchEnd', point?: Point) {
  return devtools.send('Input.dispatchTouchEvent', { type, touchPoints: point ? [point] : [] })
}

async function moveFinger(devtools: CDPSession, points: Point[]) {
  const start = performance.now()
  const sent: Promise<unknown>[] = []
  for (const [i, point] of points.entries()) {
    sent.push(touch(devtools, 'touchMove', point))
    const wait = start + (i + 1) * FINGER_STEP_MS - performance.now()
    if (wait > 0) await new Promise((resolve) => setTimeout(resolve, wait))
  }
  await Promise.all(sent)
}

/** Up and down the paper, a little different each time. */
async function drawLongLine(devtools: CDPSession, number: number) {
  const corners = Array.from({ length: 12 }, (_, i) => ({
    x: 40 + i * 28,
    y: (i % 2 ? 200 : 520) + (number % 10) * 8,
  }))
  await touch(devtools, 'touchStart', corners[0])
  await moveFinger(devtools, corners)
  await touch(devtools, 'touchEnd')
}

/** What each movement of a line costs all processes of the browser together, in milliseconds. */
async function workOfMovement(page: Page, devtools: CDPSession, points: Point[]): Promise<number> {
  const before = await workedMs(page)
  await page.waitForTimeout(STILL_MS)
  const still = ((await workedMs(page)) - before) / STILL_MS

  await touch(devtools, 'touchStart', points[0])
  const start = performance.now()
  const startWork = await workedMs(page)
  await moveFinger(devtools, points)
  const work = (await workedMs(page)) - startWork - still * (performance.now() - start)
  await touch(devtools, 'touchEnd')
  return work / points.length
}

async function workedMs(page: Page): Promise<number> {
  const devtools = await page.context().browser()?.newBrowserCDPSession()
  const answer = await devtools?.send('SystemInfo.getProcessInfo')
  await devtools?.detach()
  return (answer?.processInfo ?? []).reduce((sum, { cpuTime }) => sum + cpuTime * 1000, 0)
}
