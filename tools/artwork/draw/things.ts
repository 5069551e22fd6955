// Things that several pictures share: the imposter, the clown, gifts, phones, speech bubbles, sparks.

import { arm, large, leg, torso } from './figures'
import { type Animal, type Face, head } from './heads'
import {
  type Art,
  body,
  both,
  box,
  clipped,
  each,
  flat,
  glow,
  inTurn,
  limb,
  line,
  mark,
  oval,
  place,
  solid,
  star,
} from './kit'

export const spark = (x: number, y: number, r: number, color = '#fff3b0') =>
  solid(star(x, y, r, 4, 0.36), color, r / 6)

export const note = (x: number, y: number, size: number, color: string, turn = 0) =>
  place(
    body(
      5,
      flat(limb('14 26, 14 -40', 9, 9), color),
      flat('M10 -44C30 -40 46 -24 40 0C34 -14 24 -20 10 -22z', color),
      flat(oval(-2, 28, 21, 16), color),
    ),
    x,
    y,
    size,
    turn,
  )

const PAPER_COLORS = ['#ffd23f', '#ff5c93', '#37d3ff', '#7bea5a', '#ffffff']

/** Bits of paper around a middle, always in the same places. */
export const confetti = (x: number, y: number, w: number, h: number, count = 18) =>
  Array.from({ length: count }, (_, i) => {
    const a = i * 2.4
    const r = Math.sqrt((i + 0.5) / count)
    const color = inTurn(PAPER_COLORS, i)
    return place(
      solid(i % 3 ? box(-11, -6, 22, 12, 4) : oval(0, 0, 9), color, 3),
      Math.round(x + Math.cos(a) * r * w),
      Math.round(y + Math.sin(a) * r * h),
      1,
      (i * 47) % 180,
    )
  }).join('')

/** The ways of a right arm; a left one is its mirror image. */
const ARM_WAYS = {
  down: '84 462, 138 540, 134 606',
  hip: '86 462, 164 530, 112 592',
  up: '86 462, 200 440, 248 336',
  wave: '86 462, 190 480, 262 404',
  out: '86 462, 160 520, 230 500',
  chin: '86 470, 166 510, 96 440',
}
type ArmWay = keyof typeof ARM_WAYS

interface Friend {
  readonly face?: Face
  readonly fur?: string
  readonly shirt: string
  readonly paw: string
  readonly trousers?: string
  readonly shoe?: string
  readonly left?: ArmWay
  readonly right?: ArmWay
  /** Drawn over the torso and under the arms. */
  readonly extra?: Art
}

/** A friend standing at x = 0 with the ground at y = 780; `left` and `right` are the ways of the arms. */
export function friend(
  animal: Animal,
  {
    face,
    fur,
    shirt,
    paw,
    trousers = '#4b3f9e',
    shoe = '#ffffff',
    left = 'down',
    right = 'down',
    extra = '',
  }: Friend,
) {
  const limbs = (way: ArmWay, side: 1 | -1) =>
    arm(side > 0 ? ARM_WAYS[way] : ARM_WAYS[way].replace(/(\d+) /g, '-$1 '), shirt, paw)
  const over = (way: ArmWay) => way === 'chin'
  return (
    leg('-50 620, -56 690, -58 742', trousers, shoe, { toe: -1 }) +
    leg('50 620, 56 690, 58 742', trousers, shoe) +
    torso(shirt, { top: 400, bottom: 660 }) +
    extra +
    (over(left) ? '' : limbs(left, -1)) +
    (over(right) ? '' : limbs(right, 1)) +
    large(1.2, place(head(animal, face, fur), 0, 286, 1.1)) +
    (over(left) ? limbs(left, -1) : '') +
    (over(right) ? limbs(right, 1) : '')
  )
}

/** Head and shoulders around x = 0, in a shirt. */
export const bust = (animal: Animal, face: Face, shirt: string, depth = 420, fur?: string) =>
  solid(`M-70 90C-170 104 -210 150 -220 ${depth}H220C210 150 170 104 70 90z`, shirt, 20) +
  place(head(animal, face, fur), 0, 0, 1.06)

