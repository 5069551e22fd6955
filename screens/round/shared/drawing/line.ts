// A line while it is drawn. Its text only ever grows at its end, so that it can be sent on the way.
// Coordinates are whole units of a paper that is PAPER_WIDTH wide on every phone.

export const PAPER_WIDTH = 2000
/** The path that stands for no line. */
export const EMPTY_PATH = 'M0 0'

/** Fingers tremble: what moved less than this doesn't bend the line. */
const SMALLEST_STEP = 24
/** Room for the last piece, up to where the finger was lifted. */
const LONGEST_END = 'L-99999 -99999'.length

export interface Line {
  readonly svg: string
  /** The last point that bends the line; what is drawn ends halfway to it. */
  readonly x: number
  readonly y: number
  /** It has reached its longest text. */
  readonly isFull: boolean
}

/** A touch alone leaves a dot. */
export function beginLine(x: number, y: number): Line {
  'worklet'
  return { svg: `M${x} ${y}L${x} ${y}`, x, y, isFull: false }
}

/** Curves through the middle between each two points: smooth, and no piece changes later. */
export function growLine(line: Line, x: number, y: number, maxLength: number): Line {
  'worklet'
  if (line.isFull || Math.hypot(x - line.x, y - line.y) < SMALLEST_STEP) return line
  const svg = `${line.svg}Q${line.x} ${line.y} ${(line.x + x) / 2} ${(line.y + y) / 2}`
  if (svg.length + LONGEST_END > maxLength) return { ...line, isFull: true }
  return { svg, x, y, isFull: false }
}

/** The line up to the finger itself. */
export function reachTo(line: Line, x: number, y: number): string {
  'worklet'
  return line.isFull ? line.svg : `${line.svg}L${x} ${y}`
}
