// Drawing tools. Every solid is a plain shape with a `paint` and a `soft` volume: the light always comes from the top left.
import { readFileSync } from 'node:fs'
import { createRequire } from 'node:module'

/** A piece of SVG. */
export type Art = string
/** An outline in the notation of SVG paths. */
export type Outline = string
export type Point = readonly [x: number, y: number]
/** Points of a curve, as a list or written as '10 20, 30 40'. */
export type Way = string | readonly Point[]
/** A whole picture, in units of its own. */
export interface Picture {
  readonly width: number
  readonly height: number
  readonly art: Art
}

const LIGHT = 235 // degrees, the direction towards the lamp (0 = right, 90 = down)
const SHADE = '#6a1fb0'

const rgb = (hex: string) => [1, 3, 5].map((i) => Number.parseInt(hex.slice(i, i + 2), 16))
export function mix(from: string, to: string, share: number): string {
  const target = rgb(to)
  const channels = rgb(from).map((v, i) => Math.round(v + ((target[i] ?? v) - v) * share))
  return `#${channels.map((v) => v.toString(16).padStart(2, '0')).join('')}`
}

export const paint = (color: string) => `url(#paint-${color.slice(1)}-${LIGHT})`
export const soft = (size: number) => `filter="url(#soft-${size}-${LIGHT})"`

/** A solid: a path in one color, rounded by light; `size` is how deep the rounding reaches. */
export const solid = (d: Outline, color: string, size = 14): Art =>
  `<path d="${d}" fill="${paint(color)}" ${soft(size)}/>`
/** A flat mark on a solid. */
export const mark = (d: Outline, color: string, opacity = 1): Art =>
  `<path d="${d}" fill="${color}" opacity="${opacity}"/>`
export const line = (d: Outline, color: string, width: number): Art =>
  `<path d="${d}" fill="none" stroke="${color}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round"/>`
/** Several marks rounded together, as one solid. */
export const body = (size: number, ...parts: Art[]): Art => `<g ${soft(size)}>${parts.join('')}</g>`
export const flat = (d: Outline, color: string): Art => `<path d="${d}" fill="${paint(color)}"/>`

export const oval = (x: number, y: number, rx: number, ry = rx): Outline =>
  `M${x - rx} ${y}a${rx} ${ry} 0 1 0 ${2 * rx} 0a${rx} ${ry} 0 1 0 ${-2 * rx} 0z`
export const box = (x: number, y: number, w: number, h: number, r: number): Outline =>
  `M${x + r} ${y}h${w - 2 * r}a${r} ${r} 0 0 1 ${r} ${r}v${h - 2 * r}a${r} ${r} 0 0 1 ${-r} ${r}h${-(w - 2 * r)}a${r} ${r} 0 0 1 ${-r} ${-r}v${-(h - 2 * r)}a${r} ${r} 0 0 1 ${r} ${-r}z`
export function star(x: number, y: number, r: number, tips = 5, inner = 0.5, turn = -90): Outline {
  const corners = Array.from({ length: tips * 2 }, (_, i) => {
    const a = ((turn + (i * 180) / tips) * Math.PI) / 180
    const q = i % 2 ? r * inner : r
    return `${(x + q * Math.cos(a)).toFixed(1)} ${(y + q * Math.sin(a)).toFixed(1)}`
  })
  return `M${corners.join('L')}z`
}

/** The color number `i` of a list that begins again at its end. */
export const inTurn = (colors: readonly string[], i: number) =>
  colors[i % colors.length] ?? '#ffffff'

const numbers = (text: string) => text.trim().split(' ').map(Number)
const listed = (text: string) => text.split(',').map(numbers)

export const points = (way: Way): readonly Point[] =>
  typeof way === 'string' ? listed(way).map(([x = 0, y = 0]) => [x, y]) : way

/** Draws a part for each group of values in `text`: each('10 20 5, 30 40 8', (x, y, r) => ...). */
export const each = (text: string, part: (...values: number[]) => Art): Art =>
  listed(text)
    .map((values) => part(...values))
    .join('')

