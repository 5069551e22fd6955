// The fifteen players' characters, three to a color. 650 x 800 units each.

import { arm, boot, large, leg, torso } from '../draw/figures'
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
  picture,
  place,
  prop,
  solid,
  star,
} from '../draw/kit'
import { note, spark } from '../draw/things'

const character = (...parts: Art[]) =>
  picture(650, 800, `<g transform="translate(325 0)">${parts.join('')}</g>`)

const bubble = (x: number, y: number, r: number) =>
  `<circle cx="${x}" cy="${y}" r="${r}" fill="#dff6ff" fill-opacity=".3" stroke="#ffffff" stroke-opacity=".85" stroke-width="${r * 0.08 + 1.5}"/>` +
  mark(oval(x - r * 0.38, y - r * 0.42, r * 0.24, r * 0.16), '#ffffff', 0.95) +
  line(
    `M${x + r * 0.28} ${y + r * 0.66}Q${x + r * 0.62} ${y + r * 0.5} ${x + r * 0.7} ${y + r * 0.16}`,
    '#ff9ede',
    r * 0.1,
  )

export const record = (x: number, y: number, r: number, label: string) =>
  solid(oval(x, y, r), '#2d2540', 10) +
  [0.86, 0.74, 0.62, 0.5]
    .map(
      (q) =>
        `<circle cx="${x}" cy="${y}" r="${r * q}" fill="none" stroke="#6a5b8c" stroke-opacity=".55" stroke-width="${r * 0.018}"/>`,
    )
    .join('') +
  mark(
    `M${x} ${y}L${x - r * 0.72} ${y - r * 0.6}A${r * 0.94} ${r * 0.94} 0 0 1 ${x - r * 0.3} ${y - r * 0.89}z`,
    '#ffffff',
    0.18,
  ) +
  mark(
    `M${x} ${y}L${x + r * 0.72} ${y + r * 0.6}A${r * 0.94} ${r * 0.94} 0 0 1 ${x + r * 0.3} ${y + r * 0.89}z`,
    '#ffffff',
    0.12,
  ) +
  solid(oval(x, y, r * 0.36), label, 5) +
  mark(oval(x, y, r * 0.06), '#2d2540')

export const headphones = (color: string, pad = '#3b2b5c') =>
  solid('M-164 10C-176 -196 176 -196 164 10L138 6C140 -156 -140 -156 -138 6z', color, 8) +
  both(
    (s) =>
      solid(box(s * 152 - 27, -38, 54, 104, 26), pad, 10) +
      solid(box(s * 164 - 17, -26, 34, 80, 17), color, 7),
  )

const meditation = character(
  glow(0, 764, 270, 34, '#7a2a1a', 0.45),
  solid(
    'M-262 730C-262 686 -120 684 0 684C120 684 262 686 262 730C262 784 120 790 0 790C-120 790 -262 784 -262 730z',
    '#ff5c8a',
    16,
  ),
  line('M-246 744C-150 774 150 774 246 744', '#ffd86b', 8),
  torso(
    '#fff1dc',
    { top: 404, bottom: 716, hips: 112 },
    mark('M-52 380Q0 486 52 380z', '#9c7458'),
    mark(star(0, 540, 46, 8, 0.72), '#ff8a2b'),
    mark(oval(0, 540, 24), '#ffd23f'),
    mark('M-200 634H200V760H-200z', '#6a3da6'),
  ),
  both((s) =>
    solid(
      limb(`${s * 62} 636, ${s * 186} 660, ${s * 150} 714, ${s * 4} 720`, 78, 58),
      '#7b4bb8',
      13,
    ),
  ),
  both((s) => solid(oval(s * 40, 726, 42, 23), '#8a6450', 8)),
  both((s) =>
    arm(`${s * 84} 452, ${s * 160} 530, ${s * 182} 614`, '#9c7458', '#c79a78', { width: 46 }),
  ),
  large(
    1.2,
    place(head('sloth', { eyes: 'closed', mouth: 'smile' }), 0, 286, 1.16),
    solid('M-158 210C-104 170 104 170 158 210L164 246C104 210 -104 210 -164 246z', '#1fb8a8', 7),
  ),
  spark(-268, 190, 34),
  spark(262, 122, 26),
  spark(278, 420, 20),
  spark(-278, 460, 18),
)

