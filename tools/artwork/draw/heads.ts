// The heads of the cast, about 300 wide, drawn around their middle. One skull, one kind of eye and one light make them a family.
import {
  type Art,
  body,
  both,
  clipped,
  each,
  flat,
  glow,
  limb,
  line,
  mark,
  type Outline,
  oval,
  solid,
} from './kit'

const INK = '#33203f'

/** The common skull: `w` and `h` are half its size, `jaw` how full its cheeks are. */
export const skull = (w = 150, h = 128, jaw = 1) => {
  const c = w * jaw
  return `M0 ${-h}C${w * 0.6} ${-h} ${c} ${-h * 0.46} ${c} ${h * 0.18}C${c} ${h * 0.74} ${c * 0.62} ${h} 0 ${h}C${-c * 0.62} ${h} ${-c} ${h * 0.74} ${-c} ${h * 0.18}C${-c} ${-h * 0.46} ${-w * 0.6} ${-h} 0 ${-h}z`
}

const openEye = (x: number, y: number, r = 19, ink = INK) =>
  (ink === INK ? '' : mark(oval(x, y, r + 5, r * 1.3 + 5), ink)) +
  mark(oval(x, y, r, r * 1.3), INK) +
  mark(oval(x + r * 0.15, y + r * 0.62, r * 0.62, r * 0.5), '#7d5aa0', 0.75) +
  mark(oval(x - r * 0.3, y - r * 0.52, r * 0.4, r * 0.44), '#ffffff') +
  mark(oval(x + r * 0.36, y + r * 0.32, r * 0.17), '#ffffff', 0.9)

const eyeKinds = {
  open: openEye,
  happy: (x: number, y: number, r = 19, ink = INK) =>
    line(
      `M${x - r * 1.1} ${y + r * 0.5}Q${x} ${y - r * 1.5} ${x + r * 1.1} ${y + r * 0.5}`,
      ink,
      r * 0.55,
    ),
  closed: (x: number, y: number, r = 19, ink = INK) =>
    line(
      `M${x - r * 1.2} ${y - r * 0.2}Q${x} ${y + r * 1.3} ${x + r * 1.2} ${y - r * 0.2}`,
      ink,
      r * 0.5,
    ),
  none: () => '',
}

const mouths = {
  cat: line('M-22 0Q-11 17 0 0Q11 17 22 0', INK, 8),
  smile: line('M-24 0Q0 24 24 0', INK, 8),
  open:
    mark('M-34 -4Q0 8 34 -4Q34 40 0 42Q-34 40 -34 -4z', '#5b1531') +
    clipped('M-34 -4Q0 8 34 -4Q34 40 0 42Q-34 40 -34 -4z', mark(oval(2, 40, 24, 18), '#ff6f91')),
  sad: line('M-22 12Q0 -12 22 12', INK, 8),
  oh: mark(oval(0, 8, 11, 13), '#5b1531'),
  smirk: line('M-26 4Q6 22 32 -8', INK, 8),
  grin:
    mark('M-46 -8Q0 14 50 -16Q48 40 4 42Q-38 38 -46 -8z', '#5b1531') +
    clipped(
      'M-46 -8Q0 14 50 -16Q48 40 4 42Q-38 38 -46 -8z',
      mark('M-50 -14Q0 10 54 -20L52 4Q0 30 -48 10z', '#ffffff'),
      mark(oval(4, 44, 26, 14), '#ff6f91'),
    ),
  none: '',
}

type Eye = keyof typeof eyeKinds
export interface Face {
  /** One kind for both, or two for the left and the right. */
  readonly eyes?: Eye | readonly [left: Eye, right: Eye]
  readonly mouth?: keyof typeof mouths
  /** From the middle of the face to the middle of an eye. */
  readonly gap?: number
  readonly eyeY?: number
  readonly mouthY?: number
  readonly size?: number
  readonly blush?: string
  /** Color of lines on dark fur. */
  readonly ink?: string
}

function features({
  eyes = 'open',
  mouth = 'cat',
  gap = 62,
  eyeY = 0,
  mouthY = 58,
  size = 19,
  blush = '#ff7d9c',
  ink = INK,
}: Face) {
  const [left, right] = typeof eyes === 'string' ? [eyes, eyes] : eyes
  return (
    both((s) => glow(s * (gap + 34), eyeY + 43, 40, 27, blush, 0.75)) +
    eyeKinds[left](-gap, eyeY, size, ink) +
    eyeKinds[right](gap, eyeY, size, ink) +
    `<g transform="translate(0 ${mouthY})">${mouths[mouth]}</g>`
  )
}

