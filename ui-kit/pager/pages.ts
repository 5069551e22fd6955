/** How far a finger can pull beyond the first and last page, as a share of its own way. */
const STRETCH = 0.25
/** How far ahead a swipe's speed carries, in seconds. */
const CARRIES_S = 0.15

/** The page that counts as open: a new one from halfway on. */
export function nearestPage(position: number, last: number): number {
  'worklet'
  return Math.min(last, Math.max(0, Math.floor(position + 0.5)))
}

/** Where a swipe comes to rest: at most one page from where it began. */
export function pageAfterSwipe(
  began: number,
  position: number,
  pagesPerSecond: number,
  last: number,
): number {
  'worklet'
  const page = nearestPage(position + pagesPerSecond * CARRIES_S, last)
  return Math.min(began + 1, Math.max(began - 1, page))
}

/** Beyond the ends the pages follow the finger reluctantly. */
export function stretch(position: number, last: number): number {
  'worklet'
  if (position < 0) return position * STRETCH
  return position > last ? last + (position - last) * STRETCH : position
}
