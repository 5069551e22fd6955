// The shapes behind the characters, 15:14, one for each color.
import { mark, mix, picture, soft } from '../draw/kit'

export type ThemeName = 'orange' | 'red' | 'blue' | 'purple' | 'green'

/** What lies behind a character: its color theme's gradient, from the light middle to the edge (the same colors as in the game's palette). */
export const themes: Readonly<Record<ThemeName, readonly [light: string, edge: string]>> = {
  orange: ['#ffd210', '#ee5a00'],
  red: ['#ffcfa0', '#f13044'],
  blue: ['#a2e7ff', '#1c6ae3'],
  purple: ['#e5c8ff', '#8731e2'],
  green: ['#e7fb68', '#409616'],
}

type Reach = (angle: number) => number

/** A closed outline around the middle; `reach` gives its distance from there (0 to 1) at an angle. */
const outline = (reach: Reach, size: number) =>
  'M' +
  Array.from({ length: 360 }, (_, i) => {
    const a = (i * Math.PI) / 180
    return `${(750 + Math.sin(a) * 735 * size * reach(a)).toFixed(1)} ${(700 - Math.cos(a) * 690 * size * reach(a)).toFixed(1)}`
  }).join('L') +
  'z'

/** Three steps from the theme's edge towards its light middle; `glow` is how far the first one goes. */
const shape = (theme: ThemeName, glow: number, reach: Reach) => {
  const [light, edge] = themes[theme]
  const step = (share: number) => mix(edge, light, share)
  return picture(
    1500,
    1400,
    `<g ${soft(34)}>${mark(outline(reach, 1), step(glow))}</g>`,
    mark(outline(reach, 0.82), step(glow * 1.7)),
    mark(outline(reach, 0.62), step(glow * 2.5)),
  )
}

const petals =
  (count: number, depth: number): Reach =>
  (a) =>
    1 - depth + depth * Math.abs(Math.cos((a * count) / 2))
const waves =
  (count: number, depth: number): Reach =>
  (a) =>
    1 - Math.abs(depth) + depth * Math.cos(a * count)

export const shapes = {
  orange: shape('orange', 0.26, waves(14, 0.07)),
  red: shape('red', 0.18, waves(7, -0.08)),
  blue: shape('blue', 0.2, petals(8, 0.16)),
  purple: shape('purple', 0.15, petals(12, 0.12)),
  green: shape('green', 0.22, petals(4, 0.22)),
}
