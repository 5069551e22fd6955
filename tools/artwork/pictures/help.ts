// Onboarding, tutorial, how to play and the prompts.

import { large } from '../draw/figures'
import { head } from '../draw/heads'
import {
  body,
  both,
  box,
  each,
  flat,
  glow,
  limb,
  line,
  mark,
  melting,
  oval,
  picture,
  place,
  prop,
  solid,
  star,
} from '../draw/kit'
import {
  bust,
  coat,
  confetti,
  doodle,
  friend,
  imposterHead,
  phone,
  pointer,
  ribbon,
  shadow,
  spark,
  speech,
} from '../draw/things'
import { characters } from './characters'
import { pencil } from './modes'

type Character = keyof typeof characters
type Member = [name: Character, x: number, y: number, scale: number, turn?: number]

const crowd = (...members: Member[]) =>
  members
    .map(([name, x, y, s, turn = 0]) =>
      place(characters[name].art, x - 325 * s, y - 780 * s, s, turn),
    )
    .join('')

export const onboarding = {
  /** Three at their party; the imposter has joined in behind the desk. */
  'onboarding-1': picture(
    1200,
    1100,
    confetti(600, 210, 560, 190, 34),
    place(coat(800) + imposterHead('grin'), 806, 236, 0.8, 4),
    shadow(600, 1046, 500),
    crowd(['disco', 262, 1040, 0.88], ['cocktail', 946, 1040, 0.8], ['dj', 620, 1074, 1.08]),
  ),
  'onboarding-2': picture(
    1200,
    1000,
    shadow(600, 950, 520),
    place(
      friend('rabbit', {
        face: { eyes: 'happy', mouth: 'open' },
        shirt: '#ffd23f',
        paw: '#fdf8ff',
        right: 'down',
      }),
      222,
      190,
      0.98,
    ),
    place(
      friend('rabbit', {
        face: { mouth: 'smile' },
        fur: '#e9d3bd',
        shirt: '#37b8ff',
        paw: '#e9d3bd',
        left: 'down',
        right: 'hip',
      }),
      978,
      190,
      0.98,
    ),
    place(
      friend('fox', {
        face: { mouth: 'smirk' },
        shirt: '#9b5cf0',
        paw: '#f4702a',
        left: 'hip',
        right: 'hip',
      }) +
        large(
          1.2,
          both(
            (s) =>
              solid(limb(`${s * 40} 176, ${s * 50} 90, ${s * 70} 6`, 54, 46), '#fdf8ff', 12) +
              flat(limb(`${s * 42} 160, ${s * 51} 90, ${s * 67} 20`, 26, 18), '#ffb3cd'),
          ) +
            line('M-158 236C-150 120 150 120 158 236', '#ff5cae', 17) +
            solid(
              'M176 218C196 250 202 262 190 274C180 284 162 276 162 260C162 246 170 234 176 218z',
              '#7fdcff',
              4,
            ),
        ),
      600,
      196,
      1,
    ),
  ),
  'onboarding-3-character': picture(
    1050,
    1050,
    shadow(320, 1000, 270),
    place(
      friend('dog', {
        face: { mouth: 'open' },
        shirt: '#ffb52e',
        paw: '#fff3e2',
        left: 'hip',
        right: 'chin',
        trousers: '#6a45d0',
      }),
      320,
      140,
      1.1,
    ),
  ),
  'onboarding-3-bubble': picture(
    660,
    660,
    solid(
      'M120 16H540C610 16 646 56 646 120V440C646 510 610 548 540 548H264C230 600 170 636 96 646C130 610 146 580 148 548H120C50 548 14 510 14 440V120C14 56 50 16 120 16z',
      '#ffffff',
      22,
    ),
  ),
}

const cut = (name: Character, x: number, y: number, w: number) =>
  picture(w, w / 0.8, `<g transform="translate(${-x} ${-y})">${characters[name].art}</g>`)
export const tutorial = {
  'tutorial1-cursor': picture(208, 264, place(pointer, 86, 6, 0.8)),
  /** Clues for the word that stands above both pictures, a banana: one says who likes it, one draws its bend. */
  'tutorial2-char-classic': melting(
    picture(
      760,
      660,
      place(bust('penguin', { eyes: 'open' }, '#ff9a2e'), 290, 330, 1.24, -3),
      place(speech(0, 0, 330, 270), 560, 176),
      prop('monkey-face', 560, 166, 226),
    ),
  ),
  'tutorial2-char-drawing': melting(
    picture(
      760,
      660,
      place(bust('lion', { eyes: 'happy', mouth: 'smile' }, '#7b4bff'), 300, 330, 1.04, -3),
      place(
        solid(box(-140, -140, 280, 270, 24), '#ffffff', 10) +
          line('M-66 -80C-74 40 10 96 84 62', '#ffb400', 24) +
          line('M-66 -80C-50 10 20 40 84 62', '#ffb400', 16),
        570,
        222,
        1,
        7,
      ),
      place(pencil(0, 0, 1, 34), 646, 200),
    ),
  ),
  'tutorial3-char-girl': picture(
    640,
    800,
    shadow(320, 774, 180),
    place(
      friend('cat', {
        face: { eyes: 'open', mouth: 'open' },
        fur: '#fff3ea',
        shirt: '#8a4dff',
        paw: '#fff3ea',
        left: 'hip',
        right: 'wave',
        trousers: '#fff3ea',
        shoe: '#ff5cae',
        extra:
          solid('M-96 560H96L150 676Q0 714 -150 676z', '#8a4dff', 14) +
          solid(limb('-94 566, 0 576, 94 566', 22, 22), '#ff5cae', 5),
      }) + large(1.2, place(ribbon, 78, 156, 0.9, 14)),
      320,
      0,
    ),
  ),
  'tutorial3-char-guitar': cut('ukulele', 5, 0, 640),
  'tutorial3-char-vinyl': cut('vinyl', 5, 0, 640),
}

export const prompts = {
  'how-to-play/star-card': picture(
    340,
    496,
    solid(box(10, 10, 320, 476, 44), '#7b4bff', 14),
    solid(box(32, 32, 276, 432, 30), '#ffffff', 9),
    doodle(170, 256, 104),
    mark(star(72, 78, 17), '#ffc22e'),
    mark(star(268, 418, 17), '#ffc22e'),
  ),
  'rate-us/character-stars': picture(
    1000,
    950,
    shadow(500, 905, 260),
    each(
      '130 330 62 -24, 290 160 76 -12, 500 100 94 0, 710 160 76 12, 870 330 62 24',
      (x, y, r, t) => place(solid(star(0, 0, r, 5, 0.56), '#ffc933', r / 6), x, y, 1, t),
    ),
    place(
      friend('panda', {
        face: { eyes: 'happy', mouth: 'open' },
        shirt: '#ff5cae',
        paw: '#3c3354',
        left: 'up',
        right: 'up',
        trousers: '#6a45d0',
      }),
      500,
      195,
      0.915,
    ),
  ),
  'update-app/illustration': picture(
    1000,
    850,
    glow(500, 430, 470, 400, '#8a6bff', 0.6),
    phone(500, 430, 400, 720, '', 0),
    prop('rocket', 510, 330, 470, -4),
    body(
      14,
      each('-120 30 58, -50 6 70, 40 10 72, 118 34 56, 0 50 70', (x, y, r) =>
        flat(oval(500 + x, 640 + y, r), '#ffffff'),
      ),
    ),
    place(head('cat', { eyes: 'happy', mouth: 'open' }), 214, 640, 0.9, -8),
    spark(800, 200, 50),
    spark(856, 470, 34),
    spark(170, 250, 38),
  ),
}