export const hat =
  solid(
    'M-92 -92C-104 -190 -74 -236 -40 -226C-20 -220 -10 -206 4 -206C18 -206 30 -224 52 -224C88 -222 104 -180 92 -92z',
    '#4a2f8f',
    14,
  ) +
  solid('M-96 -126C-40 -104 40 -104 96 -126L98 -84H-98z', '#ff3f6c', 6) +
  solid(
    'M-186 -92C-150 -116 -100 -104 0 -98C100 -104 150 -116 186 -92C196 -60 110 -44 0 -44C-110 -44 -196 -60 -186 -92z',
    '#5a3aa8',
    11,
  )

export const darkGlasses =
  solid(
    'M-132 -34C-70 -52 -26 -46 0 -34C26 -46 70 -52 132 -34C138 26 104 52 66 48C32 44 18 20 0 -8C-18 20 -32 44 -66 48C-104 52 -138 26 -132 -34z',
    '#241836',
    8,
  ) +
  both(
    (s) =>
      mark(
        `M${s * 66 - 34} 6L${s * 66 - 4} -34H${s * 66 + 14}L${s * 66 - 22} 20z`,
        '#c9a4ff',
        0.6,
      ) +
      mark(
        `M${s * 66 + 4} 6L${s * 66 + 28} -30H${s * 66 + 36}L${s * 66 + 10} 14z`,
        '#c9a4ff',
        0.45,
      ),
  )

/** The imposter: a fox with a hat and dark glasses. */
export const imposterHead = (mouth: Face['mouth'] = 'grin') =>
  place(head('fox', { eyes: 'none', mouth, mouthY: 74 }), 0, 0) +
  darkGlasses +
  place(hat, 4, 8, 1, 5)

/** His coat, from the neck down to `depth`, around x = 0. */
export const coat = (depth: number) =>
  solid(`M-70 96C-170 110 -214 150 -226 ${depth}H226C214 150 170 110 70 96z`, '#4a2f8f', 20) +
  solid(`M0 150L-40 ${depth}H40z`, '#fff4ea', 6) +
  mark(`M-14 152H14L20 ${depth}H-20z`, '#ff3f6c') +
  both((s) =>
    solid(
      `M${s * 112} 66C${s * 150} 96 ${s * 152} 130 ${s * 136} 176L${s * 8} 190L${s * 60} 130z`,
      '#6a45c4',
      9,
    ),
  )

export const clownHead =
  both((s) =>
    body(
      13,
      flat(oval(s * 146, -50, 50), '#37c8ff'),
      flat(oval(s * 168, 10, 52), '#ff5cae'),
      flat(oval(s * 136, 62, 42), '#ffd23f'),
    ),
  ) +
  solid(
    'M-124 -10C-130 -90 -80 -130 0 -130C80 -130 130 -90 124 -10C128 70 80 118 0 118C-80 118 -128 70 -124 -10z',
    '#fff1e4',
    24,
  ) +
  both((s) => mark(star(s * 54, -16, 50, 4, 0.44), s < 0 ? '#37c8ff' : '#ff5cae', 0.85)) +
  place(
    head('none', { eyes: ['open', 'happy'], mouth: 'none', gap: 54, eyeY: -14, blush: '#ff5c7a' }),
    0,
    0,
  ) +
  mark('M-66 40Q0 66 66 40Q60 100 0 100Q-60 100 -66 40z', '#ff5c7a') +
  place(
    head('none', { eyes: 'none', mouth: 'open', blush: '#ffffff', mouthY: 0 }).replace(
      /<ellipse[^>]*>/g,
      '',
    ),
    0,
    52,
    1.15,
  ) +
  solid(oval(0, 20, 28), '#ff3f4f', 9) +
  mark(oval(-9, 10, 8, 6), '#ffffff', 0.8) +
  place(
    solid('M-56 0L6 -134L62 0Q0 26 -56 0z', '#7b4bff', 10) +
      mark(oval(-10, -24, 10), '#ffd23f') +
      mark(oval(22, -34, 9), '#37d3ff') +
      mark(oval(6, -78, 8), '#ff5cae') +
      solid(oval(6, -136, 22), '#ffd23f', 7),
    26,
    -112,
    1,
    12,
  )

