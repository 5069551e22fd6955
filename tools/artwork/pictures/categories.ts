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
import { confetti, ribbon, spark } from '../draw/things'

const category = (...parts: Art[]) => picture(700, 600, ...parts)

const fan = (count: number, draw: (angle: number, i: number) => Art, spread = 360) =>
  Array.from({ length: count }, (_, i) =>
    draw(((i + 0.5) / count - 0.5) * spread * (Math.PI / 180), i),
  ).join('')
const around = (x: number, y: number, r: number, a: number): Point => [
  +(x + Math.sin(a) * r).toFixed(1),
  +(y - Math.cos(a) * r).toFixed(1),
]

const firework = (x: number, y: number, r: number, colours: readonly string[]) =>
  glow(x, y, r * 1.15, r * 1.15, inTurn(colours, 0), 0.45) +
  fan(
    12,
    (a, i) =>
      solid(
        limb(
          [around(x, y, r * 0.28, a), around(x, y, r * (i % 2 ? 0.72 : 0.9), a)],
          r * 0.05,
          r * 0.12,
        ),
        inTurn(colours, i),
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
  ...['#ff4d5e', '#ff9a2e', '#ffd83f', '#4fce62', '#3f8dff', '#9b5cf0'].map((colour, i) =>
    line(
      `M${94 + i * 34} 490V340A${256 - i * 34} ${256 - i * 34} 0 0 1 ${606 - i * 34} 340V490`,
      colour,
      36,
    ),
  ),
)

export const categories = {
  'for-friends': category(
    place(head('cat', { eyes: 'happy', mouth: 'open' }), 474, 330, 1.02, 8),
    place(head('dog', { mouth: 'open' }), 236, 350, 1.08, -7),
    prop('red-heart', 352, 92, 130, 6),
  ),
  'party-time': category(
    prop('party-popper', 300, 320, 500),
    prop('balloon', 570, 190, 250, 10),
    confetti(330, 130, 300, 110, 10),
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
    solid(oval(480, 184, 52), '#ffffff', 10),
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
    prop('artist-palette', 300, 260, 400, -8),
    prop('video-game', 470, 440, 320, 8),
    prop('paintbrush', 520, 180, 230, 12),
  ),
  family: category(
    place(head('bear', { eyes: 'happy', mouth: 'smile' }), 220, 230, 1.02, -5),
    place(head('bear', { mouth: 'smile' }) + place(ribbon, 70, -126, 0.8, 12), 490, 240, 0.94, 5),
    place(head('bear', { mouth: 'open' }), 354, 448, 0.72),
  ),
  school: category(
    prop('backpack', 290, 300, 500),
    prop('books', 520, 430, 290),
    prop('pencil', 560, 170, 220, 10),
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
  hollywood: category(prop('clapper-board', 280, 300, 430, -8), prop('popcorn', 510, 360, 370, 6)),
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
  travel: category(
    prop('luggage', 250, 330, 470),
    prop('airplane', 500, 200, 350),
    prop('palm-tree', 530, 440, 270),
  ),
  animals: category(
    place(head('lion', { eyes: 'open', mouth: 'open' }), 350, 250, 1.16),
    place(head('koala', { mouth: 'smile' }), 150, 460, 0.66),
    place(head('duck'), 556, 468, 0.68),
  ),
  sport: category(
    prop('basketball', 260, 270, 400),
    prop('tennis', 500, 360, 360),
    prop('volleyball', 230, 470, 200),
  ),
  'american-football': category(
    prop('american-football', 350, 300, 540),
    spark(120, 140, 40, '#ffffff'),
    spark(590, 480, 32, '#ffffff'),
  ),
  shopping: category(
    prop('shopping-bags', 320, 210, 340),
    prop('shopping-cart', 330, 350, 500),
    prop('wrapped-gift', 590, 470, 210),
  ),
  spicy: category(prop('fire', 400, 270, 480), prop('hot-pepper', 300, 330, 480, -6)),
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
