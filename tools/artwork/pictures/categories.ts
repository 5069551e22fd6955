// The word categories: one or two things that say the subject at a glance. 700 x 600 units each.

import { head } from '../draw/heads'
import {
  type Art,
  body,
  both,
  box,
  each,
  flat,
  glow,
  inTurn,
  limb,
  line,
  mark,
  oval,
  type Point,
  picture,
  place,
  prop,
  solid,
  star,
} from '../draw/kit'
import { confetti, partyHat, ribbon, spark } from '../draw/things'
import { pencil } from './modes'

const category = (...parts: Art[]) => picture(700, 600, ...parts)

const fan = (count: number, draw: (angle: number, i: number) => Art, spread = 360) =>
  Array.from({ length: count }, (_, i) =>
    draw(((i + 0.5) / count - 0.5) * spread * (Math.PI / 180), i),
  ).join('')
const around = (x: number, y: number, r: number, a: number): Point => [
  +(x + Math.sin(a) * r).toFixed(1),
  +(y - Math.cos(a) * r).toFixed(1),
]

const firework = (x: number, y: number, r: number, colors: readonly string[]) =>
  glow(x, y, r * 1.15, r * 1.15, inTurn(colors, 0), 0.45) +
  fan(
    12,
    (a, i) =>
      solid(
        limb(
          [around(x, y, r * 0.28, a), around(x, y, r * (i % 2 ? 0.72 : 0.9), a)],
          r * 0.05,
          r * 0.12,
        ),
        inTurn(colors, i),
        4,
      ) + (i % 2 ? solid(oval(...around(x, y, r * 0.95, a), r * 0.06), '#ffd23f', 3) : ''),
  ) +
  solid(star(x, y, r * 0.2), '#ffd23f', 5)

const turkey =
  fan(
    9,
    (a, i) =>
      solid(
        limb([around(350, 400, 60, a), around(350, 400, 270, a)], 50, 100),
        inTurn(['#ff8a2b', '#ffc233', '#e2502a'], i),
        14,
      ),
    190,
  ) +
  solid(
    'M350 190C410 190 424 250 424 300C500 340 510 540 350 544C190 540 200 340 276 300C276 250 290 190 350 190z',
    '#9a5a36',
    22,
  ) +
  both((s) =>
    solid(
      limb(`${350 + s * 130} 380, ${350 + s * 168} 440, ${350 + s * 120} 490`, 62, 40),
      '#7f4629',
      12,
    ),
  ) +
  solid(oval(350, 450, 74, 72), '#c98a5c', 14) +
  place(head('none', { mouth: 'none', gap: 36, size: 16, blush: '#ff7d5c' }), 350, 262) +
  solid('M330 284H370L350 316z', '#ffb52e', 5) +
  solid('M362 296C390 300 392 350 374 352C356 352 354 320 356 304z', '#ff3f4f', 5) +
  both((s) => solid(limb(`${350 + s * 44} 536, ${350 + s * 46} 572`, 20, 18), '#ffb52e', 4))

const lantern =
  line('M0 -110V-30', '#ffd86b', 8) +
  solid(oval(0, -24, 22), '#ffc233', 6) +
  solid('M-84 60C-80 0 -30 -10 0 -20C30 -10 80 0 84 60z', '#8a4dff', 12) +
  glow(0, 170, 190, 200, '#ffb52e', 0.55) +
  solid('M-84 70H84L104 190L64 300H-64L-104 190z', '#ffdf7a', 16) +
  solid(oval(0, 190, 30, 54), '#fff6d0', 8) +
  both((s) => solid(limb(`${s * 40} 70, ${s * 50} 190, ${s * 32} 300`, 14, 14), '#8a4dff', 4)) +
  solid(box(-96, 52, 192, 28, 12), '#ffc233', 7) +
  solid(box(-80, 292, 160, 34, 14), '#8a4dff', 8)

const cloud = (x: number, y: number) =>
  body(
    16,
    each('-70 16 52, 0 -14 72, 70 16 54, 0 36 60', (dx, dy, r) =>
      flat(oval(x + dx, y + dy, r), '#ffffff'),
    ),
  )
