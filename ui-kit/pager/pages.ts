/** How far a finger can pull beyond the first and last page, as a share of its own way. */
const STRETCH = 0.25
/** A swipe is as fast as the finger was in these last moments. */
const SPEED_OVER_MS = 100
/** In points per second: a finger that lifts faster turns the page, however short its way. */
const FLICK = 150

/** The page that counts as open: a new one from halfway on. */
export function nearestPage(position: number, last: number): number {
  'worklet'
  return Math.min(last, Math.max(0, Math.floor(position + 0.5)))
}

/** Where a finger was, and when. */
export interface Trace {
  readonly x: number
  readonly at: number
}

/** The traces that a speed is taken from, with a new one. */
export function traced(traces: readonly Trace[], x: number, at: number): readonly Trace[] {
  'worklet'
  return [...traces.filter((trace) => at - trace.at < SPEED_OVER_MS), { x, at }]
}

/**
 * In points per second. The gesture's own speed may point back where a busy phone reports a steady finger
 * at uneven times.
 */
export function speedOf([first]: readonly Trace[], x: number, at: number): number {
  'worklet'
  return first ? ((x - first.x) * 1000) / Math.max(1, at - first.at) : 0
}

/** Where a swipe comes to rest: at most one page from where it began. Speeds above 0 lead on. */
export function pageAfterSwipe(
  began: number,
  position: number,
  pointsPerSecond: number,
  last: number,
): number {
  'worklet'
  const flick = Math.abs(pointsPerSecond) < FLICK ? 0 : Math.sign(pointsPerSecond) / 2
  return Math.min(began + 1, Math.max(began - 1, nearestPage(position + flick, last)))
}

/** Beyond the ends the pages follow the finger reluctantly. */
export function stretch(position: number, last: number): number {
  'worklet'
  if (position < 0) return position * STRETCH
  return position > last ? last + (position - last) * STRETCH : position
}