export const ruff = (y: number) =>
  body(
    12,
    ...[-3, 3, -2, 2, -1, 1, 0].map((i) =>
      flat(oval(i * 40, y - Math.abs(i) * 6, 36, 34), i % 2 ? '#ffd23f' : '#ff5cae'),
    ),
  )

/** A steel spring from `top` to `bottom` around x = 0. */
export const spring = (top: number, bottom: number, r: number, turns = 5) => {
  const step = (bottom - top) / turns
  const coil = Array.from({ length: turns }, (_, i) => top + i * step)
  return (
    coil
      .map((y) =>
        solid(
          limb(`${r} ${y + step * 0.5}, 0 ${y + step * 0.18}, ${-r} ${y + step * 0.5}`, 26, 26),
          '#8f86b5',
          6,
        ),
      )
      .join('') +
    coil
      .map((y) =>
        solid(
          limb(
            `${-r} ${y + step * 0.5}, 0 ${y + step * 1.02}, ${r} ${y + step * 0.5 + step * 0.5}`,
            28,
            28,
          ),
          '#e6e0fa',
          8,
        ),
      )
      .join('')
  )
}

const bow = (color: string) =>
  both(
    (s) =>
      solid(
        `M0 0C${s * 20} -90 ${s * 150} -130 ${s * 170} -60C${s * 180} 0 ${s * 70} 20 0 0z`,
        color,
        13,
      ) +
      mark(
        `M${s * 26} -14C${s * 50} -60 ${s * 110} -80 ${s * 128} -50C${s * 130} -20 ${s * 70} -6 ${s * 26} -14z`,
        '#b3470a',
        0.28,
      ),
  ) + solid(oval(0, -6, 34, 30), color, 9)

/** A gift box around x = 0 with its foot at y = 300. */
export const giftBox =
  solid(box(-210, 0, 420, 300, 34), '#8a4dff', 24) +
  each('-140 90, -120 220, 130 110, 150 236, -70 160, 76 190', (x, y) =>
    mark(star(x, y, 20, 5), '#c9a6ff', 0.8),
  ) +
  solid(box(-36, 0, 72, 300, 6), '#ffc233', 10)
export const giftLid =
  solid(box(-238, -76, 476, 104, 30), '#a066ff', 16) +
  solid(box(-40, -76, 80, 104, 6), '#ffd04f', 9) +
  place(bow('#ffc233'), 0, -76)

export const partyHat = (color: string, dots: string) =>
  solid('M-62 0L0 -150L62 0Q0 28 -62 0z', color, 10) +
  mark(oval(-18, -26, 11), dots) +
  mark(oval(22, -44, 10), dots) +
  mark(oval(-2, -86, 8), dots) +
  solid(oval(0, -150, 24), dots, 7)

export const speech = (
  x: number,
  y: number,
  w: number,
  h: number,
  color = '#ffffff',
  tail = -1,
) => {
  const foot = x + tail * w * 0.2
  return solid(
    `M${x - w / 2} ${y}C${x - w / 2} ${y - h * 0.66} ${x + w / 2} ${y - h * 0.66} ${x + w / 2} ${y}C${x + w / 2} ${y + h * 0.4} ${x + w * 0.2} ${y + h * 0.5} ${foot + w * 0.08} ${y + h * 0.49}C${foot} ${y + h * 0.62} ${foot + tail * w * 0.08} ${y + h * 0.72} ${foot + tail * w * 0.16} ${y + h * 0.74}C${foot + tail * w * 0.06} ${y + h * 0.6} ${foot - w * 0.06} ${y + h * 0.52} ${foot - w * 0.08} ${y + h * 0.46}C${x - w * 0.4} ${y + h * 0.4} ${x - w / 2} ${y + h * 0.24} ${x - w / 2} ${y}z`,
    color,
    Math.min(w, h) * 0.07,
  )
}