const nose = (y: number, w = 17, color = INK) =>
  mark(
    `M${-w} ${y - w * 0.5}Q0 ${y - w * 0.95} ${w} ${y - w * 0.5}Q${w * 0.9} ${y + w * 0.4} 0 ${y + w * 0.75}Q${-w * 0.9} ${y + w * 0.4} ${-w} ${y - w * 0.5}z`,
    color,
  ) + mark(oval(-w * 0.3, y - w * 0.35, w * 0.32, w * 0.17), '#ffffff', 0.6)

const roundEars = (x: number, y: number, r: number, color: string, inner: string) =>
  both((s) => solid(oval(s * x, y, r), color, 12) + flat(oval(s * (x - 4), y + 6, r * 0.58), inner))

const pointedEars = (color: string, inner: string, tip = 'none', lean = 0) =>
  both((s) => {
    const d = `M${s * 38} -96C${s * 58} -150 ${s * (96 + lean)} -196 ${s * (122 + lean)} -194C${s * (146 + lean)} -186 ${s * 152} -110 ${s * 138} -34z`
    return (
      body(
        12,
        flat(d, color),
        clipped(d, mark(`M${s * 40} -230h${s * 140}v62l${s * -60} 10z`, tip)),
      ) +
      flat(
        `M${s * 72} -98C${s * 82} -136 ${s * (104 + lean)} -162 ${s * (114 + lean)} -160C${s * (126 + lean)} -152 ${s * 126} -104 ${s * 118} -64z`,
        inner,
      )
    )
  })

/** The skull with patches of other colors, rounded together. */
const furred = (d: Outline, color: string, ...patches: Art[]) =>
  body(26, flat(d, color), clipped(d, ...patches))

/** The fox in two parts, so that his face can turn on his head. */
export const foxFur =
  pointedEars('#f4702a', '#ffd9c2', '#4a2748', 6) +
  furred(
    'M0 -122C86 -122 138 -66 150 6C158 34 178 44 188 58C160 104 74 128 0 128C-74 128 -160 104 -188 58C-178 44 -158 34 -150 6C-138 -66 -86 -122 0 -122z',
    '#f77b2c',
    mark(
      'M-200 20C-140 20 -96 10 -60 30C-34 44 -20 20 0 12C20 20 34 44 60 30C96 10 140 20 200 20V160H-200z',
      '#fff4ea',
    ),
  )
export const foxFace = (face: Face) => features({ eyeY: -8, mouthY: 68, ...face }) + nose(44, 20)

