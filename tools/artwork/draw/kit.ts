// Drawing tools. Every solid is a plain shape with a `paint` and a `soft` volume: the light always comes from the top left.
import { createRequire } from 'node:module'

const { icons } = createRequire(import.meta.url)('@iconify-json/fluent-emoji/icons.json')

const LIGHT = 235 // degrees, the direction towards the lamp (0 = right, 90 = down)
const SHADE = '#6a1fb0'

const rgb = (hex) => [1, 3, 5].map((i) => parseInt(hex.slice(i, i + 2), 16))
export const mix = (a, b, share) =>
  '#' +
  rgb(a)
    .map((v, i) =>
      Math.round(v + (rgb(b)[i] - v) * share)
        .toString(16)
        .padStart(2, '0'),
    )
    .join('')

export const paint = (colour) => `url(#paint-${colour.slice(1)}-${LIGHT})`
export const soft = (size) => `filter="url(#soft-${size}-${LIGHT})"`

/** A solid: a path in one colour, rounded by light; `size` is how deep the rounding reaches. */
export const solid = (d, colour, size = 14) =>
  `<path d="${d}" fill="${paint(colour)}" ${soft(size)}/>`
/** A flat mark on a solid. */
export const mark = (d, colour, opacity = 1) =>
  `<path d="${d}" fill="${colour}" opacity="${opacity}"/>`
export const line = (d, colour, width) =>
  `<path d="${d}" fill="none" stroke="${colour}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round"/>`
/** Several marks rounded together, as one solid. */
export const body = (size, ...parts) => `<g ${soft(size)}>${parts.join('')}</g>`
export const flat = (d, colour) => `<path d="${d}" fill="${paint(colour)}"/>`

export const oval = (x, y, rx, ry = rx) =>
  `M${x - rx} ${y}a${rx} ${ry} 0 1 0 ${2 * rx} 0a${rx} ${ry} 0 1 0 ${-2 * rx} 0z`
export const box = (x, y, w, h, r) =>
  `M${x + r} ${y}h${w - 2 * r}a${r} ${r} 0 0 1 ${r} ${r}v${h - 2 * r}a${r} ${r} 0 0 1 ${-r} ${r}h${-(w - 2 * r)}a${r} ${r} 0 0 1 ${-r} ${-r}v${-(h - 2 * r)}a${r} ${r} 0 0 1 ${r} ${-r}z`
export const star = (x, y, r, points = 5, inner = 0.5, turn = -90) =>
  'M' +
  Array.from({ length: points * 2 }, (_, i) => {
    const a = ((turn + (i * 180) / points) * Math.PI) / 180
    const q = i % 2 ? r * inner : r
    return `${(x + q * Math.cos(a)).toFixed(1)} ${(y + q * Math.sin(a)).toFixed(1)}`
  }).join('L') +
  'z'

/** '10 20, 30 40' as [[10, 20], [30, 40]]; a list stays as it is. */
export const points = (way) =>
  typeof way !== 'string'
    ? way
    : way.split(',').map((point) =>
        point
          .trim()
          .split(' ')
          .map((value) => (isNaN(value) ? value : +value)),
      )
/** Draws a part for each group of values in `text`: each('10 20 5, 30 40 8', (x, y, r) => ...). */
export const each = (text, part) =>
  points(text)
    .map((values) => part(...values))
    .join('')

/** Outline of an arm, leg or tail along a curve through the points of `way`, `from` wide at its start and `to` at its end. */
export function limb(way, from, to = from) {
  const spots = points(way)
  const at = (t) => {
    const n = spots.length - 1
    const i = Math.min(n - 1, Math.floor(t * n))
    const u = t * n - i
    const [a, b, c, d] = [
      spots[i - 1] ?? spots[i],
      spots[i],
      spots[i + 1],
      spots[i + 2] ?? spots[i + 1],
    ]
    return [0, 1].map(
      (k) =>
        0.5 *
        (2 * b[k] +
          (c[k] - a[k]) * u +
          (2 * a[k] - 5 * b[k] + 4 * c[k] - d[k]) * u * u +
          (3 * b[k] - a[k] - 3 * c[k] + d[k]) * u ** 3),
    )
  }
  const steps = 40
  const left = []
  const right = []
  for (let i = 0; i <= steps; i++) {
    const t = i / steps
    const [x, y] = at(t)
    const [x0, y0] = at(Math.max(0, t - 0.01))
    const [x1, y1] = at(Math.min(1, t + 0.01))
    const length = Math.hypot(x1 - x0, y1 - y0) || 1
    const half = (from + (to - from) * t) / 2
    const nx = (-(y1 - y0) / length) * half
    const ny = ((x1 - x0) / length) * half
    left.push(`${(x + nx).toFixed(1)} ${(y + ny).toFixed(1)}`)
    right.unshift(`${(x - nx).toFixed(1)} ${(y - ny).toFixed(1)}`)
  }
  const round = (r, p) => `A${r / 2} ${r / 2} 0 0 0 ${p}`
  return `M${left.join('L')}${round(to, right[0])}L${right.join('L')}${round(from, left[0])}z`
}