const cocktail = character(
  glow(0, 770, 150, 24, '#7a2a1a', 0.45),
  solid(limb('34 640, 36 700, 34 764', 22, 20), '#ff6d9f', 5),
  solid(limb('-34 640, -76 700, 14 706', 22, 20), '#ff6d9f', 5),
  solid('M6 776C10 756 40 750 56 756C80 762 92 772 90 782H6z', '#ff5c93', 6),
  solid('M6 688C30 690 44 704 40 726C30 734 10 728 4 716z', '#ff5c93', 5),
  torso('#ff86b0', { top: 396, bottom: 660, hips: 112 }),
  torso(
    '#21b8a6',
    { top: 400, bottom: 640, shoulders: 88, hips: 116 },
    mark('M-34 380L0 640L34 380z', '#ff86b0'),
    each(
      '-74 470, 70 510, -70 580, 84 606, -96 530',
      (x, y) => mark(star(x, y, 24, 5, 0.55), '#ffe28a') + mark(oval(x, y, 6), '#ff6a2b'),
    ),
  ),
  arm('-84 450, -150 530, -112 606', '#21b8a6', '#ff6d9f', { width: 50 }),
  prop('tropical-drink', 232, 424, 276, 8),
  arm('84 452, 158 552, 212 504', '#21b8a6', '#ff6d9f', { width: 50 }),
  large(
    1.18,
    place(head('flamingo', { eyes: 'none' }), 0, 276, 1.16),
    solid(
      'M-128 236C-60 216 -22 226 0 240C22 226 60 216 128 236C134 290 96 318 62 314C30 310 16 286 0 262C-16 286 -30 310 -62 314C-96 318 -134 290 -128 236z',
      '#ffffff',
      8,
    ),
    both(
      (s) =>
        mark(oval(s * 66, 268, 42, 32), '#41204f') +
        mark(`M${s * 66 - 26} 276L${s * 66 + 2} 242h16L${s * 66 - 14} 286z`, '#ffffff', 0.35),
    ),
  ),
)

const ukulele = character(
  glow(0, 772, 190, 24, '#7a2a1a', 0.45),
  solid(limb('90 640, 180 690, 250 650', 26, 22), '#ffc14a', 7),
  solid(oval(264, 630, 32, 36), '#8c3d1f', 9),
  leg('-50 620, -58 690, -62 742', '#fff3df', '#7a45e8', { toe: -1 }),
  leg('50 620, 58 690, 62 742', '#fff3df', '#7a45e8'),
  torso(
    '#7a45e8',
    { top: 400, bottom: 660 },
    each('-70 470, 60 450, 10 560, -60 620, 76 600', (x, y) =>
      mark(star(x, y, 24, 5, 0.6), '#ffd86b'),
    ),
  ),
  large(1.05, place(head('lion', { eyes: 'happy', mouth: 'open' }), 0, 262, 1.12)),
  arm('-90 462, -150 540, -70 590', '#7a45e8', '#ffc14a'),
  place(
    solid(limb('60 0, 240 0', 30, 26), '#6e3421', 6) +
      solid(box(232, -24, 56, 48, 12), '#4d2418', 5) +
      solid(
        'M-104 0C-104 -66 -46 -78 -8 -56C14 -44 18 -50 34 -50C78 -50 96 -22 96 0C96 22 78 50 34 50C18 50 14 44 -8 56C-46 78 -104 66 -104 0z',
        '#f0a046',
        12,
      ) +
      mark(oval(28, 0, 23), '#6e3421') +
      solid(box(-66, -24, 16, 48, 6), '#6e3421', 3) +
      [-9, -3, 3, 9].map((y) => mark(`M-58 ${y}H250v1.8H-58z`, '#fff6da', 0.95)).join(''),
    -14,
    590,
    1.06,
    -20,
  ),
  solid(oval(-64, 606, 27), '#ffc14a', 8),
  arm('92 462, 176 500, 158 534', '#7a45e8', '#ffc14a'),
  note(-250, 500, 1.1, '#fff3c4', -14),
  note(268, 400, 0.9, '#fff3c4', 12),
)

