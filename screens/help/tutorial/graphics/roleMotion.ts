import { at, eased, type Range } from './motion'

export const ROLE_LOOP_MS = 5000
const CARD_RAISE = 63
const RIPPLE_MAX_SCALE = 2.9

interface Ripple {
  readonly scale: Range
  readonly fade: Range
}

/** When a finger lifts a card, holds it and lets go. */
export interface CardPhase {
  readonly up: Range
  readonly down: Range
  readonly cursorIn: Range
  readonly cursorOut: Range
  readonly cursorUp: Range
  readonly ripples: readonly [Ripple, Ripple]
}

export const LEFT_CARD: CardPhase = {
  up: [0.019, 0.139],
  down: [0.321, 0.409],
  cursorIn: [0, 0.031],
  cursorOut: [0.322, 0.38],
  cursorUp: [0.02, 0.14],
  ripples: [
    { scale: [0.129, 0.239], fade: [0.199, 0.239] },
    { scale: [0.239, 0.35], fade: [0.31, 0.35] },
  ],
}

export const RIGHT_CARD: CardPhase = {
  up: [0.459, 0.579],
  down: [0.761, 0.849],
  cursorIn: [0.44, 0.471],
  cursorOut: [0.762, 0.82],
  cursorUp: [0.46, 0.58],
  ripples: [
    { scale: [0.569, 0.68], fade: [0.64, 0.68] },
    { scale: [0.68, 0.791], fade: [0.751, 0.791] },
  ],
}

export function faceAt(p: number, { up, down }: CardPhase) {
  'worklet'
  return { transform: [{ translateY: -CARD_RAISE * (eased(p, up) - eased(p, down)) }] }
}

export function faceGlowAt(p: number, { up, down }: CardPhase) {
  'worklet'
  return { opacity: at(p, up) - at(p, down) }
}

export function cursorAt(p: number, { cursorIn, cursorOut, cursorUp }: CardPhase) {
  'worklet'
  return {
    opacity: at(p, cursorIn) - at(p, cursorOut),
    transform: [{ translateY: -CARD_RAISE * eased(p, cursorUp) }],
  }
}

export function rippleAt(p: number, { scale, fade }: Ripple) {
  'worklet'
  return { opacity: 1 - at(p, fade), transform: [{ scale: RIPPLE_MAX_SCALE * eased(p, scale) }] }
}