const rainbow = body(
  16,
  ...['#ff4d5e', '#ff9a2e', '#ffd83f', '#4fce62', '#3f8dff', '#9b5cf0'].map((color, i) =>
    line(
      `M${94 + i * 34} 490V340A${256 - i * 34} ${256 - i * 34} 0 0 1 ${606 - i * 34} 340V490`,
      color,
      36,
    ),
  ),
)

/** A small plane seen from the front, with its pilot. */
const plane =
  solid(limb('40 366, 350 396, 660 366', 54, 54), '#ff9a2e', 12) +
  place(head('dog', { eyes: 'happy', mouth: 'open' }), 350, 196, 1.08) +
  place(
    solid('M-146 -20C-152 -158 152 -158 146 -20C70 -66 -70 -66 -146 -20z', '#8a4dff', 12) +
      both(
        (s) =>
          solid(oval(s * 52, -82, 44, 34), '#ffd23f', 7) +
          mark(oval(s * 52, -82, 30, 22), '#33203f'),
      ) +
      both((s) =>
        mark(
          `M${s * 52 - 16} -76L${s * 52 + 4} -98H${s * 52 + 14}L${s * 52 - 6} -68z`,
          '#ffffff',
          0.5,
        ),
      ),
    350,
    190,
    1.06,
  ) +
  solid(oval(350, 408, 134, 126), '#ff4d6d', 22) +
  mark(oval(350, 414, 92, 86), '#ffffff', 0.92) +
  solid(limb('232 464, 350 414, 468 364', 34, 34), '#5a3fd6', 8) +
  solid(oval(350, 414, 34), '#ffd23f', 8)

const graduationCap =
  solid('M-112 -26V34C-60 66 60 66 112 34V-26z', '#3f2f8f', 10) +
  solid('M0 -122L216 -50L0 22L-216 -50z', '#5a45c4', 9) +
  solid(limb('0 -50, 110 -34, 168 -20, 172 60', 11, 11), '#ffc933', 3) +
  solid('M156 50H188L198 122H146z', '#ffc933', 6) +
  solid(oval(0, -52, 15, 10), '#ffc933', 3)

/** A ball of the sheep's own wool, with needles. */
const yarn =
  solid(limb('-150 -170, 40 60', 20, 16), '#ffc933', 5) +
  solid(oval(-152, -172, 22), '#ff7a3c', 6) +
  solid(limb('150 -170, -40 60', 20, 16), '#ffc933', 5) +
  solid(oval(152, -172, 22), '#ff7a3c', 6) +
  solid(oval(0, 20, 126), '#37b8ff', 20) +
  line(
    'M-112 -26Q-20 -96 92 -56M-124 14Q-20 -62 116 -14M-120 54Q-10 -22 124 30M-70 -84Q60 -20 74 118M-16 -104Q110 -20 104 86',
    '#1f86dd',
    9,
  ) +
  line('M-60 132Q-150 160 -210 118Q-262 84 -300 130', '#37b8ff', 15)

const cinemaGlasses =
  solid('M-150 -50H150V-22H-150z', '#ffffff', 6) +
  both((s) => solid(box(s * 72 - 62, -52, 124, 96, 26), '#ffffff', 8)) +
  mark(box(-118, -36, 92, 64, 16), '#ff3f5e') +
  mark(box(26, -36, 92, 64, 16), '#2f9bff') +
  both((s) => mark(`M${s * 72 - 30} 20L${s * 72 + 6} -36h18L${s * 72 - 10} 20z`, '#ffffff', 0.4))

const chilli =
  solid(
    'M208 196C236 130 440 120 476 206C520 330 420 530 214 556C190 560 184 540 204 528C290 470 196 330 208 196z',
    '#f0264f',
    24,
  ) +
  solid(
    'M200 214C190 140 280 120 340 126C410 120 492 140 486 214C466 236 446 196 424 206C404 240 380 196 344 202C310 196 290 240 262 206C240 196 220 236 200 214z',
    '#5fc53a',
    10,
  ) +
  solid(limb('344 140, 350 90, 396 56', 40, 32), '#4aa82c', 8) +
  place(
    head('none', { eyes: ['open', 'happy'], mouth: 'smirk', gap: 56, size: 24, blush: '#ff8a2b' }),
    346,
    304,
    1.06,
    8,
  )