const ninja = character(
  glow(0, 772, 200, 24, '#5c0f2a', 0.45),
  large(
    1.16,
    solid(limb('-130 214, -196 180, -246 214', 28, 42), '#ffc22e', 7),
    solid(limb('-130 222, -194 246, -240 304', 26, 38), '#f09a1a', 7),
  ),
  solid(limb('70 630, 176 660, 230 560, 200 490', 48, 60), '#a9a4c0', 12),
  leg('-50 620, -96 690, -116 742', '#2f2a55', '#1f1b3d', { toe: -1, sole: '#ffc22e' }),
  leg('50 620, 104 680, 112 742', '#2f2a55', '#1f1b3d', { sole: '#ffc22e' }),
  arm('-84 456, -172 510, -236 470', '#3a3468', '#8d88a6', { cuff: '#ffc22e' }),
  torso(
    '#3a3468',
    { top: 400, bottom: 656 },
    mark('M-70 380L10 520L90 380z', '#f4f0ff'),
    mark('M-40 380L10 470L60 380z', '#a9a4c0'),
    mark('M-200 570H200V612H-200z', '#ffc22e'),
  ),
  solid('M-66 600L-128 668L-96 672L-84 698L-46 612z', '#ffc22e', 5),
  solid('M-56 600L-74 690L-48 678L-28 694L-34 604z', '#f5ab24', 5),
  solid(box(-78, 572, 52, 40, 13), '#ffd75e', 6),
  large(
    1.16,
    place(head('raccoon', { eyes: 'open', mouth: 'smirk' }), 0, 280, 1.14),
    solid('M-160 206C-100 150 100 150 160 206L166 250C90 208 -90 208 -166 250z', '#ffc22e', 8),
    solid(box(-46, 172, 92, 46, 14), '#e9e4f6', 7),
    mark(star(0, 196, 16, 4, 0.4), '#3a3468'),
  ),
  solid(star(250, 424, 80, 4, 0.36, -70), '#e9e4f6', 9),
  mark(oval(250, 424, 14), '#3a3468'),
  arm('84 456, 166 530, 222 480', '#3a3468', '#8d88a6', { cuff: '#ffc22e' }),
)

const chefHat =
  body(
    16,
    each('-64 -56 62, 64 -56 62, 0 -88 74', (x, y, r) => flat(oval(x, y, r), '#ffffff')),
    flat('M-88 -50H88L80 30H-80z', '#ffffff'),
  ) +
  solid('M-86 4Q0 -20 86 4L84 54Q0 30 -84 54z', '#f6efff', 7) +
  line('M-40 -44Q-36 -20 -38 -8M0 -54V-18M40 -44Q36 -20 38 -8', '#d5c6ea', 6)

const cook = character(
  glow(0, 772, 190, 24, '#5c0f2a', 0.45),
  leg('-52 620, -58 690, -60 742', '#4a3a66', '#2c2340', { toe: -1 }),
  leg('52 620, 58 690, 60 742', '#4a3a66', '#2c2340'),
  arm('-88 462, -170 540, -222 494', '#ffffff', '#a8643c', { cuff: '#2f86f0' }),
  torso(
    '#ffffff',
    { top: 404, bottom: 668, hips: 118 },
    mark('M-200 590H200V700H-200z', '#2f86f0'),
    mark('M-200 590H200V604H-200z', '#1f62c8'),
    both((s) => [470, 512, 554].map((y) => mark(oval(s * 30, y, 9), '#2f86f0')).join('')),
  ),
  solid('M-66 398C-30 430 30 430 66 398L52 452C20 468 -20 468 -52 452z', '#2f86f0', 8),
  solid('M-8 448L30 446L46 500L10 490z', '#1f62c8', 5),
  large(
    1.08,
    place(head('bear', { eyes: ['open', 'happy'], mouth: 'smile' }), 0, 316, 1.06),
    place(chefHat, 0, 190, 0.92, 4),
  ),
  place(
    solid(limb('0 0, 0 -120', 18, 16), '#b9743a', 4) + solid(oval(0, -140, 32, 42), '#d08a4a', 7),
    -232,
    480,
    1.16,
    -14,
  ),
  solid(oval(-226, 482, 27), '#a8643c', 8),
  place(
    solid(limb('0 0, 70 0', 22, 20), '#b9743a', 5) +
      solid(oval(146, 0, 100, 44), '#4a3f6b', 8) +
      mark(oval(146, -8, 82, 30), '#2d2540') +
      solid(
        'M76 -14C82 -40 128 -34 152 -40C188 -44 216 -26 210 -8C202 12 170 8 142 12C108 16 72 10 76 -14z',
        '#ffffff',
        6,
      ) +
      solid(oval(150, -18, 28, 19), '#ffc22e', 6),
    116,
    540,
    0.86,
    -14,
  ),
  arm('88 462, 128 520, 138 512', '#ffffff', '#a8643c', { cuff: '#2f86f0' }),
)

