export interface LinearGradient {
  readonly colors: readonly string[]
  /** Where each color stands, from 0 to 1. Evenly spread when absent. */
  readonly locations?: readonly number[]
  /** Towards the foot, the end of the line (always the right), or an angle in CSS degrees. */
  readonly direction?: 'down' | 'right' | number
}

const ANGLES = { down: 180, right: 90 }

export function gradientText({ colors, locations, direction = 'down' }: LinearGradient): string {
  const angle = typeof direction === 'number' ? direction : ANGLES[direction]
  const stops = colors.map((color, i) => {
    const at = locations?.[i]
    return at === undefined ? color : `${color} ${at * 100}%`
  })
  return `linear-gradient(${angle}deg, ${stops.join(', ')})`
}
