import type { BackgroundKey } from './backgrounds'
import { GameResult, MysteryTwistType } from './modes'
import type { GamePlayer } from './players'
import type { TextKey } from './textKey'

interface FinishedGame {
  readonly players: readonly GamePlayer[]
  /** Ids of the players whom the group voted for. */
  readonly playersVotedFor: readonly string[]
  readonly mysteryTwistType?: MysteryTwistType
}

export interface GameOutcome {
  readonly gameResult: GameResult
  readonly titleKey: TextKey
  readonly subtitleKey: TextKey
  readonly background: Extract<BackgroundKey, 'resultsGreen' | 'resultsRed' | 'mysteryTwist'>
  readonly imposterPlayers: readonly GamePlayer[]
}

/** Who won, and how the results say it: the one rule of local and online play. */
export function computeGameOutcome(game: FinishedGame): GameOutcome {
  const imposterPlayers = game.players.filter((player) => player.isImposter)
  const isSingle = imposterPlayers.length === 1

  if (game.mysteryTwistType) {
    return {
      gameResult: GameResult.ImpostersWin,
      titleKey: 'results.mystery_twist_title',
      subtitleKey:
        game.mysteryTwistType === MysteryTwistType.AllImposters
          ? 'results.mystery_twist_all_imposters'
          : 'results.mystery_twist_no_imposters',
      background: 'mysteryTwist',
      imposterPlayers,
    }
  }
  if (imposterPlayers.every((imposter) => game.playersVotedFor.includes(imposter.id))) {
    return {
      gameResult: GameResult.PlayersWin,
      titleKey: 'results.players_win',
      subtitleKey: isSingle
        ? 'results.imposter_identified_one'
        : 'results.imposter_identified_many',
      background: 'resultsGreen',
      imposterPlayers,
    }
  }
  return {
    gameResult: GameResult.ImpostersWin,
    titleKey: 'results.imposter_win_title',
    subtitleKey: isSingle ? 'results.imposter_escaped_one' : 'results.imposter_escaped_many',
    background: 'resultsRed',
    imposterPlayers,
  }
}