/** The point at `t` (0 to 1) of a smooth curve through `spots`. */
function onCurve(spots: readonly Point[], t: number): Point {
  const n = spots.length - 1
  const i = Math.min(n - 1, Math.floor(t * n))
  const u = t * n - i
  const at = (index: number) => spots[Math.max(0, Math.min(n, index))] ?? ([0, 0] as const)
  const [a, b, c, d] = [at(i - 1), at(i), at(i + 1), at(i + 2)]
  const along = (k: 0 | 1) =>
    0.5 *
    (2 * b[k] +
      (c[k] - a[k]) * u +
      (2 * a[k] - 5 * b[k] + 4 * c[k] - d[k]) * u * u +
      (3 * b[k] - a[k] - 3 * c[k] + d[k]) * u ** 3)
  return [along(0), along(1)]
}

/** Outline of an arm, leg or tail along a curve through the points of `way`, `from` wide at its start and `to` at its end. */
export function limb(way: Way, from: number, to = from): Outline {
  const spots = points(way)
  const steps = 40
  const left: string[] = []
  const right: string[] = []
  for (let i = 0; i <= steps; i++) {
    const t = i / steps
    const [x, y] = onCurve(spots, t)
    const [x0, y0] = onCurve(spots, Math.max(0, t - 0.01))
    const [x1, y1] = onCurve(spots, Math.min(1, t + 0.01))
    const length = Math.hypot(x1 - x0, y1 - y0) || 1
    const half = (from + (to - from) * t) / 2
    const nx = (-(y1 - y0) / length) * half
    const ny = ((x1 - x0) / length) * half
    left.push(`${(x + nx).toFixed(1)} ${(y + ny).toFixed(1)}`)
    right.unshift(`${(x - nx).toFixed(1)} ${(y - ny).toFixed(1)}`)
  }
  const round = (r: number, end = '') => `A${r / 2} ${r / 2} 0 0 0 ${end}`
  return `M${left.join('L')}${round(to, right[0])}L${right.join('L')}${round(from, left[0])}z`
}

/** The same part on both sides: `part(1)` on the right, `part(-1)` on the left. */
export const both = (part: (side: 1 | -1) => Art): Art => part(-1) + part(1)

let clips = 0
export const clipped = (d: Outline, ...parts: Art[]): Art => {
  const id = `clip-${++clips}`
  return `<clipPath id="${id}"><path d="${d}"/></clipPath><g clip-path="url(#${id})">${parts.join('')}</g>`
}

const relight = (art: Art, turn: number): Art =>
  art.replace(
    /#(paint|soft)-(\w+)-(\d+)/g,
    (_, kind: string, what: string, angle: string) =>
      `#${kind}-${what}-${(Math.round(Number(angle) - turn) + 720) % 360}`,
  )

/** Moves, scales and turns a drawing; the light stays where it is. */
export const place = (art: Art, x: number, y: number, scale = 1, turn = 0): Art =>
  `<g transform="translate(${x} ${y}) rotate(${turn}) scale(${scale})">${turn ? relight(art, turn) : art}</g>`

interface VectorSet {
  readonly icons: Readonly<Record<string, { readonly body: string } | undefined>>
}
const vectorSet: VectorSet = JSON.parse(
  readFileSync(
    createRequire(import.meta.url).resolve('@iconify-json/fluent-emoji/icons.json'),
    'utf8',
  ),
)

