// What the results, the lobby and the mystery twist show.

import { arm } from '../draw/figures'
import { head } from '../draw/heads'
import { both, box, each, glow, line, mark, oval, picture, place, solid, star } from '../draw/kit'
import {
  clownHead,
  coat,
  confetti,
  giftBox,
  giftLid,
  imposterHead,
  ruff,
  spark,
  spring,
} from '../draw/things'

/** The lowest sixth, in the lobby even the lowest 29 %, stands behind a card. */
export const imposterWins = picture(
  1100,
  930,
  place(coat(400), 550, 392, 1.78),
  place(imposterHead(), 550, 402, 1.72),
)

const crown =
  solid(
    'M-96 0C-104 -30 -116 -80 -122 -110L-62 -70L0 -150L62 -70L122 -110C116 -80 104 -30 96 0Q0 24 -96 0z',
    '#ffc933',
    10,
  ) +
  each('-122 -112, 0 -152, 122 -112', (x, y) => solid(oval(x, y, 17), '#ffe07a', 5)) +
  solid(oval(0, -38, 17, 20), '#ff4d7d', 5) +
  both((s) => solid(oval(s * 56, -36, 12, 14), '#37c8ff', 4))

/** The lowest 2 % stands behind a card. */
export const playersWin = picture(
  1000,
  940,
  confetti(500, 340, 480, 330, 34),
  place(
    solid('M-78 90C-180 110 -226 160 -240 400H240C226 160 180 110 78 90z', '#37a8ff', 22) +
      mark('M-70 106Q0 190 70 106L92 112Q0 236 -92 112z', '#1e7fe0') +
      line('M-70 118Q-40 210 0 236M70 118Q40 210 0 236', '#ff4d7d', 16) +
      solid(oval(0, 252, 42), '#ffc933', 10) +
      mark(star(0, 252, 24, 5), '#fff3c4'),
    500,
    500,
    1.5,
  ),
  place(head('dog', { eyes: 'happy', mouth: 'open' }), 500, 490, 1.9),
  place(crown, 506, 276, 1.28, 3),
)

/** Four fingers over an edge; about the upper half stands above it. */
export const hand = picture(
  570,
  280,
  each(
    '80 54 176, 490 52 178, 216 22 226, 354 18 232',
    (x, y, h) =>
      solid(box(x - 72, y, 144, h, 72), '#ffffff', 18) +
      line(`M${x - 22} ${y + 50}Q${x} ${y + 60} ${x + 22} ${y + 50}`, '#cdbbe8', 7),
  ),
)

export const clownBody = (y: number) =>
  place(
    arm('-90 60, -180 30, -214 -60', '#7b4bff', '#ffffff', { width: 60, cuff: '#ffd23f' }) +
      arm('90 60, 190 50, 250 -10', '#7b4bff', '#ffffff', { width: 60, cuff: '#ffd23f' }) +
      solid('M-96 60C-96 0 96 0 96 60L112 176C112 214 -112 214 -112 176z', '#7b4bff', 18) +
      solid(oval(0, 100, 19), '#ffd23f', 6) +
      solid(oval(0, 154, 19), '#ff5cae', 6) +
      ruff(28),
    0,
    y,
  )

/** The spring's foot, the lowest tenth, stands on a card. */
export const clownSpring = picture(
  860,
  1000,
  place(
    solid(oval(0, 944, 190, 48), '#5b35b8', 14) +
      solid(oval(0, 930, 172, 36), '#7d55e0', 9) +
      spring(664, 905, 112, 4) +
      clownBody(490) +
      place(clownHead, 0, 352, 1.2, -4),
    430,
    0,
  ),
  spark(90, 230, 40),
  spark(780, 160, 34),
  spark(776, 600, 28),
  spark(96, 640, 26),
)

const gift = (lid = place(giftLid, 0, 0)) => giftBox + lid

export const giftClosed = picture(
  800,
  800,
  glow(400, 730, 330, 50, '#1a0838', 0.6),
  place(gift(), 400, 366, 1.2),
  spark(90, 210, 44),
  spark(716, 150, 34),
  spark(726, 420, 24),
)

export const giftOpened = picture(
  900,
  900,
  glow(450, 480, 440, 440, '#ffd86b', 0.55),
  glow(450, 856, 320, 36, '#1a0838', 0.6),
  confetti(450, 360, 410, 320, 30),
  place(
    spring(90, 330, 70, 4) + clownBody(-20) + place(clownHead, 0, -140, 1.05, -5),
    450,
    424,
    0.98,
  ),
  place(giftBox, 450, 532, 1.08),
  place(
    solid(box(-226, -26, 452, 62, 26), '#a066ff', 12) +
      solid(box(-40, -26, 80, 62, 6), '#ffd04f', 8),
    450,
    536,
    1.08,
  ),
  place(giftLid, 744, 236, 0.5, 38),
)

export const giftGlow = picture(
  960,
  816,
  glow(480, 420, 470, 400, '#ff6ad5', 0.85),
  glow(480, 380, 300, 260, '#ffe08a', 0.8),
  place(gift(), 480, 366, 1.06, -4),
  spark(160, 190, 46, '#ffffff'),
  spark(810, 160, 36, '#ffffff'),
  spark(826, 560, 30, '#ffffff'),
  spark(130, 560, 26, '#ffffff'),
)