/** The same part on both sides: `part(1)` on the right, `part(-1)` on the left. */
export const both = (part) => part(-1) + part(1)

let clips = 0
export const clipped = (d, ...parts) => {
  const id = `clip-${++clips}`
  return `<clipPath id="${id}"><path d="${d}"/></clipPath><g clip-path="url(#${id})">${parts.join('')}</g>`
}

const relight = (svg, change) =>
  svg.replace(
    /#(paint|soft)-(\w+)-(\d+)/g,
    (_, kind, what, angle) => `#${kind}-${what}-${(Math.round(change(+angle)) + 720) % 360}`,
  )

/** Moves, scales and turns a drawing; the light stays where it is. */
export const place = (svg, x, y, scale = 1, turn = 0) =>
  `<g transform="translate(${x} ${y}) rotate(${turn}) scale(${scale})">${turn ? relight(svg, (a) => a - turn) : svg}</g>`

/** A prop from the vector set, `size` wide, around the point x, y. */
export function prop(name, x, y, size, turn = 0) {
  if (!icons[name]) throw new Error(`The vector set has no "${name}"`)
  const art = icons[name].body
    .replace(/0 0 0 127 0/g, '0 0 0 1 0') // its hard inner edges would show as steps
    .replace(/id="/g, `id="${name}-`)
    .replace(/url\(#/g, `url(#${name}-`)
    .replace(/href="#/g, `href="#${name}-`)
  return `<g transform="translate(${x} ${y}) rotate(${turn}) scale(${size / 32}) translate(-16 -16)">${art}</g>`
}

/** A soft shadow on the ground, or a glow. */
export const glow = (x, y, rx, ry, colour, opacity = 0.5) =>
  `<ellipse cx="${x}" cy="${y}" rx="${rx}" ry="${ry}" fill="url(#glow-${colour.slice(1)})" opacity="${opacity}"/>`

const direction = (angle) => [Math.cos((angle * Math.PI) / 180), Math.sin((angle * Math.PI) / 180)]

function definition(kind, what, angle) {
  if (kind === 'glow')
    return `<radialGradient id="glow-${what}"><stop stop-color="#${what}"/><stop offset=".55" stop-color="#${what}" stop-opacity=".45"/><stop offset="1" stop-color="#${what}" stop-opacity="0"/></radialGradient>`
  const [x, y] = direction(angle)
  if (kind === 'paint') {
    const colour = `#${what}`
    return `<linearGradient id="paint-${what}-${angle}" x1="${0.5 + x / 2}" y1="${0.5 + y / 2}" x2="${0.5 - x / 2}" y2="${0.5 - y / 2}"><stop stop-color="${mix(colour, '#ffffff', 0.16)}"/><stop offset=".5" stop-color="${colour}"/><stop offset="1" stop-color="${mix(colour, SHADE, 0.14)}"/></linearGradient>`
  }
  const s = +what
  const edge = (name, blur, shift, colour, opacity) =>
    `<feGaussianBlur in="SourceAlpha" stdDeviation="${blur}"/><feOffset dx="${(x * shift).toFixed(2)}" dy="${(y * shift).toFixed(2)}" result="m"/><feFlood flood-color="${colour}" flood-opacity="${opacity}"/><feComposite in2="m" operator="out"/><feComposite in2="SourceAlpha" operator="in" result="${name}"/>`
  return (
    `<filter id="soft-${what}-${angle}" x="-6%" y="-6%" width="112%" height="112%" color-interpolation-filters="sRGB">` +
    edge('shade', s, s * 1.1, SHADE, 0.5) +
    edge('light', s * 0.6, -s * 0.75, '#ffffff', 0.5) +
    edge('rim', s * 0.28, s * 0.26, '#ff9ad5', 0.3) +
    `<feBlend in="shade" in2="SourceGraphic" mode="multiply" result="a"/><feBlend in="light" in2="a" mode="soft-light" result="b"/><feBlend in="rim" in2="b" mode="screen"/>` +
    `</filter>`
  )
}

/** A whole picture, `width` by `height` units. */
export const picture = (width, height, ...parts) => ({ width, height, art: parts.join('') })

/** The paints, lights and glows that `art` refers to. */
export const definitions = (art) =>
  [...new Set([...art.matchAll(/url\(#((?:paint|soft|glow)-[\w-]+)\)/g)].map((match) => match[1]))]
    .map((id) => definition(...id.split('-')))
    .join('')
