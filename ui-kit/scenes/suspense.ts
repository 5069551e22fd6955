import { frames, sceneSizes } from './frames'
import { group, picture, type Scene } from './scene'
import type { Track } from './track'

const NECK = [74, 128] as const
const HAT_LAG_MS = 90

/** How far his face has turned: to the left, to the right, and back to us. */
const look: Track = [
  [850, 0],
  [1080, -1],
  [1500, -1],
  [1800, 1],
  [2250, 1],
  [2480, 0],
]
const turned = (points: number, lag = 0): Track =>
  look.map(([ms, share]) => [ms + lag, share * points])

/** The imposter rises behind a card, looks left and right, and then over his glasses at the players. */
export const suspense: Scene = {
  size: sceneSizes.suspense,
  stands: 'foot',
  opening: { from: 0, end: 3600, best: 3200 },
  parts: [
    group(
      {
        y: [
          [250, 92],
          [520, 58],
          [640, 58],
          [860, -4],
          [980, 0],
          [2480, 0],
          [2620, 5],
          [2800, 0],
        ],
      },
      undefined,
      picture(require('@/assets/images/scenes/suspense-coat.png'), frames.suspense.coat, {
        x: turned(2),
      }),
      group(
        { turn: turned(4) },
        NECK,
        picture(require('@/assets/images/scenes/suspense-fur.png'), frames.suspense.fur, {
          x: turned(-2),
        }),
        picture(require('@/assets/images/scenes/suspense-face.png'), frames.suspense.face, {
          x: turned(9),
        }),
        picture(
          require('@/assets/images/scenes/suspense-glasses.png'),
          frames.suspense.glasses,
          {
            x: turned(10),
            y: [
              [2550, 0],
              [2760, 17, 'settling'],
            ],
            turn: [
              [2550, 0],
              [2760, -4],
            ],
          },
          [74, 85],
        ),
        picture(
          require('@/assets/images/scenes/suspense-hat.png'),
          frames.suspense.hat,
          {
            x: turned(4, HAT_LAG_MS),
            y: [
              [860, 0],
              [960, -9, 'settling'],
              [1120, 0, 'rising'],
              [2620, 0],
              [2740, -10, 'settling'],
              [2900, -5, 'rising'],
            ],
            turn: turned(-5, HAT_LAG_MS),
          },
          [74, 62],
        ),
      ),
    ),
  ],
}
