const CHORDS_PER_CURVE = 4

/**
 * The length of a line, or null for a text that no canvas writes. Growing lines of other phones are
 * drawn on the interface thread, so they are checked there too.
 */
export function measureLine(svg: string): number | null {
  'worklet'
  if (!/^M-?[\d.]+ -?[\d.]+(?: ?[LQ]-?[\d.]+ -?[\d.]+(?: -?[\d.]+ -?[\d.]+)?)*$/.test(svg)) {
    return null
  }
  let length = 0
  let x = 0
  let y = 0
  for (const piece of svg.match(/[MLQ][^MLQ]+/g) ?? []) {
    const numbers = piece.slice(1).trim().split(' ').map(Number)
    if (numbers.length !== (piece[0] === 'Q' ? 4 : 2) || numbers.some(Number.isNaN)) return null
    const [bendX = 0, bendY = 0, endX = bendX, endY = bendY] = numbers
    const startX = x
    const startY = y
    if (piece[0] === 'L') length += Math.hypot(endX - startX, endY - startY)
    if (piece[0] === 'Q') {
      for (let chord = 1; chord <= CHORDS_PER_CURVE; chord++) {
        const t = chord / CHORDS_PER_CURVE
        const nextX = (1 - t) * (1 - t) * startX + 2 * t * (1 - t) * bendX + t * t * endX
        const nextY = (1 - t) * (1 - t) * startY + 2 * t * (1 - t) * bendY + t * t * endY
        length += Math.hypot(nextX - x, nextY - y)
        x = nextX
        y = nextY
      }
    }
    x = endX
    y = endY
  }
  return length
}

/** The length of a line in units of the paper. */
export const pathLength = (svg: string): number => measureLine(svg) ?? 0
