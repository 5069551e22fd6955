import { MAX_PATH_SVG_LENGTH } from '@/core/onlineRoom'
import { isPathData } from '@/core/pathData'

// Every change brings the whole turn or drawing again. Each stroke is checked once, and the one
// under the drawer's finger only where it has grown.

/** More strokes than the largest drawing has. */
const MOST_REMEMBERED = 500
const COMMAND = /^[a-z]/i

const checked = new Set<string>()
let grown = ''

/** Whether a stroke from another phone can be shown. */
export function isDrawable(svg: string): boolean {
  if (checked.has(svg)) return true
  if (svg.length > MAX_PATH_SVG_LENGTH || !isPathData(svg)) return false
  if (checked.size >= MOST_REMEMBERED) checked.clear()
  checked.add(svg)
  return true
}

/** The same for the stroke under the drawer's finger, which keeps its text and adds to it. */
export function isGrowingDrawable(svg: string): boolean {
  if (svg === '' || svg.length > MAX_PATH_SVG_LENGTH) return false
  const added = grown && svg.startsWith(grown) ? svg.slice(grown.length) : ''
  const isLegal = svg === grown || isPathData(COMMAND.test(added) ? `M0 0${added}` : svg)
  if (isLegal) grown = svg
  return isLegal
}