const animals = {
  none: (face: Face) => features(face),
  fox: (face: Face) => foxFur + foxFace(face),
  raccoon(face: Face) {
    const d = skull(152, 122, 1.06)
    return (
      both(
        (s) =>
          solid(oval(s * 108, -98, 44, 46), '#8d88a6', 12) +
          flat(oval(s * 104, -90, 24, 27), '#f3ecff'),
      ) +
      furred(
        d,
        '#a9a4c0',
        mark('M-180 -8C-120 -70 -40 -64 0 -34C40 -64 120 -70 180 -8V140H-180z', '#fbf6ff'),
        both((s) =>
          mark(
            `M${s * 18} 18C${s * 24} -44 ${s * 96} -50 ${s * 170} 4C${s * 160} 60 ${s * 66} 66 ${s * 18} 18z`,
            '#4b4263',
          ),
        ),
      ) +
      features({ eyeY: 4, mouthY: 72, ink: '#efe6ff', ...face }) +
      nose(50, 19)
    )
  },
  panda(face: Face) {
    return (
      roundEars(112, -98, 50, '#3c3354', '#5a4d78') +
      furred(skull(156, 126, 1.04), '#fbf7ff') +
      both(
        (s) =>
          `<g transform="rotate(${s * 24} ${s * 64} 6)">${flat(oval(s * 64, 8, 37, 47), '#3c3354')}</g>`,
      ) +
      features({ eyeY: 2, mouthY: 66, ink: '#efe6ff', ...face }) +
      nose(46, 18)
    )
  },
  bear(face: Face) {
    return (
      roundEars(114, -96, 48, '#9a5a36', '#f0b184') +
      furred(skull(154, 126, 1.02), '#a8643c') +
      solid(oval(0, 54, 66, 50), '#ffdcb8', 12) +
      features({ eyeY: -10, mouthY: 58, gap: 66, ...face }) +
      nose(30, 21)
    )
  },
  lion(face: Face) {
    const mane =
      'M' +
      Array.from({ length: 13 }, (_, i) => {
        const a = (i / 12) * 2 * Math.PI - Math.PI / 2
        const q = (r: number, b: number) =>
          `${(r * 1.06 * Math.cos(b)).toFixed(0)} ${(r * Math.sin(b) + 4).toFixed(0)}`
        return i ? `Q${q(236, a - Math.PI / 12)} ${q(172, a)}` : q(172, a)
      }).join('')
    return (
      solid(mane, '#8c3d1f', 26) +
      roundEars(104, -98, 38, '#ffc14a', '#ff9a6b') +
      furred(skull(136, 116, 1.02), '#ffcb57') +
      solid(oval(0, 56, 60, 42), '#fff0d2', 10) +
      features({ eyeY: -6, mouthY: 60, gap: 58, ...face }) +
      nose(34, 21, '#8c3d1f')
    )
  },
  cat(face: Face, color = '#ffa53d', stripe = '#e86f1c') {
    const d = skull(150, 118, 1.06)
    return (
      pointedEars(color, '#ffc3c9') +
      furred(
        d,
        color,
        both((s) =>
          mark(
            `M${s * 170} 20L${s * 108} 32L${s * 170} 46zM${s * 170} 62L${s * 112} 64L${s * 170} 84z`,
            stripe,
          ),
        ),
        mark('M-40 -130L-30 -78L-16 -130zM-10 -130L0 -66L10 -130zM16 -130L30 -78L40 -130z', stripe),
      ) +
      both((s) => flat(oval(s * 24, 56, 31, 25), '#fff6ec')) +
      features({ eyeY: -2, mouthY: 56, ...face }) +
      nose(38, 14, '#f0527c')
    )
  },
  rabbit(face: Face, color = '#fdf8ff') {
    return (
      both((s) => {
        const ear = limb(`${s * 54} -80, ${s * 68} -150, ${s * 90} -208`, 66, 54)
        return (
          solid(ear, color, 13) +
          flat(limb(`${s * 58} -96, ${s * 70} -150, ${s * 87} -196`, 32, 22), '#ffb3cd')
        )
      }) +
      furred(skull(142, 116, 1.08), color) +
      features({ eyeY: -4, mouthY: 56, ...face }) +
      nose(38, 14, '#f0527c')
    )
  },
  penguin(face: Face) {
    const d = skull(142, 126, 1.04)
    return (
      furred(
        d,
        '#3a3768',
        both((s) => mark(oval(s * 54, 18, 76, 88), '#ffffff')),
        mark(oval(0, 100, 128, 62), '#ffffff'),
      ) +
      features({ eyeY: 0, mouth: 'none', gap: 58, ...face }) +
      solid('M-36 38Q0 18 36 38Q24 74 0 78Q-24 74 -36 38z', '#ffab2e', 8) +
      line('M-26 46Q0 58 26 46', '#c2560f', 5)
    )
  },
  koala(face: Face) {
    return (
      both(
        (s) =>
          solid(oval(s * 142, -62, 66, 64), '#a7aecf', 14) +
          flat(oval(s * 140, -54, 40, 40), '#ffd6e4'),
      ) +
      furred(skull(142, 122, 1.04), '#b3bad9') +
      features({ eyeY: -4, mouthY: 86, gap: 66, ...face }) +
      solid('M-30 -4C-30 -34 30 -34 30 -4C34 30 28 68 0 68C-28 68 -34 30 -30 -4z', '#473b62', 9)
    )
  },
  dog(face: Face) {
    const d = skull(144, 124, 1.02)
    return (
      furred(d, '#fff3e2', mark('M20 -140C60 -90 20 10 74 46C130 60 170 20 170 -140z', '#c9824e')) +
      both((s) =>
        solid(
          `M${s * 88} -108C${s * 150} -136 ${s * 196} -60 ${s * 184} 30C${s * 176} 66 ${s * 136} 62 ${s * 128} 26C${s * 120} -20 ${s * 96} -50 ${s * 88} -108z`,
          '#a45f34',
          12,
        ),
      ) +
      features({ eyeY: -4, mouthY: 62, gap: 58, ...face }) +
      nose(38, 23)
    )
  },
  sheep(face: Face, wool = '#ffb0e0') {
    const puffs =
      '0 -150 74, -92 -126 70, 92 -126 70, -150 -52 68, 150 -52 68, -140 36 54, 140 36 54'
    return (
      both((s) =>
        solid(limb(`${s * 110} 10, ${s * 168} 22, ${s * 206} 54`, 46, 40), '#ffe0cc', 10),
      ) +
      body(
        24,
        each(puffs, (x, y, r) => flat(oval(x, y, r), wool)),
        flat(oval(0, -60, 150, 110), wool),
      ) +
      solid(skull(112, 112, 1), '#fff0e0', 20) +
      body(
        14,
        each('-62 -92 42, 0 -108 50, 62 -92 42', (x, y, r) => flat(oval(x, y, r), wool)),
      ) +
      features({ eyeY: 0, mouthY: 66, gap: 48, ...face }) +
      nose(44, 15, '#e8788c')
    )
  },
  goat(face: Face) {
    return (
      both((s) =>
        solid(limb(`${s * 46} -96, ${s * 62} -142, ${s * 92} -168`, 38, 14), '#d9a86c', 7),
      ) +
      both(
        (s) =>
          solid(limb(`${s * 104} -38, ${s * 166} -30, ${s * 212} 6`, 40, 46), '#f3e4d6', 11) +
          flat(limb(`${s * 130} -30, ${s * 168} -24, ${s * 200} 2`, 16, 22), '#ffb3a8'),
      ) +
      furred(skull(132, 124, 0.98), '#fffaf2') +
      solid(oval(0, 60, 62, 46), '#ffe6d3', 10) +
      features({ eyeY: -8, mouthY: 64, gap: 60, ...face }) +
      nose(42, 14, '#e8788c') +
      solid('M-22 112Q0 124 22 112Q16 162 0 168Q-16 162 -22 112z', '#fffaf2', 8)
    )
  },
  sloth(face: Face) {
    const d = skull(154, 124, 1.04)
    return (
      furred(d, '#9c7458', mark(skull(122, 104, 1.04), '#ffeed6')) +
      both((s) =>
        flat(
          `M${s * 26} -14C${s * 44} -36 ${s * 90} -30 ${s * 134} 28C${s * 118} 50 ${s * 92} 42 ${s * 74} 32C${s * 50} 28 ${s * 26} 18 ${s * 26} -14z`,
          '#7b5443',
        ),
      ) +
      features({ eyeY: 0, mouthY: 62, gap: 58, ...face }) +
      nose(38, 22, '#4d3030') +
      solid(
        'M-60 -118C-40 -150 -10 -150 0 -136C14 -156 48 -148 62 -112C30 -96 -26 -94 -60 -118z',
        '#86614a',
        10,
      )
    )
  },
  duck(face: Face) {
    return (
      solid(
        'M-10 -116C-34 -150 -20 -176 0 -166C-4 -182 24 -186 24 -160C48 -160 40 -124 14 -112z',
        '#ffd23f',
        8,
      ) +
      furred(skull(140, 122, 1.02), '#ffd94f') +
      features({ eyeY: -8, mouth: 'none', gap: 66, ...face }) +
      solid(
        'M-58 40C-40 14 -18 22 0 18C18 22 40 14 58 40C66 64 30 84 0 84C-30 84 -66 64 -58 40z',
        '#ff8a2b',
        9,
      ) +
      line('M-42 48Q0 64 42 48', '#b8470f', 5)
    )
  },
  flamingo(face: Face) {
    return (
      body(
        10,
        each('-34 -128 20 34, 0 -142 22 40, 34 -128 20 34', (x, y, a, b) =>
          flat(oval(x, y, a, b), '#ff5c93'),
        ),
      ) +
      furred(skull(130, 118, 1), '#ff86b0') +
      features({ eyeY: -14, mouth: 'none', gap: 62, blush: '#e8276b', ...face }) +
      body(
        9,
        flat(
          'M-46 22C-26 -2 26 -2 46 22C58 60 40 92 6 118C-4 124 -14 118 -14 106C-18 92 -52 66 -46 22z',
          '#fff1e6',
        ),
        flat(
          'M44 62C34 86 22 104 6 118C-4 124 -14 118 -14 106C-16 98 -26 88 -34 74C-8 84 22 80 44 62z',
          '#3d2a4a',
        ),
      ) +
      both((s) => mark(oval(s * 12, 26, 4, 6), '#c98a8a'))
    )
  },
}

export type Animal = keyof typeof animals

/** `face` chooses eyes and mouth; a fur color may follow for those that take one. */
export function head(animal: Animal, face: Face = {}, fur?: string): Art {
  const draw: (face: Face, fur?: string) => Art = animals[animal]
  return draw(face, fur)
}
