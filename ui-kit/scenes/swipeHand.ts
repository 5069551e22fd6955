import { frames, sceneSizes } from './frames'
import { picture, type Scene } from './scene'
import type { Track } from './track'

const PASS_MS = 3666

/** The finger goes down by `press` points, slides up, and comes back. */
const liftOf = (press: number): Track => [
  [150, 0],
  [550, press],
  [1200, press - 38, 'settling'],
  [1550, press - 38],
  [2250, 0],
]

/** A hand presses, slides up and comes back. */
export const swipeHand: Scene = {
  size: sceneSizes['swipe-hand'],
  stands: 'middle',
  opening: { from: 0, end: PASS_MS, again: 0, best: 1050 },
  parts: [
    picture(require('@/assets/images/scenes/swipe-hand-touch.png'), frames['swipe-hand'].touch, {
      y: liftOf(22),
      scale: [
        [350, 0.3],
        [620, 1, 'settling'],
        [1400, 1],
        [1700, 1.7],
      ],
      opacity: [
        [350, 0],
        [500, 1],
        [1400, 1],
        [1700, 0],
      ],
    }),
    picture(
      require('@/assets/images/scenes/swipe-hand-hand.png'),
      frames['swipe-hand'].hand,
      {
        y: liftOf(14),
        scale: [
          [300, 1],
          [550, 0.9],
          [1250, 0.9],
          [1550, 1],
        ],
        turn: [
          [600, 0],
          [1200, -7],
          [1550, -7],
          [2250, 0],
        ],
      },
      [69, 122],
    ),
  ],
}