const snowboard = character(
  body(
    10,
    each('-228 732 36, -184 754 30, -262 756 30, -140 764 20', (x, y, r) =>
      flat(oval(x, y, r), '#ffffff'),
    ),
  ),
  each('-280 676 13, -240 650 9, -296 620 8, -196 684 10', (x, y, r) =>
    solid(oval(x, y, r), '#ffffff', 3),
  ),
  place(
    solid(
      'M-250 -22C-262 -62 -232 -66 -206 -34C-190 -18 -160 -16 -130 -16H130C160 -16 196 -20 214 -38C240 -66 266 -58 252 -22C236 14 190 20 140 20H-140C-190 20 -236 12 -250 -22z',
      '#ffcf3f',
      8,
    ) + mark('M-70 -14H-20L-40 18H-90zM30 -14H80L60 18H10z', '#7b4bff'),
    22,
    736,
    1.06,
    -8,
  ),
  leg('-50 600, -104 650, -84 694', '#3b3f8f', '#2a2454', { toe: -1, width: 76, sole: '#7b4bff' }),
  leg('50 600, 112 640, 92 672', '#3b3f8f', '#2a2454', { width: 76, sole: '#7b4bff' }),
  torso(
    '#ffffff',
    { top: 396, bottom: 648, shoulders: 92, hips: 116 },
    mark('M-200 506H200V546H-200z', '#e8304f'),
    mark('M-200 558H200V570H-200z', '#7b4bff'),
    mark('M-4 380H4V700H-4z', '#c9b8ea'),
  ),
  solid(limb('-92 460, -190 474, -262 420', 72, 44), '#ffffff', 12),
  solid(oval(-268, 414, 32, 30), '#ffcf3f', 8),
  solid(limb('92 460, 186 500, 258 462', 72, 44), '#ffffff', 12),
  solid(oval(264, 458, 32, 30), '#ffcf3f', 8),
  place(
    head('penguin', { eyes: ['open', 'happy'] }) +
      solid('M-150 -28C-156 -170 156 -170 150 -28C80 -66 -80 -66 -150 -28z', '#7b4bff', 14) +
      solid('M-156 -34C-90 -78 90 -78 156 -34L158 2C90 -40 -90 -40 -158 2z', '#ffffff', 8) +
      solid(oval(0, -150, 36), '#ffffff', 10) +
      solid(
        'M-92 -98C-60 -118 60 -118 92 -98C104 -60 84 -38 56 -38C30 -38 18 -52 0 -52C-18 -52 -30 -38 -56 -38C-84 -38 -104 -60 -92 -98z',
        '#ffcf3f',
        7,
      ) +
      mark(
        'M-78 -92C-50 -106 50 -106 78 -92C86 -66 72 -50 54 -50C32 -50 20 -64 0 -64C-20 -64 -32 -50 -54 -50C-72 -50 -86 -66 -78 -92z',
        '#2f2158',
      ) +
      mark('M-60 -62L-36 -100H-14L-42 -52zM20 -68L38 -98H48L32 -62z', '#ffffff', 0.4),
    0,
    256,
    1.3,
    -6,
  ),
  solid('M-96 392C-40 428 40 428 96 388L92 430C40 462 -40 462 -92 434z', '#ffcf3f', 8),
)

