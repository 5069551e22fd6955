// Friends for the free space at the foot of a screen.
import type { Face } from '../draw/heads'
import { picture, place } from '../draw/kit'
import { bust, coat, confetti, imposterHead, partyHat } from '../draw/things'

const glad: Face = { eyes: 'happy', mouth: 'open' }

export const setup = {
  /** Standing behind the main button, or looking in over the lower edge of the screen; the imposter is among them. */
  friends: picture(
    1760,
    1100,
    place(
      bust('koala', { eyes: ['open', 'happy'], mouth: 'smile' }, '#7be05a', 800),
      570,
      300,
      1.04,
      -3,
    ),
    place(bust('duck', { eyes: 'happy' }, '#37b8ff', 800), 1190, 310, 1.04, 3),
    place(bust('panda', glad, '#ffc93c', 800), 276, 350, 1.16, -6),
    place(bust('rabbit', { mouth: 'open' }, '#8a4dff', 800), 1484, 360, 1.12, 6),
    place(coat(700), 880, 280, 1.24),
    place(imposterHead('smirk'), 880, 286, 1.2),
  ),
  /** The same friends when they have won. */
  'friends-cheering': picture(
    1760,
    1100,
    confetti(880, 190, 850, 170, 48),
    place(bust('koala', glad, '#7be05a', 800), 600, 330, 1, -3),
    place(bust('duck', { eyes: 'happy' }, '#37b8ff', 800), 1164, 340, 1, 3),
    place(
      bust('panda', glad, '#ffc93c', 800) + place(partyHat('#ff5cae', '#ffe07a'), 0, -116, 1, -4),
      290,
      370,
      1.1,
      -8,
    ),
    place(bust('rabbit', glad, '#8a4dff', 800), 1476, 380, 1.08, 8),
    place(
      bust('cat', glad, '#ff5c93', 800) + place(partyHat('#7b4bff', '#ffd23f'), 0, -112, 1, 3),
      880,
      340,
      1.16,
    ),
  ),
}