export const phone = (x: number, y: number, w: number, h: number, screen = '', turn = 0) =>
  place(
    solid(box(-w / 2, -h / 2, w, h, w * 0.16), '#3a2a73', 12) +
      flat(box(-w / 2 + w * 0.06, -h / 2 + w * 0.06, w * 0.88, h - w * 0.12, w * 0.11), '#7b5cff') +
      clipped(
        box(-w / 2 + w * 0.06, -h / 2 + w * 0.06, w * 0.88, h - w * 0.12, w * 0.11),
        screen,
        mark(`M${-w / 2} ${-h * 0.1}L${w * 0.1} ${-h / 2}H${-w / 2}z`, '#ffffff', 0.16),
      ) +
      mark(box(-w * 0.14, -h / 2 + w * 0.1, w * 0.28, w * 0.05, w * 0.025), '#2a1d57'),
    x,
    y,
    1,
    turn,
  )

/** A made-up code of squares; nothing can be scanned from it. */
export const codeSquares = (x: number, y: number, size: number, ink = '#2d1b5e') => {
  const u = size / 9
  const eye = (cx: number, cy: number) =>
    mark(box(x + cx * u, y + cy * u, 3 * u, 3 * u, u * 0.7), ink) +
    mark(box(x + (cx + 0.6) * u, y + (cy + 0.6) * u, 1.8 * u, 1.8 * u, u * 0.4), '#ffffff') +
    mark(box(x + (cx + 1) * u, y + (cy + 1) * u, u, u, u * 0.2), ink)
  const dots =
    '4 0, 4 2, 5 1, 0 4, 2 4, 3 5, 4 4, 5 5, 6 4, 8 4, 4 6, 5 7, 4 8, 6 6, 7 7, 8 6, 6 8, 8 8, 1 5, 7 5'
  return (
    eye(0, 0) +
    eye(6, 0) +
    eye(0, 6) +
    each(dots, (a, b) =>
      mark(box(x + (a + 0.06) * u, y + (b + 0.06) * u, u * 0.88, u * 0.88, u * 0.25), ink),
    )
  )
}

/** A white glove pointing up, its finger tip at 0, 0. */
export const pointer =
  solid(box(-34, 244, 168, 50, 22), '#ff3f8e', 9) +
  solid(limb('-78 132, -46 178, 0 214', 46, 60), '#ffffff', 9) +
  solid(
    'M-30 110C-30 90 130 96 136 130C144 190 132 252 108 256H-6C-34 240 -34 170 -30 110z',
    '#ffffff',
    13,
  ) +
  each('120 122 40, 84 108 46, 44 100 48', (x, y, w) =>
    solid(limb(`${x} ${y}, ${x - 2} ${y + 44}`, w, w - 4), '#ffffff', 8),
  ) +
  solid(limb('0 27, 0 150', 54, 56), '#ffffff', 9)

export const shadow = (x: number, y: number, rx: number) =>
  glow(x, y, rx, rx * 0.12, '#1a0838', 0.5)

export const question = (x: number, y: number, size: number, color: string, turn = 0) =>
  place(
    solid(
      'M-46 -52C-44 -110 50 -112 52 -50C54 -8 20 -8 18 22H-16C-18 -22 16 -20 16 -50C16 -70 -10 -70 -12 -48z',
      color,
      9,
    ) + solid(oval(1, 56, 21), color, 7),
    x,
    y,
    size,
    turn,
  )

/** A star drawn by hand. */
export const doodle = (x: number, y: number, r: number) =>
  mark(star(x, y, r, 5, 0.5), '#ffe28a') + line(star(x, y, r, 5, 0.5), '#ff8a2b', r * 0.17)

export const ribbon =
  solid(
    'M0 0C-30 -60 -90 -60 -90 -10C-90 40 -30 40 0 0zM0 0C30 -60 90 -60 90 -10C90 40 30 40 0 0z',
    '#ff5cae',
    8,
  ) + solid(oval(0, 0, 20), '#ff86c4', 5)
