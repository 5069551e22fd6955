// Bodies for the heads: small, round and soft. A figure stands around x = 0; its ground is at y = 780.
import {
  type Art,
  body,
  box,
  clipped,
  flat,
  limb,
  mark,
  mix,
  oval,
  place,
  points,
  solid,
  type Way,
} from './kit'

/** The head and all it wears, `scale` larger above the neck: large heads still read in the smallest avatars. */
export const large = (scale: number, ...parts: Art[]) =>
  place(parts.join(''), 0, +(412 * (1 - scale)).toFixed(1), scale)

/** A torso from `top` to `bottom`, with half widths at shoulders and hips. Further parts are cut to its outline. */
export function torso(
  color: string,
  { top = 400, bottom = 650, shoulders = 84, hips = 104 } = {},
  ...patches: Art[]
) {
  const m = (top + bottom) / 2
  const d = `M${-shoulders} ${top + 50}C${-shoulders} ${top - 10} ${shoulders} ${top - 10} ${shoulders} ${top + 50}C${shoulders + 8} ${m} ${hips} ${m} ${hips} ${bottom - 52}C${hips} ${bottom + 16} ${-hips} ${bottom + 16} ${-hips} ${bottom - 52}C${-hips} ${m} ${-shoulders - 8} ${m} ${-shoulders} ${top + 50}z`
  return body(20, flat(d, color), clipped(d, ...patches))
}

/** An arm along the points of `way` in a sleeve, with a paw and, when given, a cuff. */
export function arm(
  way: Way,
  sleeve: string,
  paw: string,
  { width = 52, cuff }: { width?: number; cuff?: string } = {},
) {
  const [[px, py] = [0, 0], [x, y] = [0, 0]] = points(way).slice(-2)
  const angle = (Math.atan2(y - py, x - px) * 180) / Math.PI
  const ahead = (d: number): [number, number] => [
    x + Math.cos((angle * Math.PI) / 180) * d,
    y + Math.sin((angle * Math.PI) / 180) * d,
  ]
  const [hx, hy] = ahead(cuff ? 30 : 15)
  const [cx, cy] = ahead(8)
  return (
    solid(oval(hx, hy, width * 0.52), paw, 9) +
    solid(limb(way, width, width * 0.92), sleeve, 11) +
    (cuff
      ? place(
          solid(box(-12, -width * 0.54, 24, width * 1.08, 11), cuff, 5),
          cx,
          cy,
          1,
          Math.round(angle),
        )
      : '')
  )
}

/** A leg along the points of `way` with a shoe pointing to `toe` (1 right, -1 left). */
export function leg(
  way: Way,
  trouser: string,
  shoe: string,
  { width = 66, toe = 1, sole = mix(shoe, '#ffffff', 0.75) } = {},
) {
  const [[x, y] = [0, 0]] = points(way).slice(-1)
  return solid(limb(way, width, width * 0.86), trouser, 12) + boot(x, y + 6, shoe, toe, sole)
}

export function boot(
  x: number,
  y: number,
  color: string,
  toe = 1,
  sole = mix(color, '#ffffff', 0.75),
) {
  const X = (v: number) => x + v * toe
  const d = `M${X(-36)} ${y - 22}C${X(-30)} ${y - 44} ${X(26)} ${y - 44} ${X(32)} ${y - 18}C${X(62)} ${y - 16} ${X(74)} ${y + 2} ${X(72)} ${y + 24}H${X(-36)}z`
  return body(10, flat(d, color), clipped(d, mark(`M${x - 100} ${y + 10}h200v40h-200z`, sole)))
}
