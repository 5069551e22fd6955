import type { ImageSourcePropType } from 'react-native'
import { resultImages } from '@/core/artwork'
import { GameResult } from '@/core/modes'
import type { ColorToken } from '@/core/palette'

interface Artwork {
  readonly source: ImageSourcePropType
  /** Height divided by width. */
  readonly ratio: number
}

export const HAND: Artwork = { source: resultImages.hand, ratio: 168 / 342 }
export const CLOWN: Artwork = { source: resultImages.clownSpring, ratio: 1000 / 860 }

/** The look of one outcome. */
export interface ResultsTheme {
  readonly cardColor: ColorToken
  readonly shadowColor: ColorToken
  readonly shadowOpacity: number
  readonly chipBackground: ColorToken
  readonly chipLabelColor: ColorToken
  readonly chipValueColor: ColorToken
  readonly character: Artwork
  /** A share of the column's width. */
  readonly characterWidth: number
  /** The share of the character's height that stands behind the card. */
  readonly characterOverlap: number
  /** Width of a hand as a share of the character's. */
  readonly handToCharacter: number
  /** Way from the card's side to the hand as a share of the content's width. */
  readonly handInset: number
  /** The share of a hand's height that reaches above the card. */
  readonly handLift: number
}

export const PLAYERS_WIN_THEME: ResultsTheme = {
  cardColor: 'green800',
  shadowColor: 'green900',
  shadowOpacity: 0.3,
  chipBackground: 'green100',
  chipLabelColor: 'green700',
  chipValueColor: 'green600',
  character: { source: resultImages.charPlayersWin, ratio: 940 / 1000 },
  characterWidth: 0.48,
  characterOverlap: 0.02,
  handToCharacter: 0.25,
  handInset: 0.25,
  handLift: 0.45,
}

export const IMPOSTER_WIN_THEME: ResultsTheme = {
  cardColor: 'red800',
  shadowColor: 'black',
  shadowOpacity: 0.2,
  chipBackground: 'red100',
  chipLabelColor: 'red800',
  chipValueColor: 'red400',
  character: { source: resultImages.charImposterWin, ratio: 837 / 990 },
  characterWidth: 0.45,
  characterOverlap: 0.16,
  handToCharacter: 0.32,
  handInset: 0.2,
  handLift: 0.53,
}

export const themeOf = (gameResult: GameResult) =>
  gameResult === GameResult.PlayersWin ? PLAYERS_WIN_THEME : IMPOSTER_WIN_THEME
