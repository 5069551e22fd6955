import { frames, sceneSizes } from './frames'
import { type Motion, picture, type Scene, type StrokePart } from './scene'
import type { Key, Track } from './track'

const PASS_MS = 6600
const WIPED_FROM = 6100
const PENCIL_TIP = [18, 51] as const
const LINE_WIDTH = 7

type Point = readonly [x: number, y: number]

/** Points along an arc around x, y; angles in turns, 0 at the top, clockwise; the radius may change on the way. */
function arc(
  x: number,
  y: number,
  radius: readonly [number, number],
  turns: readonly [number, number],
) {
  const steps = 60
  return Array.from({ length: steps + 1 }, (_, i): Point => {
    const share = i / steps
    const angle = (turns[0] + (turns[1] - turns[0]) * share) * 2 * Math.PI
    const r = radius[0] + (radius[1] - radius[0]) * share
    return [x + Math.sin(angle) * r, y - Math.cos(angle) * r]
  })
}

interface Turn {
  readonly from: number
  readonly to: number
  readonly color: string
  readonly line: readonly Point[]
}

const cone: Turn = {
  from: 500,
  to: 1500,
  color: '#ff9a1f',
  line: [
    [68, 172],
    [104, 240],
    [140, 172],
    [68, 172],
  ],
}
const scoop: Turn = {
  from: 2200,
  to: 3200,
  color: '#ff4d8f',
  line: arc(104, 169, [37, 37], [-0.25, 0.25]),
}
/** The imposter's, who has no idea. */
const guess: Turn = {
  from: 4200,
  to: 5300,
  color: '#7b4bff',
  line: arc(172, 200, [22, 2], [-0.4, 1.5]),
}
const turns = [cone, scoop, guess]

/** Each point of a turn's line with the moment at which the pencil gets there. */
function timed({ from, to, line }: Turn) {
  let length = 0
  const lengths = line.map(([x, y], i) => {
    const [x0, y0] = line[i - 1] ?? [x, y]
    length += Math.hypot(x - x0, y - y0)
    return length
  })
  const points = line.map(([x, y], i) => ({
    x,
    y,
    ms: from + ((to - from) * (lengths[i] ?? 0)) / length,
  }))
  return { points, length }
}

function stroke(turn: Turn): StrokePart {
  return {
    kind: 'stroke',
    path: `M${turn.line.map(([x, y]) => `${x.toFixed(1)} ${y.toFixed(1)}`).join('L')}`,
    length: timed(turn).length,
    color: turn.color,
    width: LINE_WIDTH,
    drawn: [
      [turn.from, 0],
      [turn.to, 1, 'linear'],
    ],
    opacity: [
      [WIPED_FROM, 1],
      [PASS_MS - 100, 0],
    ],
  }
}

/** The pencil follows every line and glides from one to the next. */
function pencilTrack(axis: 'x' | 'y'): Track {
  const tip = PENCIL_TIP[axis === 'x' ? 0 : 1]
  return turns.flatMap((turn) =>
    timed(turn).points.map(
      (point, i): Key => [point.ms, point[axis] - tip, i ? 'linear' : 'smooth'],
    ),
  )
}

/** Whose turn it is looks up over the paper. */
const upFor = ({ from, to }: Turn): Motion => ({
  y: [
    [from - 350, 12],
    [from - 100, -6],
    [from + 40, 0],
    [to, 0],
    [to + 300, 12],
  ],
})

/** Three friends draw on one sheet, a line each. */
export const drawing: Scene = {
  size: sceneSizes.drawing,
  stands: 'middle',
  opening: { from: 0, end: PASS_MS, again: 0, best: 5300 },
  parts: [
    picture(require('@/assets/images/scenes/drawing-panda.png'), frames.drawing.panda, upFor(cone)),
    picture(require('@/assets/images/scenes/drawing-cat.png'), frames.drawing.cat, upFor(scoop)),
    picture(require('@/assets/images/scenes/drawing-fox.png'), frames.drawing.fox, upFor(guess)),
    picture(require('@/assets/images/scenes/drawing-paper.png'), frames.drawing.paper),
    ...turns.map(stroke),
    picture(require('@/assets/images/scenes/drawing-pencil.png'), frames.drawing.pencil, {
      x: pencilTrack('x'),
      y: pencilTrack('y'),
      opacity: [
        [cone.from - 300, 0],
        [cone.from, 1],
        [guess.to + 100, 1],
        [guess.to + 400, 0],
      ],
    }),
  ],
}
