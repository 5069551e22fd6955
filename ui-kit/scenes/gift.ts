import { frames, sceneSizes } from './frames'
import { group, picture, type Scene } from './scene'
import type { Track } from './track'

const WAIT_FROM = 900 // the closed gift hops a little, again and again
const WAIT_TO = 3500
const OPENED = 4000
const SWAY_FROM = 6600 // the clown sways on his spring
const SWAY_TO = 9000

const FLOOR = [183.5, 385] as const
const SPRING_FOOT = [183.5, 267] as const
const CLOWN_FOOT = [183.5, 379] as const

/** How far the spring is stretched. */
const stretch: Track = [
  [OPENED + 260, 0.1],
  [OPENED + 520, 1.25, 'settling'],
  [OPENED + 720, 0.82],
  [OPENED + 900, 1.1],
  [OPENED + 1100, 0.95],
  [OPENED + 1400, 1],
  [SWAY_FROM, 1],
  [(SWAY_FROM + SWAY_TO) / 2, 0.93],
  [SWAY_TO, 1],
]
const SPRING_HEIGHT = 137
const CLOWN_LIFT = 97

/** A gift drops in and waits; then a clown springs from it. */
export const gift: Scene = {
  size: sceneSizes.gift,
  stands: 'foot',
  chapters: {
    Gift: { from: 0, end: WAIT_TO, again: WAIT_FROM, best: WAIT_FROM },
    Clown: { from: OPENED, end: SWAY_TO, again: SWAY_FROM, best: SWAY_FROM },
  },
  parts: [
    picture(require('@/assets/images/scenes/gift-glow.png'), frames.gift.glow, {
      opacity: [
        [100, 0],
        [600, 1],
      ],
    }),
    group(
      {
        // Seen from further away once the clown is out, so that he fits in.
        scale: [
          [OPENED + 180, 1],
          [OPENED + 560, 0.72, 'settling'],
        ],
      },
      FLOOR,
      picture(
        require('@/assets/images/scenes/gift-paper.png'),
        frames.gift.paper,
        {
          opacity: [
            [OPENED + 240, 0],
            [OPENED + 300, 1],
            [OPENED + 1500, 1],
            [OPENED + 2600, 0],
          ],
          scale: [
            [OPENED + 240, 0.15],
            [OPENED + 900, 1.45, 'settling'],
          ],
          y: [
            [OPENED + 240, 60],
            [OPENED + 800, -70, 'settling'],
            [OPENED + 2600, 40, 'rising'],
          ],
        },
        [183.5, 150],
      ),
      group(
        {
          y: [
            [0, -330],
            [420, 0, 'rising'],
          ],
          opacity: [
            [0, 0],
            [120, 1],
          ],
          scaleX: [
            [400, 1],
            [480, 1.1],
            [640, 0.97],
            [800, 1],
            [OPENED, 1],
            [OPENED + 220, 1.09],
            [OPENED + 340, 0.96],
            [OPENED + 520, 1],
          ],
          scaleY: [
            [400, 1],
            [480, 0.84],
            [640, 1.05],
            [800, 1],
            [OPENED, 1],
            [OPENED + 220, 0.84],
            [OPENED + 340, 1.06],
            [OPENED + 520, 1],
          ],
          turn: [
            [1700, 0],
            [1800, -2.5],
            [1920, 2.5],
            [2040, -1.5],
            [2160, 0],
          ],
        },
        FLOOR,
        picture(require('@/assets/images/scenes/gift-inside.png'), frames.gift.inside),
        picture(
          require('@/assets/images/scenes/gift-spring.png'),
          frames.gift.spring,
          {
            scaleY: stretch,
            opacity: [
              [OPENED + 240, 0],
              [OPENED + 241, 1],
            ],
          },
          SPRING_FOOT,
        ),
        picture(
          require('@/assets/images/scenes/gift-clown.png'),
          frames.gift.clown,
          {
            y: stretch.map(([ms, share, pace]) => [ms, -CLOWN_LIFT - SPRING_HEIGHT * share, pace]),
            scale: [
              [OPENED + 240, 0.35],
              [OPENED + 460, 1, 'settling'],
            ],
            turn: [
              [OPENED + 520, 0],
              [OPENED + 760, 5],
              [OPENED + 1080, -4],
              [OPENED + 1400, 0],
              [SWAY_FROM, 0],
              [SWAY_FROM + 600, 4],
              [SWAY_FROM + 1800, -4],
              [SWAY_TO, 0],
            ],
            opacity: [
              [OPENED + 240, 0],
              [OPENED + 241, 1],
            ],
          },
          CLOWN_FOOT,
        ),
        picture(require('@/assets/images/scenes/gift-box.png'), frames.gift.box),
        picture(
          require('@/assets/images/scenes/gift-lid.png'),
          frames.gift.lid,
          {
            x: [
              [OPENED + 240, 0],
              [OPENED + 900, 190, 'settling'],
            ],
            y: [
              [1780, 0],
              [1880, -13, 'settling'],
              [2000, 0, 'rising'],
              [2100, -7, 'settling'],
              [2200, 0, 'rising'],
              [OPENED + 220, 0],
              [OPENED + 620, -260, 'settling'],
              [OPENED + 1100, -120, 'rising'],
            ],
            turn: [
              [OPENED + 220, 0],
              [OPENED + 1100, 150],
            ],
            opacity: [
              [OPENED + 760, 1],
              [OPENED + 1050, 0],
            ],
          },
          [183.5, 190],
        ),
      ),
    ),
    picture(require('@/assets/images/scenes/gift-sparks.png'), frames.gift.sparks, {
      opacity: [
        [600, 0],
        [WAIT_FROM, 1],
        [(WAIT_FROM + WAIT_TO) / 2, 0.35],
        [WAIT_TO, 1],
        [OPENED, 1],
        [OPENED + 200, 0],
        [SWAY_FROM, 1],
        [(SWAY_FROM + SWAY_TO) / 2, 0.35],
        [SWAY_TO, 1],
      ],
    }),
  ],
}