const astronaut = character(
  prop('ringed-planet', -232, 630, 168, -10),
  spark(-262, 120, 26, '#ffffff'),
  spark(276, 170, 20, '#ffffff'),
  spark(270, 700, 18, '#ffffff'),
  solid(limb('90 620, 196 660, 240 560', 34, 28), '#ffa53d', 8),
  leg('-52 620, -80 690, -70 738', '#f7f5ff', '#4f6bff', { toe: -1, width: 76 }),
  leg('52 620, 92 676, 118 716', '#f7f5ff', '#4f6bff', { width: 76 }),
  solid(box(-140, 424, 280, 190, 44), '#b9bfe8', 14),
  arm('-90 470, -190 500, -252 430', '#f7f5ff', '#4f6bff', { width: 64, cuff: '#ff9a2e' }),
  arm('90 470, 170 540, 150 606', '#f7f5ff', '#4f6bff', { width: 64, cuff: '#ff9a2e' }),
  torso(
    '#f7f5ff',
    { top: 410, bottom: 672, shoulders: 96, hips: 112 },
    mark('M-200 626H200V648H-200z', '#4f6bff'),
  ),
  solid(box(-56, 500, 112, 82, 18), '#dcdcf7', 7),
  solid(oval(-28, 530, 13), '#ff4d6d', 4),
  solid(oval(6, 530, 13), '#ffd23f', 4),
  mark(box(-40, 556, 80, 10, 5), '#4f6bff'),
  solid(oval(38, 530, 10), '#37d39a', 3),
  place(head('cat', { mouth: 'cat' }), 0, 282, 1.12),
  solid(limb('-130 432, 0 462, 130 432', 40, 40), '#4f6bff', 9),
  `<circle cx="0" cy="244" r="222" fill="#bfe6ff" fill-opacity=".16" stroke="#ffffff" stroke-opacity=".8" stroke-width="9"/>`,
  mark(
    'M-188 194C-176 120 -120 66 -58 48C-76 76 -142 116 -160 204C-164 226 -194 222 -188 194z',
    '#ffffff',
    0.75,
  ),
  mark(oval(-28, 44, 17, 9), '#ffffff', 0.75),
  mark('M192 286C180 340 146 384 108 406C140 364 162 328 170 284z', '#ffffff', 0.3),
)

const jellyfish = character(
  ...[-132, -48, 48, 132].map((x, i) =>
    solid(
      limb(
        `${x} 420, ${x + 26} 510, ${x * 1.1 - 26} 610, ${x * 1.2 + 20} ${i % 3 ? 764 : 720}`,
        42,
        18,
      ),
      '#ff8fd0',
      9,
    ),
  ),
  ...[-90, 0, 90].map((x) =>
    solid(
      limb(
        `${x} 420, ${x + 22} 500, ${x * 1.08 - 22} 580, ${x * 1.12 + 12} ${x ? 650 : 690}`,
        56,
        26,
      ),
      '#ffc9ec',
      11,
    ),
  ),
  solid(limb('-180 400, -262 420, -272 330', 40, 34), '#ff8fd0', 10),
  solid(limb('180 400, 266 440, 284 520', 40, 34), '#ff8fd0', 10),
  body(
    34,
    flat(
      'M0 82C170 82 236 210 238 340C240 400 226 436 196 436C170 436 166 412 138 412C108 412 106 446 68 446C34 446 32 418 0 418C-32 418 -34 446 -68 446C-106 446 -108 412 -138 412C-166 412 -170 436 -196 436C-226 436 -240 400 -238 340C-236 210 -170 82 0 82z',
      '#ff74c4',
    ),
  ),
  each('-108 168 24 18, -62 132 15 11, 120 172 18 14, 86 136 10 8', (x, y, a, b) =>
    mark(oval(x, y, a, b), '#ffe3f5', 0.75),
  ),
  place(
    head('none', { mouth: 'open', gap: 74, size: 25, eyeY: -6, mouthY: 44, blush: '#ff2f92' }),
    0,
    300,
    1.08,
  ),
  bubble(-262, 190, 30),
  bubble(-282, 600, 20),
  bubble(250, 150, 22),
  bubble(272, 640, 34),
  bubble(226, 90, 12),
)

const bubbles = character(
  arm('-84 480, -190 500, -232 420', '#ffd94f', '#ffd94f', { width: 62 }),
  torso('#ffd94f', { top: 410, bottom: 690, hips: 130 }),
  large(
    1.14,
    place(head('duck', { eyes: 'happy' }), 0, 300, 1.16),
    body(
      12,
      each('-70 158 36, -22 132 44, 40 142 40, 84 166 26, 8 104 30', (x, y, r) =>
        flat(oval(x, y, r), '#ffffff'),
      ),
    ),
  ),
  body(
    12,
    each(
      '-232 560 44, -170 540 50, -96 552 48, -20 560 50, 60 552 48, 136 540 52, 206 552 46, 248 570 34',
      (x, y, r) => flat(oval(x, y, r), '#ffffff'),
    ),
  ),
  solid(limb('-170 752, -178 780', 44, 32), '#ffc22e', 7),
  solid(limb('170 752, 178 780', 44, 32), '#ffc22e', 7),
  solid(
    'M-278 566C-278 546 278 546 278 566C284 690 220 764 150 764H-150C-220 764 -284 690 -278 566z',
    '#6d7cff',
    22,
  ),
  solid(limb('-272 572, 0 580, 272 572', 34, 34), '#f4f2ff', 8),
  mark(star(-120, 672, 22, 5), '#ffffff', 0.5),
  mark(star(0, 690, 26, 5), '#ffffff', 0.5),
  mark(star(120, 672, 22, 5), '#ffffff', 0.5),
  place(
    solid(limb('0 60, 0 -36', 16, 14), '#ff5c93', 4) +
      `<circle cx="0" cy="-76" r="38" fill="none" stroke="#ff5c93" stroke-width="14"/>` +
      bubble(0, -76, 32),
    -244,
    374,
    1.32,
    -14,
  ),
  solid(oval(-236, 414, 32, 30), '#ffd94f', 9),
  solid(limb('120 520, 200 520, 222 566', 56, 50), '#ffd94f', 12),
  bubble(-210, 180, 44),
  bubble(-276, 96, 24),
  bubble(242, 300, 50),
  bubble(206, 176, 26),
  bubble(270, 420, 22),
  bubble(262, 90, 34),
)

