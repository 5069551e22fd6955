// Each argument of a path command: a number, except an arc's two flags.
const ARGUMENTS: Readonly<Record<string, number>> = {
  M: 2,
  L: 2,
  H: 1,
  V: 1,
  C: 6,
  S: 4,
  Q: 4,
  T: 2,
  A: 7,
  Z: 0,
}
const TOKEN = /[\s,]*(?:([a-z])|([-+]?(?:\d+\.?\d*|\.\d+)(?:e[-+]?\d+)?))[\s,]*/iy

/**
 * Whether a text is SVG path data that can be drawn. Strokes also come from other phones, and the
 * phones' SVG library crashes on malformed ones.
 */
export function isPathData(text: string): boolean {
  let position = 0
  let expected: number | undefined
  let numbers = 0
  const isComplete = () =>
    expected === undefined ||
    (expected === 0 ? numbers === 0 : numbers > 0 && numbers % expected === 0)

  while (position < text.length) {
    TOKEN.lastIndex = position
    const token = TOKEN.exec(text)
    if (!token) return false
    position = TOKEN.lastIndex
    const [, command, number] = token
    if (command) {
      if (!isComplete()) return false
      if (expected === undefined && command !== 'M' && command !== 'm') return false
      expected = ARGUMENTS[command.toUpperCase()]
      if (expected === undefined) return false
      numbers = 0
      continue
    }
    if (!expected || !Number.isFinite(Number(number))) return false
    const isFlag = expected === 7 && (numbers % 7 === 3 || numbers % 7 === 4)
    if (isFlag && number !== '0' && number !== '1') return false
    numbers++
  }
  return expected !== undefined && isComplete()
}
