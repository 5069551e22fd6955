import { CHARACTER_THEMES } from './characters'
import { MysteryTwistType } from './modes'
import { type GamePlayer, resetPlayerForNewGame } from './players'
import { showcaseMode } from './showcase'
import { pickRandom, type RandomSource } from './utilities'

/** How often a game with the twist switched on has one, from its third game on. */
const TWIST_CHANCE = 0.25

export interface RoleDealOptions {
  readonly players: readonly GamePlayer[]
  readonly imposterCount: number
  readonly secretWord: string
  readonly hint: string
  readonly hintsEnabled: boolean
  readonly mysteryTwistEnabled: boolean
  /** Games played with the twist switched on before this one. */
  readonly mysteryTwistGamesPlayed: number
}

interface RoleDeal {
  readonly players: GamePlayer[]
  readonly mysteryTwistType?: MysteryTwistType
}

/** Deals a word game. Throws when the imposter count doesn't suit the roster. */
export function assignRoles(
  options: RoleDealOptions,
  random: RandomSource = Math.random,
): RoleDeal {
  const { imposterCount, secretWord, hint, hintsEnabled } = options
  const players = preparePlayers(options.players, imposterCount, random)

  const asImposter = (player: GamePlayer): GamePlayer =>
    hintsEnabled ? { ...player, isImposter: true, hint } : { ...player, isImposter: true }
  const asCrew = (player: GamePlayer): GamePlayer => ({ ...player, secretWord })

  if (isTwistGame(options, random)) {
    return random() < 0.5
      ? { players: players.map(asImposter), mysteryTwistType: MysteryTwistType.AllImposters }
      : { players: players.map(asCrew), mysteryTwistType: MysteryTwistType.NoImposters }
  }

  const imposters = chooseImposters(players.length, imposterCount, random)
  return {
    players: players.map((player, position) =>
      imposters.has(position) ? asImposter(player) : asCrew(player),
    ),
  }
}

interface QuestionDealOptions {
  readonly players: readonly GamePlayer[]
  readonly imposterCount: number
  readonly question: string
  readonly imposterQuestion: string
}

/** Deals a questions game: the imposters answer another question than the rest. */
export function assignQuestions(
  { players, imposterCount, question, imposterQuestion }: QuestionDealOptions,
  random: RandomSource = Math.random,
): GamePlayer[] {
  const prepared = preparePlayers(players, imposterCount, random)
  const imposters = chooseImposters(prepared.length, imposterCount, random)
  return prepared.map((player, position) =>
    imposters.has(position)
      ? { ...player, isImposter: true, secretWord: imposterQuestion }
      : { ...player, secretWord: question },
  )
}

function preparePlayers(
  players: readonly GamePlayer[],
  imposterCount: number,
  random: RandomSource,
): GamePlayer[] {
  if (players.length === 0) throw new Error('Cannot assign roles: no players provided')
  const mostImposters = players.length - 1
  if (!(imposterCount >= 1 && imposterCount <= mostImposters)) {
    throw new Error(
      `Invalid imposter count: ${imposterCount}. Must be between 1 and ${mostImposters}`,
    )
  }
  const reset = players.map(resetPlayerForNewGame)
  const everybodyHasCharacter = reset.every((player) => player.characterImageName !== '')
  return everybodyHasCharacter ? reset : dealCharacters(reset, random)
}

function dealCharacters(players: readonly GamePlayer[], random: RandomSource): GamePlayer[] {
  const taken = new Set<string>()
  return players.map((player, position) => {
    const { characters } =
      CHARACTER_THEMES[position % CHARACTER_THEMES.length] ?? CHARACTER_THEMES[0]
    const free = characters.filter((character) => !taken.has(character))
    const characterImageName = pickRandom(free, random) ?? pickRandom(characters, random)
    taken.add(characterImageName)
    return { ...player, characterImageName }
  })
}

/** Never the first game with the twist switched on, always the second, then now and then. */
function isTwistGame(options: RoleDealOptions, random: RandomSource): boolean {
  if (showcaseMode.isEnabled()) return true
  if (!options.mysteryTwistEnabled || options.mysteryTwistGamesPlayed === 0) return false
  return options.mysteryTwistGamesPlayed === 1 || random() < TWIST_CHANCE
}

function chooseImposters(playerCount: number, imposterCount: number, random: RandomSource) {
  const positions = new Set<number>()
  while (positions.size < imposterCount) positions.add(Math.floor(random() * playerCount))
  return positions
}
