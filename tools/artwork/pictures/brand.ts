// The game's own icons, its background tile, and the icons of the sibling apps.

import { head } from '../draw/heads'
import {
  type Art,
  both,
  box,
  clipped,
  glow,
  limb,
  line,
  mark,
  oval,
  picture,
  place,
  prop,
  solid,
} from '../draw/kit'
import { coat, imposterHead, question, speech } from '../draw/things'

/** A sibling app's icon: its tile fills 73 % of the square and sits a little high. */
const appIcon = (color: string, ...parts: Art[]) =>
  picture(
    1000,
    1000,
    glow(500, 560, 430, 400, '#1a0838', 0.5),
    solid(box(135, 105, 730, 730, 170), color, 40),
    clipped(box(135, 105, 730, 730, 170), ...parts),
  )
const flame = solid(
  'M500 190C540 300 690 360 690 540C690 680 610 760 500 760C390 760 310 680 310 540C310 450 360 410 380 340C410 380 430 390 446 400C460 330 450 260 500 190z',
  '#fff1c9',
  26,
)
export const siblings = {
  riddova: appIcon(
    '#2f8dff',
    place(head('penguin', { eyes: ['happy', 'open'] }), 500, 470, 1.22),
    both((s) =>
      place(
        solid(box(-50, -60, 100, 126, 46), '#ffffff', 12) +
          [-30, 0, 30].map((x) => line(`M${x} -40V-10`, '#cdbbe8', 6)).join(''),
        500 + s * 252,
        600,
        1,
        s * 14,
      ),
    ),
  ),
  musola: appIcon(
    '#8a3ff0',
    place(speech(0, 0, 330, 270, '#ffffff', -1), 400, 400),
    place(speech(0, 0, 330, 270, '#ff8fd0', 1), 604, 566),
    place(question(0, 0, 0.9, '#8a3ff0'), 396, 392),
    prop('red-heart', 604, 566, 170),
  ),
  jibbero: appIcon(
    '#b65cff',
    place(head('raccoon', { eyes: 'open', mouth: 'none' }), 500, 450, 1.32),
    both(
      (s) =>
        solid(
          limb(`${500 + s * 300} 900, ${500 + s * 230} 720, ${500 + s * 96} 600`, 120, 110),
          '#ffd23f',
          18,
        ) +
        solid(oval(500 + s * 54, 560, 72, 62), '#a9a4c0', 16) +
        line(
          `M${500 + s * 24} 530L${500 + s * 34} 556M${500 + s * 56} 520L${500 + s * 62} 548`,
          '#7d7799',
          7,
        ),
    ),
  ),
  candrel: appIcon(
    '#ff8a1f',
    flame,
    place(head('none', { eyes: ['open', 'happy'], mouth: 'open', gap: 66 }), 500, 570, 1.2),
  ),
}

const imposter = (x: number, y: number, s: number) =>
  place(coat(420), x, y, s) + place(imposterHead('smirk'), x, y + 6, s * 0.97)
export const brand = {
  icon: picture(
    1024,
    1024,
    `<rect width="1024" height="1024" fill="#8731e2"/>`,
    glow(430, 360, 720, 680, '#ff6ad5', 0.75),
    imposter(512, 590, 1.86),
  ),
  /** Only the figure; Android puts the color behind it and cuts the edge. */
  'adaptive-icon': picture(1024, 1024, imposter(512, 570, 1.3)),
  /** Android shows no more of it than a circle of 73 % of its width. */
  'splash-icon-android': picture(
    1000,
    1000,
    solid(oval(500, 500, 360), '#8731e2', 34),
    clipped(`M0 0H1000V500H860A360 360 0 0 1 140 500H0z`, imposter(500, 483, 1.34)),
  ),
}

/** The same face, so near that it can be told at the size of a browser's tab. */
export const browserIcon = picture(
  640,
  640,
  solid(box(20, 20, 600, 600, 150), '#8731e2', 26),
  clipped(box(20, 20, 600, 600, 150), place(coat(420), 320, 400, 1.5)),
  place(imposterHead('none'), 320, 402, 1.5),
)

/** The diamonds behind every screen, seamless. */
export const diamonds = picture(56, 88, mark('M28 0L56 44L28 88L0 44z', '#ffffff', 0.27))
