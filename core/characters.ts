import type { ImageSourcePropType } from 'react-native'
import { type ColorToken, colors } from './palette'

export const characterShapeImages = {
  orange: require('@/assets/images/character-shapes/shape-orange.png'),
  red: require('@/assets/images/character-shapes/shape-red.png'),
  blue: require('@/assets/images/character-shapes/shape-blue.png'),
  purple: require('@/assets/images/character-shapes/shape-purple.png'),
  green: require('@/assets/images/character-shapes/shape-green.png'),
} as const satisfies Record<string, ImageSourcePropType>

/** Width of a character's background shape divided by its height. */
export const SHAPE_ASPECT_RATIO = 15 / 14

export interface CharacterTheme {
  readonly colorHex: string
  /** Shadow of buttons that stand on the theme's card. */
  readonly shadowHex: string
  /** CSS gradient behind the character. */
  readonly gradient: string
  /** The color that the gradient ends in. */
  readonly gradientEdge: string
  /** CSS gradient of the pill that carries the player's name. */
  readonly namePillGradient: string
  readonly namePillBorder: string
  readonly shape: ImageSourcePropType
  readonly characters: readonly [string, string, string]
}

type GradientStops = readonly [inner: ColorToken, outer: ColorToken]

const characterGradient = ([inner, outer]: GradientStops) =>
  `radial-gradient(ellipse 94.01% 52.89% at 50.13% 32.94%, ${colors[inner]} 0%, ${colors[outer]} 75%)`

const pillGradient = ([top, bottom]: GradientStops) =>
  `linear-gradient(180deg, ${colors[top]} 0%, ${colors[bottom]} 100%)`

interface ThemeColors {
  readonly color: ColorToken
  readonly shadow: ColorToken
  readonly gradient: GradientStops
  readonly namePill: GradientStops
  readonly namePillBorder: ColorToken
}

const theme = (
  shape: keyof typeof characterShapeImages,
  { color, shadow, gradient, namePill, namePillBorder }: ThemeColors,
  characters: CharacterTheme['characters'],
): CharacterTheme => ({
  colorHex: colors[color],
  shadowHex: colors[shadow],
  gradient: characterGradient(gradient),
  gradientEdge: colors[gradient[1]],
  namePillGradient: pillGradient(namePill),
  namePillBorder: colors[namePillBorder],
  shape: characterShapeImages[shape],
  characters,
})

const ORANGE_THEME = theme(
  'orange',
  {
    color: 'orange200',
    shadow: 'orange900',
    gradient: ['yellow500', 'orange500'],
    namePill: ['orange350', 'orange600'],
    namePillBorder: 'amber200',
  },
  ['character-meditation', 'character-cocktail', 'character-ukulele'],
)

/** The player at position i of a roster gets a character of theme i modulo 5. */
export const CHARACTER_THEMES: readonly [CharacterTheme, ...CharacterTheme[]] = [
  ORANGE_THEME,
  theme(
    'red',
    {
      color: 'orange550',
      shadow: 'red800',
      gradient: ['orange150', 'coral500'],
      namePill: ['orange450', 'orange700'],
      namePillBorder: 'orange100',
    },
    ['character-ninja', 'character-cook', 'character-snowboard'],
  ),
  theme(
    'blue',
    {
      color: 'sky500',
      shadow: 'blue800',
      gradient: ['sky200', 'blue550'],
      namePill: ['sky550', 'blue620'],
      namePillBorder: 'sky350',
    },
    ['character-astronaut', 'character-jellyfish', 'character-bubbles'],
  ),
  theme(
    'purple',
    {
      color: 'purple400',
      shadow: 'purple800',
      gradient: ['purple100', 'purple700'],
      namePill: ['purple450', 'purple750'],
      namePillBorder: 'purple300',
    },
    ['character-dancer', 'character-dj', 'character-disco'],
  ),
  theme(
    'green',
    {
      color: 'lime350',
      shadow: 'green900',
      gradient: ['lime150', 'lime480'],
      namePill: ['lime450', 'lime600'],
      namePillBorder: 'lime200',
    },
    ['character-breakdancer', 'character-vinyl', 'character-kid'],
  ),
]

/** The theme that holds the character; the orange one for a player who has none yet. */
export function getCharacterTheme(characterName: string): CharacterTheme {
  return CHARACTER_THEMES.find((theme) => theme.characters.includes(characterName)) ?? ORANGE_THEME
}

export interface CharacterImage {
  readonly name: string
  readonly source: ImageSourcePropType
}

const FIRST_CHARACTER: CharacterImage = {
  name: 'character-meditation',
  source: require('@/assets/images/characters/character-meditation.png'),
}

/** All characters in the order of their themes. */
export const characterImages: readonly CharacterImage[] = [
  FIRST_CHARACTER,
  {
    name: 'character-cocktail',
    source: require('@/assets/images/characters/character-cocktail.png'),
  },
  {
    name: 'character-ukulele',
    source: require('@/assets/images/characters/character-ukulele.png'),
  },
  {
    name: 'character-ninja',
    source: require('@/assets/images/characters/character-ninja.png'),
  },
  {
    name: 'character-cook',
    source: require('@/assets/images/characters/character-cook.png'),
  },
  {
    name: 'character-snowboard',
    source: require('@/assets/images/characters/character-snowboard.png'),
  },
  {
    name: 'character-astronaut',
    source: require('@/assets/images/characters/character-astronaut.png'),
  },
  {
    name: 'character-jellyfish',
    source: require('@/assets/images/characters/character-jellyfish.png'),
  },
  {
    name: 'character-bubbles',
    source: require('@/assets/images/characters/character-bubbles.png'),
  },
  {
    name: 'character-dancer',
    source: require('@/assets/images/characters/character-dancer.png'),
  },
  {
    name: 'character-dj',
    source: require('@/assets/images/characters/character-dj.png'),
  },
  {
    name: 'character-disco',
    source: require('@/assets/images/characters/character-disco.png'),
  },
  {
    name: 'character-breakdancer',
    source: require('@/assets/images/characters/character-breakdancer.png'),
  },
  {
    name: 'character-vinyl',
    source: require('@/assets/images/characters/character-vinyl.png'),
  },
  {
    name: 'character-kid',
    source: require('@/assets/images/characters/character-kid.png'),
  },
]

/** The character's picture; that of the first character for a player who has none yet. */
export function getCharacterImageSource(characterName: string): ImageSourcePropType {
  const image = characterImages.find(({ name }) => name === characterName) ?? FIRST_CHARACTER
  return image.source
}
