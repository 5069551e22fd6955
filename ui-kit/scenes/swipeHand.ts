import { frames, sceneSizes } from './frames'
import { picture, type Scene } from './scene'

const PASS_MS = 3666

/** A hand presses, slides up and comes back. */
export const swipeHand: Scene = {
  size: sceneSizes['swipe-hand'],
  stands: 'middle',
  opening: { from: 0, end: PASS_MS, again: 0, best: 1050 },
  parts: [
    picture(require('@/assets/images/scenes/swipe-hand-trail.png'), frames['swipe-hand'].trail, {
      y: [
        [650, 16],
        [1250, -22],
      ],
      opacity: [
        [650, 0],
        [850, 0.85],
        [1100, 0.85],
        [1400, 0],
      ],
    }),
    picture(
      require('@/assets/images/scenes/swipe-hand-hand.png'),
      frames['swipe-hand'].hand,
      {
        y: [
          [150, 0],
          [550, 14],
          [1200, -24, 'settling'],
          [1550, -24],
          [2250, 0],
        ],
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
