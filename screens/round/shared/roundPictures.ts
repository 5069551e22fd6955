import { resultImages } from '@/core/artwork'
import { getCharacterImageSource, getCharacterTheme } from '@/core/characters'
import type { GamePlayer } from '@/core/players'
import { fetchPictures } from '@/platform/pictures'
import { picturesOf } from '@/ui-kit/scenes/scene'
import { suspense } from '@/ui-kit/scenes/suspense'

/** Has a browser fetch what a round comes to: its players, the moment of truth and the results. */
export const fetchRoundPictures = (players: readonly Pick<GamePlayer, 'characterImageName'>[]) =>
  fetchPictures([
    ...players.flatMap(({ characterImageName }) => [
      getCharacterImageSource(characterImageName),
      getCharacterTheme(characterImageName).shape,
    ]),
    ...picturesOf(suspense.parts),
    ...Object.values(resultImages),
  ])
