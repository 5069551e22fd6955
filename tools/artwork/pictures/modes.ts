// The game modes: their tiles, whose lower part fades out under the title, and their square avatars.
import { box, each, mark, melting, picture, place, solid } from '../draw/kit'
import { bust, doodle, question, speech } from '../draw/things'

const words = (x: number, y: number, color: string) =>
  each('0 150, 34 104', (dy, w) => mark(box(x - w / 2, y + dy - 10, w, 20, 10), color))
export const pencil = (x: number, y: number, size: number, turn: number) =>
  place(
    solid(box(-24, -150, 48, 210, 8), '#ffc22e', 9) +
      mark('M-8 -110H8V60H-8z', '#ffdf80') +
      solid(box(-24, -186, 48, 40, 14), '#ff5c8a', 7) +
      solid(box(-25, -152, 50, 22, 4), '#d9d2ef', 4) +
      solid('M-24 58H24L0 116z', '#ffe3bd', 5) +
      mark('M-9 94H9L0 116z', '#3a2450'),
    x,
    y,
    size,
    turn,
  )

const classic = (w: number, h: number, x: number, y: number, s: number) =>
  picture(
    w,
    h,
    place(bust('cat', { eyes: 'happy', mouth: 'open' }, '#37b8ff'), x, y, s),
    place(speech(0, 0, 250, 190) + words(0, -18, '#8a4dff'), w * 0.78, h * 0.27, w / 760),
  )
const drawing = (w: number, h: number, x: number, y: number, s: number) =>
  picture(
    w,
    h,
    place(bust('panda', { eyes: 'open', mouth: 'cat' }, '#ff5c93'), x, y, s),
    place(
      solid(box(-120, -130, 240, 250, 22), '#ffffff', 10) + doodle(0, 4, 84),
      w * 0.79,
      h * 0.36,
      w / 760,
      8,
    ),
    place(pencil(0, 0, 0.9, 0), w * 0.66, h * 0.68, w / 820, 40),
  )
const questions = (w: number, h: number, x: number, y: number, s: number) =>
  picture(
    w,
    h,
    question(w * 0.16, h * 0.3, w / 640, '#ff5cae', -16),
    question(w * 0.84, h * 0.24, w / 560, '#ffd23f', 14),
    question(w * 0.87, h * 0.62, w / 1000, '#37d3ff', 20),
    place(bust('koala', { mouth: 'oh' }, '#7be05a', 500), x, y, s),
  )

export const modes = {
  'mode-tile-classic': melting(classic(760, 660, 300, 320, 1.26)),
  'mode-tile-drawing': melting(drawing(760, 660, 320, 290, 1.22)),
  'mode-tile-questions': melting(questions(760, 800, 380, 380, 1.34)),
  'mode-avatar-classic': classic(760, 760, 310, 430, 1.4),
  'mode-avatar-drawing': drawing(760, 760, 320, 400, 1.36),
  'mode-avatar-questions': questions(760, 760, 380, 420, 1.3),
}