const dancer = character(
  glow(0, 776, 130, 18, '#2a0a5c', 0.5),
  solid(limb('-20 610, -18 690, -10 744', 50, 36), '#fdf8ff', 10),
  solid('M-34 728C-20 718 6 718 14 730C22 756 6 786 -6 786C-20 786 -38 756 -34 728z', '#ff3f9c', 6),
  solid(limb('30 620, 130 690, 232 690', 54, 36), '#fdf8ff', 10),
  solid(
    'M224 668C240 662 290 676 300 698C288 718 240 716 222 712C212 700 214 676 224 668z',
    '#ff3f9c',
    6,
  ),
  solid(limb('-70 470, -200 480, -262 390', 42, 36), '#fdf8ff', 10),
  solid(oval(-268, 380, 24), '#fdf8ff', 7),
  solid(limb('70 470, 190 470, 262 420', 42, 36), '#fdf8ff', 10),
  solid(oval(268, 416, 24), '#fdf8ff', 7),
  torso(
    '#ff5cae',
    { top: 420, bottom: 620, shoulders: 68, hips: 78 },
    mark('M-100 400H100L60 448Q0 486 -60 448z', '#fdf8ff'),
  ),
  body(
    14,
    ...[0, 8, 1, 7, 2, 6, 3, 5, 4].map((i) =>
      flat(
        limb(
          `0 590, ${(i - 4) * 26} ${606 + 4 * Math.abs(4 - i)}, ${(i - 4) * 49} ${650 - 7 * Math.abs(i - 4)}`,
          40,
          72,
        ),
        i % 2 ? '#ffb3e0' : '#ff8bcf',
      ),
    ),
  ),
  solid(limb('-74 580, 0 594, 74 580', 26, 26), '#ffd86b', 5),
  large(
    1.18,
    place(
      head('rabbit', { eyes: 'closed', mouth: 'smile' }) +
        solid(
          'M-112 -70C-60 -104 60 -104 112 -70L104 -98L74 -92L62 -130L30 -104L0 -146L-30 -104L-62 -130L-74 -92L-104 -98z',
          '#ffd86b',
          6,
        ) +
        solid(oval(0, -104, 12), '#ff5cae', 3),
      0,
      316,
      1.02,
      6,
    ),
  ),
  spark(-262, 160, 26),
  spark(250, 250, 24),
  spark(-250, 560, 20),
  spark(248, 580, 18),
)

const dj = character(
  torso(
    '#ff3fa4',
    { top: 404, bottom: 700, hips: 116 },
    mark('M-26 470L14 470L-2 514L30 514L-28 590L-8 536L-40 536z', '#ffd23f'),
  ),
  place(
    head('panda', { eyes: 'happy', mouth: 'open' }) + headphones('#ffd23f', '#ff3fa4'),
    0,
    262,
    1.3,
    5,
  ),
  arm('-90 480, -214 500, -250 396', '#ff3fa4', '#3c3354', { width: 60, cuff: '#ffd23f' }),
  solid(box(-300, 600, 600, 180, 34), '#4a2f9c', 16),
  solid('M-270 572H270L300 640H-300z', '#6a45d0', 9),
  ...[-180, 180].map(
    (x) =>
      `<g transform="translate(${x} 606) scale(1 .34)">${record(0, 0, 92, x < 0 ? '#ff3fa4' : '#37d3ff')}</g>`,
  ),
  each(
    '-42 610, 0 594, 42 604',
    (x, y) =>
      mark(box(x - 4, 586, 8, 42, 4), '#2a1766') + solid(box(x - 15, y, 30, 14, 6), '#ffffff', 3),
  ),
  ...[24, 46, 66, 38, 74, 54, 82, 46, 62, 34, 22].map((h, i) =>
    mark(box(-212 + i * 40, 756 - h, 24, h, 7), inTurn(['#ff3fa4', '#ffd23f', '#37d3ff'], i)),
  ),
  arm('92 474, 196 510, 180 570', '#ff3fa4', '#3c3354', { width: 60, cuff: '#ffd23f' }),
  note(276, 90, 1.1, '#ffd23f', 12),
  note(-280, 120, 0.95, '#7fe3ff', -14),
)

