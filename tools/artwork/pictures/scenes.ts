// The parts of the moving scenes. Each is drawn where it lies in its scene and then cut out along its frame.
import { type Frame, frames } from '../../../ui-kit/scenes/frames'
import { foxFace, foxFur, head } from '../draw/heads'
import { type Art, box, glow, mark, oval, type Picture, picture, place, solid } from '../draw/kit'
import {
  clownHead,
  coat,
  confetti,
  darkGlasses,
  giftBox,
  giftLid,
  hat,
  imposterHead,
  pointer,
  shadow,
  spark,
  spring,
} from '../draw/things'
import { pencil } from './modes'
import { clownBody } from './results'

const cutOut = ([x, y, width, height]: Frame, art: Art): Picture =>
  picture(width, height, `<g transform="translate(${-x} ${-y})">${art}</g>`)

function cutAll<Name extends string>(
  cuts: Readonly<Record<Name, Frame>>,
  arts: Readonly<Record<Name, Art>>,
): Record<Name, Picture> {
  const names = Object.keys(cuts) as Name[]
  const entries = names.map((name) => [name, cutOut(cuts[name], arts[name])] as const)
  return Object.fromEntries(entries) as Record<Name, Picture>
}

const swipeHand = cutAll(frames['swipe-hand'], {
  touch: mark(oval(62, 22, 27), '#ffffff', 0.5) + mark(oval(62, 22, 18), '#ffffff', 0.7),
  hand: place(pointer, 62, 14, 0.355),
})

const giftAt = (art: Art) => place(art, 183.5, 199, 0.62)
const gift = cutAll(frames.gift, {
  glow:
    glow(183, 250, 180, 150, '#ff6ad5', 0.75) +
    glow(183, 220, 130, 110, '#ffe08a', 0.6) +
    place(shadow(0, 0, 250), 183.5, 386, 0.62),
  inside: giftAt(solid(box(-200, -34, 400, 80, 26), '#3b1a78', 12)),
  spring: giftAt(spring(-110, 110, 74, 4)),
  clown: place(clownBody(60) + place(clownHead, 0, -62, 1.02, -4), 183.5, 260, 0.45),
  box: giftAt(
    giftBox +
      solid(box(-222, -10, 444, 58, 24), '#a066ff', 12) +
      solid(box(-40, -10, 80, 58, 6), '#ffd04f', 8),
  ),
  lid: giftAt(giftLid),
  paper: confetti(183, 150, 170, 136, 44),
  sparks:
    spark(40, 120, 17) +
    spark(322, 92, 14) +
    spark(338, 210, 10) +
    spark(24, 236, 11) +
    spark(92, 64, 8),
})

const drawing = cutAll(frames.drawing, {
  panda: place(head('panda', { eyes: 'open', mouth: 'smile' }), 45, 50, 0.25),
  cat: place(head('cat', { eyes: 'open', mouth: 'open' }), 109, 52, 0.25),
  fox: place(imposterHead('smirk'), 172, 58, 0.22),
  paper: solid(box(10, 82, 197, 176, 22), '#ffffff', 4),
  pencil: place(pencil(0, 0, 0.17, 30), 28, 34),
})

const foxAt = (art: Art) => place(art, 74, 86, 0.335)
const suspense = cutAll(frames.suspense, {
  coat: foxAt(coat(420)),
  fur: foxAt(foxFur),
  face: foxAt(foxFace({ eyes: 'open', mouth: 'smirk' })),
  glasses: foxAt(darkGlasses),
  hat: foxAt(place(hat, 4, 8, 1, 5)),
})

export const scenes = { 'swipe-hand': swipeHand, gift, drawing, suspense }
