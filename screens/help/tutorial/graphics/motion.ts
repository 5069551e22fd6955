/** Two fractions of a loop between which something happens. */
export type Range = readonly [from: number, to: number]

/** How far the loop has come through the range: 0 before it, 1 after it. */
export function at(p: number, [from, to]: Range): number {
  'worklet'
  return Math.min(1, Math.max(0, (p - from) / (to - from)))
}

export function easeInOut(t: number): number {
  'worklet'
  return t < 0.5 ? 2 * t * t : 1 - 2 * (1 - t) * (1 - t)
}

export function eased(p: number, range: Range): number {
  'worklet'
  return easeInOut(at(p, range))
}