const disco = character(
  glow(0, 774, 200, 22, '#2a0a5c', 0.5),
  ...[-1, 1].map(
    (s) =>
      solid(
        `M${s * 14} 610C${s * 60} 590 ${s * 104} 600 ${s * 104} 640L${s * 166} 758H${s * 44}z`,
        '#ffffff',
        14,
      ) + boot(s * 112, 758, '#ffb52e', s),
  ),
  torso(
    '#ffffff',
    { top: 404, bottom: 660, hips: 100 },
    mark('M-62 380L0 500L62 380z', '#ffe9d6'),
    mark('M-200 596H200V628H-200z', '#ffb52e'),
  ),
  solid('M-26 590H26V634H-26z', '#ff4d9e', 5),
  solid(star(0, 508, 24, 5), '#ffd23f', 4),
  line('M-46 410L0 490L46 410', '#ffd23f', 6),
  solid('M-92 420C-60 400 -40 400 -34 404L-12 520L-88 470z', '#ff4d9e', 6),
  solid('M92 420C60 400 40 400 34 404L12 520L88 470z', '#ff4d9e', 6),
  arm('-88 462, -170 540, -104 590', '#ffffff', '#ffe9d6', { cuff: '#ff4d9e' }),
  large(
    1.12,
    place(head('sheep', { eyes: 'none', mouth: 'open' }), 0, 292, 1),
    both(
      (s) =>
        solid(star(s * 58, 284, 62, 5, 0.62), '#ff4d9e', 7) +
        mark(star(s * 58, 284, 40, 5, 0.62), '#4a1768') +
        mark(`M${s * 58 - 18} 292L${s * 58 + 2} 262h10L${s * 58 - 8} 300z`, '#ffffff', 0.45),
    ),
    line('M-10 276H10', '#ff4d9e', 9),
  ),
  arm('88 462, 206 466, 268 372', '#ffffff', '#ffe9d6', { cuff: '#ff4d9e' }),
  solid(limb('282 346, 294 298', 20, 16), '#ffe9d6', 5),
  prop('mirror-ball', -238, 92, 172),
)

const breakdancer = character(
  glow(0, 764, 300, 32, '#0b4d2c', 0.5),
  solid(limb('40 610, 100 580, 170 570', 74, 64), '#4a3fc9', 12),
  solid(limb('150 566, 200 588, 252 548', 64, 54), '#4a3fc9', 12),
  place(boot(0, 0, '#ffffff', 1, '#ff4d6d'), 262, 520, 0.98, -62),
  arm('-120 470, -216 560, -246 700', '#ff5c4d', '#a7aecf', { width: 58, cuff: '#ffd23f' }),
  place(
    torso(
      '#ff5c4d',
      { top: 0, bottom: 254, shoulders: 86, hips: 98 },
      mark('M-200 120H200V150H-200z', '#ffffff'),
      mark('M-200 160H200V172H-200z', '#ffd23f'),
    ),
    -62,
    410,
    1,
    -22,
  ),
  solid(limb('-10 640, -120 668, -70 736', 76, 62), '#5a4fe0', 13),
  boot(-64, 746, '#ffffff', 1, '#ff4d6d'),
  arm('20 440, 134 440, 196 340', '#ff5c4d', '#a7aecf', { width: 58, cuff: '#ffd23f' }),
  place(
    head('koala', { eyes: ['open', 'happy'], mouth: 'smile' }) +
      solid('M-146 -34C-156 -176 156 -176 146 -34C70 -74 -70 -74 -146 -34z', '#7b4bff', 14) +
      solid('M-148 -44C-70 -88 70 -88 148 -44L150 -18C70 -58 -70 -58 -150 -18z', '#ffd23f', 7) +
      mark(star(0, -106, 25, 5), '#ffffff'),
    -48,
    268,
    1.2,
    -12,
  ),
  line('M236 250Q290 300 296 370M200 214Q222 224 240 238', '#ffffff', 9),
  line('M-292 600Q-304 540 -286 480', '#ffffff', 9),
)

