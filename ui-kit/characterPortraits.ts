import type { ImageSourcePropType } from 'react-native'

/** Head and shoulders of every character: a third of the whole picture's pixels, for small frames. */
const portraits: Readonly<Record<string, ImageSourcePropType>> = {
  'character-meditation': require('@/assets/images/character-portraits/character-meditation.png'),
  'character-cocktail': require('@/assets/images/character-portraits/character-cocktail.png'),
  'character-ukulele': require('@/assets/images/character-portraits/character-ukulele.png'),
  'character-ninja': require('@/assets/images/character-portraits/character-ninja.png'),
  'character-cook': require('@/assets/images/character-portraits/character-cook.png'),
  'character-snowboard': require('@/assets/images/character-portraits/character-snowboard.png'),
  'character-astronaut': require('@/assets/images/character-portraits/character-astronaut.png'),
  'character-jellyfish': require('@/assets/images/character-portraits/character-jellyfish.png'),
  'character-bubbles': require('@/assets/images/character-portraits/character-bubbles.png'),
  'character-dancer': require('@/assets/images/character-portraits/character-dancer.png'),
  'character-dj': require('@/assets/images/character-portraits/character-dj.png'),
  'character-disco': require('@/assets/images/character-portraits/character-disco.png'),
  'character-breakdancer': require('@/assets/images/character-portraits/character-breakdancer.png'),
  'character-vinyl': require('@/assets/images/character-portraits/character-vinyl.png'),
  'character-kid': require('@/assets/images/character-portraits/character-kid.png'),
}

/** That of the first character for a player who has none yet. */
export const getCharacterPortrait = (characterName: string) =>
  portraits[characterName] ?? portraits['character-meditation']
