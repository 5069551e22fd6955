// Playing online: rooms, leaving and the camera.

import { head } from '../draw/heads'
import {
  both,
  box,
  glow,
  inTurn,
  line,
  mark,
  type Outline,
  oval,
  picture,
  place,
  prop,
  solid,
  star,
} from '../draw/kit'
import { codeSquares, friend, phone, pointer, shadow } from '../draw/things'

const host = solid('M-70 0L-88 -74L-40 -40L0 -100L40 -40L88 -74L70 0z', '#ffc933', 8)
const badge = (x: number, y: number, r: number, color: string, sign: Outline) =>
  solid(oval(x, y, r), color, r / 5) + line(sign, '#ffffff', r * 0.26)

/** The corners that a camera shows around a code, `r` from its middle. */
const finder = (r: number) =>
  line(
    `M${-r} ${52 - r}V${-r}H${52 - r}M${r - 52} ${-r}H${r}V${52 - r}M${-r} ${r - 52}V${r}H${52 - r}M${r - 52} ${r}H${r}V${r - 52}`,
    '#ffd23f',
    16,
  )

export const online = {
  'create-room': picture(
    800,
    720,
    phone(
      400,
      330,
      350,
      600,
      [0, 1, 2, 3].map((i) => mark(box(-132 + i * 68, -190, 58, 74, 16), '#ffffff')).join('') +
        [0, 1, 2, 3]
          .map((i) =>
            mark(
              star(-103 + i * 68, -152, 20, 5),
              inTurn(['#ff5cae', '#ffb52e', '#37b8ff', '#7bd13f'], i),
            ),
          )
          .join(''),
    ),
    place(head('fox', { eyes: 'happy', mouth: 'smile' }), 172, 520, 0.84, -6),
    place(head('panda', { mouth: 'open' }), 634, 526, 0.88, 6),
    place(head('cat', { mouth: 'open' }), 400, 440, 0.88),
    place(host, 400, 342, 0.86, -3),
    badge(660, 160, 66, '#35c759', 'M632 160H688M660 132V188'),
  ),
  'join-room': picture(
    800,
    720,
    phone(
      300,
      350,
      370,
      640,
      mark(box(-130, -130, 260, 260, 30), '#ffffff') + codeSquares(-104, -104, 208) + finder(144),
      -6,
    ),
    place(head('duck', { eyes: 'happy' }), 590, 470, 0.98, 6),
    place(pointer, 500, 150, 0.9, -28),
  ),
  'leave-breaks-room': picture(
    1220,
    914,
    glow(610, 440, 600, 440, '#ff5c93', 0.4),
    both((s) =>
      place(
        solid(
          `M${s * 2} -96C${s * 40} -214 ${s * 236} -204 ${s * 236} -44C${s * 236} 70 ${s * 110} 150 ${s * 2} 240L${s * 2 + 26} 140L${s * 2 - 30} 66L${s * 2 + 30} -10z`,
          '#ff4d7d',
          22,
        ),
        610 + s * 26,
        410,
        0.9,
        s * 8,
      ),
    ),
    line('M596 196L584 158M640 194L658 158M548 214L518 186M690 212L722 184', '#ffd23f', 12),
    place(head('panda', { mouth: 'sad' }), 336, 580, 1.04, -6),
    place(head('cat', { mouth: 'sad' }), 884, 580, 1.04, 6),
  ),
  'remove-player': picture(
    960,
    1020,
    glow(480, 420, 440, 400, '#8a6bff', 0.5),
    shadow(480, 838, 330),
    prop('luggage', 776, 680, 330),
    place(
      friend('duck', {
        face: { eyes: 'open' },
        shirt: '#37a8ff',
        paw: '#ffd94f',
        left: 'wave',
        right: 'out',
        trousers: '#ff8a2b',
        shoe: '#ff8a2b',
      }),
      420,
      20,
      1.05,
    ),
    line('M92 330Q72 364 86 404M56 314Q26 368 50 426', '#ffffff', 10),
  ),
  'camera-access': picture(
    960,
    540,
    glow(480, 270, 460, 260, '#8a6bff', 0.5),
    place(
      solid(box(-150, -96, 300, 210, 46), '#6a45d0', 18) +
        solid(box(-70, -130, 140, 60, 24), '#7d55e0', 9) +
        solid(oval(0, 10, 82), '#ffffff', 10) +
        solid(oval(0, 10, 62), '#2d1b5e', 10) +
        mark(oval(-20, -12, 20, 16), '#ffffff', 0.85) +
        mark(oval(22, 32, 10), '#c9a4ff', 0.8) +
        solid(oval(108, -58, 14), '#ffd23f', 4),
      330,
      280,
      1.24,
      -5,
    ),
    place(
      solid(box(-120, -120, 240, 240, 34), '#ffffff', 10) +
        codeSquares(-90, -90, 180) +
        finder(150),
      664,
      270,
      1.04,
      6,
    ),
  ),
}
