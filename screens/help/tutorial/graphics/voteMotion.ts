import { Easing } from 'react-native-reanimated'
import { colors } from '@/core/palette'
import { at, eased, easeInOut, type Range } from './motion'

export const VOTE_LOOP_MS = 5200
const BOB_SHIFT_X = -68

export const BEATS = {
  cursorIn: [0.01, 0.049],
  cursorRise: [0.01, 0.106],
  cursorPress: [0.106, 0.125],
  cursorRelease: [0.125, 0.144],
  cursorOut: [0.125, 0.193],
  cardPress: [0.106, 0.145],
  cardRelease: [0.145, 0.183],
  voteMarkIn: [0.126, 0.202],
  sideCardsOut: [0.192, 0.251],
  nameBubbleOut: [0.255, 0.293],
  unmask: [0.293, 0.35],
  badgeSettle: [0.35, 0.38],
  bobSlide: [0.388, 0.46],
  winIn: [0.424, 0.452],
  winPop: [0.424, 0.46],
  winSettle: [0.46, 0.497],
} as const satisfies Record<string, Range>

/** Overshoots a little before it rests. */
const bobSlideEase = Easing.bezierFn(0.45, 1.45, 0.8, 1)

export function cursorAt(p: number) {
  'worklet'
  const pressed = eased(p, BEATS.cursorPress) - eased(p, BEATS.cursorRelease)
  return {
    opacity: at(p, BEATS.cursorIn) - at(p, BEATS.cursorOut),
    transform: [{ translateY: -28 * eased(p, BEATS.cursorRise) }, { scale: 1 - 0.04 * pressed }],
  }
}

export function suspectAt(p: number) {
  'worklet'
  const pressed = eased(p, BEATS.cardPress) - eased(p, BEATS.cardRelease)
  return {
    transform: [
      { translateX: BOB_SHIFT_X * bobSlideEase(at(p, BEATS.bobSlide)) },
      { scale: 1 - 0.02 * pressed },
    ],
  }
}

export function sideCardAt(p: number) {
  'worklet'
  return { opacity: 1 - at(p, BEATS.sideCardsOut) }
}

export function nameBubbleAt(p: number) {
  'worklet'
  return { opacity: 1 - eased(p, BEATS.nameBubbleOut) }
}

export function selectionAt(p: number) {
  'worklet'
  return { opacity: eased(p, BEATS.voteMarkIn) }
}

export function checkAt(p: number) {
  'worklet'
  return { opacity: eased(p, BEATS.voteMarkIn) - eased(p, BEATS.unmask) }
}

export function suspectGlowAt(p: number) {
  'worklet'
  return { opacity: eased(p, BEATS.unmask) }
}

export function roleBadgeAt(p: number) {
  'worklet'
  const unmasked = eased(p, BEATS.unmask)
  return {
    opacity: unmasked,
    transform: [{ scale: 0.96 + 0.19 * unmasked - 0.15 * eased(p, BEATS.badgeSettle) }],
  }
}

export function winTextAt(p: number) {
  'worklet'
  return {
    opacity: at(p, BEATS.winIn),
    transform: [{ scale: 0.97 + 0.15 * eased(p, BEATS.winPop) - 0.12 * eased(p, BEATS.winSettle) }],
  }
}

const STAR_APPEAR = 0.0289
const STAR_SETTLE = 0.0562
const STAR_POP_SCALE = 0.3

export interface Star {
  readonly box: number
  readonly size: number
  readonly left: number
  readonly top: number
  readonly baseRotation: number
  readonly rotationDelta: number
  readonly appearAt: number
  readonly color: string
}

const star = (
  [box, size]: readonly [number, number],
  [left, top]: readonly [number, number],
  [baseRotation, rotationDelta]: readonly [number, number],
  appearAt: number,
  color: string,
): Star => ({ box, size, left, top, baseRotation, rotationDelta, appearAt, color })

export const STARS: readonly Star[] = [
  star([15.16, 12], [292.42, 146.42], [18.26, 150], 0.423, colors.pink400),
  star([13.73, 10], [257, 167], [31.12, -180], 0.4519, colors.white),
  star([10.98, 8], [191, 71], [31.12, 180], 0.4807, colors.pink400),
  star([13.6, 11], [219.69, 58.69], [74.04, -150], 0.4624, colors.white),
  star([10.22, 8], [16.56, 69.56], [-19.64, -180], 0.4822, colors.pink400),
  star([16.92, 12], [21.21, 132.21], [49.33, 200], 0.4369, colors.white),
  star([11.16, 8], [16.53, 175.09], [35.59, -180], 0.4648, colors.pink400),
  star([15.34, 12], [33, 39], [-19.64, -160], 0.4455, colors.white),
]

export function starAt(p: number, { appearAt, baseRotation, rotationDelta }: Star) {
  'worklet'
  const appeared = at(p, [appearAt, appearAt + STAR_APPEAR])
  const settled = at(p, [appearAt + STAR_APPEAR, appearAt + STAR_SETTLE])
  const turned = baseRotation + rotationDelta * eased(p, [appearAt, 1])
  return {
    opacity: appeared,
    transform: [
      { rotate: `${turned}deg` },
      { scale: 1 + STAR_POP_SCALE * (easeInOut(appeared) - easeInOut(settled)) },
    ],
  }
}