const sweatband =
  solid('M-150 -2C-80 -48 80 -48 150 -2L154 44C80 0 -80 0 -154 44z', '#ff4d6d', 8) +
  mark('M-152 16C-80 -28 80 -28 152 16L153 28C80 -16 -80 -16 -153 28z', '#ffffff')

export const categories = {
  'for-friends': category(
    place(head('cat', { eyes: 'happy', mouth: 'open' }), 474, 330, 1.02, 8),
    place(head('dog', { mouth: 'open' }), 236, 350, 1.08, -7),
    prop('red-heart', 352, 92, 130, 6),
  ),
  'party-time': category(
    confetti(350, 150, 330, 130, 20),
    place(head('panda', { eyes: 'happy', mouth: 'open' }), 318, 350, 1.18, -5),
    place(partyHat('#7b4bff', '#ffd23f'), 300, 220, 1.06, -8),
    prop('party-popper', 560, 410, 290),
  ),
  thanksgiving: category(
    turkey,
    prop('maple-leaf', 616, 150, 140, 20),
    prop('maple-leaf', 84, 470, 120, -30),
    prop('maple-leaf', 600, 500, 100, 60),
  ),
  ramadan: category(
    prop('crescent-moon', 270, 290, 500),
    place(lantern, 520, 120, 0.98),
    spark(402, 90, 44, '#ffe08a'),
    spark(90, 130, 30, '#ffe08a'),
    spark(390, 260, 24, '#ffe08a'),
  ),
  'independence-day': category(
    firework(230, 220, 190, ['#ff4d5e', '#ffffff']),
    firework(500, 180, 150, ['#4a8cff', '#ffffff']),
    firework(440, 420, 165, ['#ff4d5e', '#ffffff', '#4a8cff']),
    spark(90, 440, 30, '#ffffff'),
    spark(650, 380, 26, '#ffffff'),
  ),
  pride: category(rainbow, cloud(134, 480), cloud(564, 480), prop('red-heart', 350, 470, 170)),
  locations: category(
    prop('world-map', 330, 340, 500),
    solid(
      'M480 60C560 60 612 118 612 186C612 262 536 320 480 400C424 320 348 262 348 186C348 118 400 60 480 60z',
      '#ff3f5e',
      20,
    ),
    place(head('none', { eyes: 'happy', mouth: 'open', gap: 50 }), 480, 172, 0.92),
  ),
  food: category(
    prop('pizza', 430, 330, 430, 6),
    prop('hamburger', 210, 380, 330),
    prop('french-fries', 300, 150, 210, -10),
  ),
  celebrities: category(
    prop('glowing-star', 350, 290, 500),
    place(
      solid(
        'M-150 -30C-70 -56 -30 -44 0 -30C30 -44 70 -56 150 -30C156 34 118 62 74 58C36 54 20 24 0 -4C-20 24 -36 54 -74 58C-118 62 -156 34 -150 -30z',
        '#3a2450',
        9,
      ) +
        both((s) =>
          mark(`M${s * 76 - 36} 10L${s * 76 - 4} -34h20L${s * 76 - 22} 24z`, '#ffffff', 0.45),
        ),
      350,
      286,
      1,
    ),
    line('M310 366Q350 402 390 366', '#8a4a00', 12),
    prop('studio-microphone', 580, 430, 240, 16),
  ),
  hobbies: category(
    place(head('sheep', { eyes: 'happy', mouth: 'smile' }), 300, 262, 1.06, -4),
    place(yarn, 492, 440, 1.06),
  ),
  family: category(
    place(head('bear', { eyes: 'happy', mouth: 'smile' }), 220, 230, 1.02, -5),
    place(head('bear', { mouth: 'smile' }) + place(ribbon, 70, -126, 0.8, 12), 490, 240, 0.94, 5),
    place(head('bear', { mouth: 'open' }), 354, 448, 0.72),
  ),
  school: category(
    place(head('goat', { eyes: 'happy', mouth: 'open' }), 330, 356, 1.16),
    place(graduationCap, 330, 214, 1, -4),
    place(pencil(0, 0, 1.15, 22), 590, 400),
  ),
  football: category(prop('goal-net', 350, 230, 560), prop('soccer-ball', 350, 400, 320)),
  nature: category(
    prop('deciduous-tree', 270, 280, 500),
    prop('sunflower', 520, 380, 350),
    prop('butterfly', 500, 120, 170, 14),
  ),
  characters: category(
    place(head('rabbit', { eyes: 'open', mouth: 'open' }), 316, 392, 1.12),
    place(
      solid(
        'M-170 20C-120 -30 -80 -150 20 -290C60 -300 90 -250 70 -210C60 -140 110 -40 170 10C90 50 -90 60 -170 20z',
        '#5a3fd6',
        16,
      ) +
        solid('M-236 18C-120 -20 120 -30 236 4C200 66 -190 84 -236 18z', '#6f52ee', 10) +
        mark(star(-20, -70, 30), '#ffd23f') +
        mark(star(56, -130, 20), '#ffd23f') +
        mark(star(60, -30, 16), '#ffd23f'),
      318,
      300,
      0.92,
    ),
    prop('magic-wand', 572, 330, 260, 0),
  ),
  jobs: category(
    place(head('dog', { mouth: 'open' }), 300, 360, 1.2),
    place(
      solid('M-160 0C-166 -170 166 -170 160 0z', '#ffc22e', 18) +
        solid('M-30 -130C-24 -150 24 -150 30 -130L34 0H-34z', '#ffd75e', 8) +
        solid('M-204 2C-120 -26 120 -26 204 2C190 36 -190 36 -204 2z', '#ffb01f', 9),
      300,
      246,
      1,
    ),
    prop('hammer-and-wrench', 580, 420, 230),
  ),
  hollywood: category(
    place(head('cat', { eyes: 'none', mouth: 'open' }) + cinemaGlasses, 300, 300, 1.24, -4),
    prop('popcorn', 542, 424, 330, 6),
  ),
  brands: category(
    prop('shopping-bags', 450, 260, 380),
    prop('running-shoe', 250, 400, 400),
    place(
      solid(
        'M-80 -60H50L110 0L50 60H-80C-100 60 -110 50 -110 34V-34C-110 -50 -100 -60 -80 -60z',
        '#ffc933',
        10,
      ) +
        mark(oval(64, 0, 13), '#5a2b8c') +
        mark(star(-30, 2, 36), '#ffffff'),
      180,
      150,
      1.1,
      -18,
    ),
  ),
  travel: category(place(cloud(0, 0), 118, 470, 0.72), place(cloud(0, 0), 610, 150, 0.56), plane),
  animals: category(
    place(head('lion', { eyes: 'open', mouth: 'open' }), 350, 250, 1.16),
    place(head('koala', { mouth: 'smile' }), 150, 460, 0.66),
    place(head('duck'), 556, 468, 0.68),
  ),
  sport: category(
    place(head('koala', { eyes: ['open', 'happy'], mouth: 'smile' }), 300, 268, 1.1, -4),
    place(sweatband, 296, 196, 1.1, -4),
    prop('basketball', 530, 432, 290),
  ),
  'american-football': category(
    prop('american-football', 350, 300, 540),
    spark(120, 140, 40, '#ffffff'),
    spark(590, 480, 32, '#ffffff'),
  ),
  shopping: category(
    prop('shopping-bags', 486, 236, 210, 8),
    place(head('rabbit', { eyes: 'happy', mouth: 'open' }), 310, 240, 0.94, -5),
    prop('shopping-cart', 350, 392, 420),
  ),
  spicy: category(prop('fire', 350, 290, 620), chilli),
  halloween: category(
    prop('jack-o-lantern', 290, 340, 470),
    prop('ghost', 540, 230, 300, 8),
    prop('bat', 170, 100, 180, -10),
  ),
  christmas: category(
    prop('christmas-tree', 280, 280, 530),
    prop('wrapped-gift', 500, 440, 270),
    spark(560, 150, 38, '#ffffff'),
    spark(450, 90, 24, '#ffffff'),
  ),
}