/** A prop from the vector set, `size` wide, around the point x, y. */
export function prop(name: string, x: number, y: number, size: number, turn = 0): Art {
  const icon = vectorSet.icons[name]
  if (!icon) throw new Error(`The vector set has no "${name}"`)
  const art = icon.body
    .replace(/0 0 0 127 0/g, '0 0 0 1 0') // its hard inner edges would show as steps
    .replace(/id="/g, `id="${name}-`)
    .replace(/url\(#/g, `url(#${name}-`)
    .replace(/href="#/g, `href="#${name}-`)
  return `<g transform="translate(${x} ${y}) rotate(${turn}) scale(${size / 32}) translate(-16 -16)">${art}</g>`
}

/** A soft shadow on the ground, or a glow. */
export const glow = (
  x: number,
  y: number,
  rx: number,
  ry: number,
  color: string,
  opacity = 0.5,
): Art =>
  `<ellipse cx="${x}" cy="${y}" rx="${rx}" ry="${ry}" fill="url(#glow-${color.slice(1)})" opacity="${opacity}"/>`

const glowPaint = (color: string): Art =>
  `<radialGradient id="glow-${color}"><stop stop-color="#${color}"/><stop offset=".55" stop-color="#${color}" stop-opacity=".45"/><stop offset="1" stop-color="#${color}" stop-opacity="0"/></radialGradient>`

/** What `paint`, `soft` and `glow` refer to, by kind, color or depth, and the direction of the light. */
function definition(reference: string): Art {
  const [kind, what = '', angle = ''] = reference.split('-')
  if (kind === 'glow') return glowPaint(what)
  const radians = (Number(angle) * Math.PI) / 180
  const [x, y] = [Math.cos(radians), Math.sin(radians)]
  if (kind === 'paint') {
    const color = `#${what}`
    return `<linearGradient id="${reference}" x1="${0.5 + x / 2}" y1="${0.5 + y / 2}" x2="${0.5 - x / 2}" y2="${0.5 - y / 2}"><stop stop-color="${mix(color, '#ffffff', 0.16)}"/><stop offset=".5" stop-color="${color}"/><stop offset="1" stop-color="${mix(color, SHADE, 0.14)}"/></linearGradient>`
  }
  const s = Number(what)
  const edge = (name: string, blur: number, shift: number, color: string, opacity: number) =>
    `<feGaussianBlur in="SourceAlpha" stdDeviation="${blur}"/><feOffset dx="${(x * shift).toFixed(2)}" dy="${(y * shift).toFixed(2)}" result="m"/><feFlood flood-color="${color}" flood-opacity="${opacity}"/><feComposite in2="m" operator="out"/><feComposite in2="SourceAlpha" operator="in" result="${name}"/>`
  return [
    `<filter id="${reference}" x="-6%" y="-6%" width="112%" height="112%" color-interpolation-filters="sRGB">`,
    edge('shade', s, s * 1.1, SHADE, 0.5),
    edge('light', s * 0.6, -s * 0.75, '#ffffff', 0.5),
    edge('rim', s * 0.28, s * 0.26, '#ff9ad5', 0.3),
    `<feBlend in="shade" in2="SourceGraphic" mode="multiply" result="a"/><feBlend in="light" in2="a" mode="soft-light" result="b"/><feBlend in="rim" in2="b" mode="screen"/>`,
    `</filter>`,
  ].join('')
}

export const picture = (width: number, height: number, ...parts: Art[]): Picture => ({
  width,
  height,
  art: parts.join(''),
})

/** The paints, lights and glows that `art` refers to. */
export const definitions = (art: Art): Art => {
  const references = [...art.matchAll(/url\(#((?:paint|soft|glow)-[\w-]+)\)/g)].map(
    ([, reference = '']) => reference,
  )
  return [...new Set(references)].map(definition).join('')
}

/** The picture with its lowest quarter melting away, for cards that write over it. */
export const melting = ({ width, height, art }: Picture): Picture =>
  picture(
    width,
    height,
    `<defs><linearGradient id="melt" x1="0" y1="0" x2="0" y2="1"><stop offset=".74" stop-color="#ffffff"/><stop offset=".98" stop-color="#ffffff" stop-opacity="0"/></linearGradient><mask id="melts" maskUnits="userSpaceOnUse" x="${-width}" y="0" width="${3 * width}" height="${height}"><rect x="${-width}" width="${3 * width}" height="${height}" fill="url(#melt)"/></mask></defs><g mask="url(#melts)">${art}</g>`,
  )