const vinyl = character(
  glow(0, 772, 190, 24, '#0b4d2c', 0.5),
  leg('-52 620, -58 690, -60 742', '#4a56c9', '#ff7a3c', { toe: -1 }),
  leg('52 620, 58 690, 60 742', '#4a56c9', '#ff7a3c'),
  torso(
    '#ffc93c',
    { top: 404, bottom: 662 },
    mark('M-200 470H200V506H-200zM-200 548H200V584H-200z', '#ffffff'),
  ),
  place(head('dog', { mouth: 'open' }) + headphones('#ff5c5c'), 0, 266, 1.3, -4),
  record(60, 590, 158, '#ff5c5c'),
  arm('-92 466, -194 530, -112 604', '#ffc93c', '#fff3e2'),
  arm('92 460, 222 490, 206 560', '#ffc93c', '#fff3e2'),
)

const kid = character(
  glow(0, 772, 170, 24, '#0b4d2c', 0.5),
  leg('-48 640, -52 700, -54 742', '#3f6be0', '#ff5c5c', { toe: -1 }),
  leg('48 640, 52 700, 54 742', '#3f6be0', '#ff5c5c'),
  arm('-80 470, -150 540, -150 612', '#ffd23f', '#fffaf2'),
  torso(
    '#ffd23f',
    { top: 414, bottom: 676, shoulders: 80, hips: 100 },
    mark('M-200 540H200V700H-200z', '#4c7df0'),
    mark(box(-52, 476, 104, 120, 20), '#4c7df0'),
    both((s) => mark(`M${s * 34} 500L${s * 62} 400H${s * 88}L${s * 58} 510z`, '#4c7df0')),
  ),
  both((s) => solid(oval(s * 42, 496, 11), '#ffe9a8', 3)),
  solid(box(-32, 536, 64, 50, 14), '#3f6be0', 5),
  large(
    1.14,
    place(head('goat', { mouth: 'open' }), 0, 316, 1.06),
    place(
      solid('M-126 6C-120 -110 120 -110 126 6C60 -24 -60 -24 -126 6z', '#ff5c5c', 12) +
        mark(
          'M-48 -12C-50 -50 -30 -82 0 -84C30 -82 50 -50 48 -12C20 -20 -20 -20 -48 -12z',
          '#ffd23f',
          0.95,
        ) +
        solid('M-128 0C-60 -30 60 -30 128 0C120 26 60 6 0 6C-60 6 -120 26 -128 0z', '#4c7df0', 6) +
        solid(limb('0 -84, 0 -112', 12, 12), '#5d4a8a', 3) +
        solid(
          'M0 -112C-30 -140 -84 -132 -86 -114C-84 -98 -30 -96 0 -112C30 -128 84 -126 86 -110C84 -92 30 -90 0 -112z',
          '#37d3c0',
          5,
        ) +
        solid(oval(0, -112, 10), '#ffd23f', 3),
      0,
      212,
      1,
      3,
    ),
  ),
  place(
    solid(limb('0 110, 0 0', 13, 13), '#ffffff', 3) +
      solid(oval(0, -46, 62), '#ff6fae', 10) +
      line(
        'M0 -46C16 -64 30 -34 4 -24C-30 -14 -44 -60 -10 -78C30 -94 56 -50 40 -14',
        '#ffffff',
        10,
      ),
    228,
    490,
    1.3,
    12,
  ),
  arm('80 472, 160 580, 208 568', '#ffd23f', '#fffaf2'),
)

export const characters = {
  meditation,
  cocktail,
  ukulele,
  ninja,
  cook,
  snowboard,
  astronaut,
  jellyfish,
  bubbles,
  dancer,
  dj,
  disco,
  breakdancer,
  vinyl,
  kid,
}

/** Head and shoulders, for frames in which a whole figure would be a speck. */
export const portraits = Object.fromEntries(
  Object.entries(characters).map(([name, { art }]) => [
    name,
    picture(492, 600, `<g transform="translate(-79 0)">${art}</g>`),
  ]),
)
