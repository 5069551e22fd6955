import { GameResult, type MysteryTwistType } from '@/core/modes'
import { computeGameOutcome, type GameOutcome } from '@/core/outcome'
import type { GamePlayer } from '@/core/players'
import type { RoomSliceState } from '@/core/store'
import type { TextKey } from '@/core/textKey'
import { sortedPlayers } from '@/room-engine/rules/players'
import { toGamePlayer } from '@/room-engine/rules/roles'

export interface OnlineResults {
  /** False until the host has written the results. */
  readonly ready: boolean
  readonly gameResult: GameResult
  readonly titleKey: TextKey | ''
  readonly subtitleKey: TextKey | ''
  /** Without those who have left. */
  readonly players: readonly GamePlayer[]
  /** Those who have left included. */
  readonly imposterPlayers: readonly GamePlayer[]
  /** Empty when nobody was dealt a word. */
  readonly secretWord: string
  readonly background: GameOutcome['background']
  /** Counted from 1. */
  readonly roundNumber: number
  readonly mysteryTwistType?: MysteryTwistType
  readonly votedOutUids: readonly string[]
}

type Room = Pick<RoomSliceState, 'players' | 'round' | 'phase'>

/** How the round ended, by the same rule as on a single phone. */
export function onlineResults({ players: playersByUid, round, phase }: Room): OnlineResults {
  const roundNumber = (phase?.round ?? 0) + 1
  const results = round?.results
  if (!results) {
    return {
      ready: false,
      gameResult: GameResult.ImpostersWin,
      titleKey: '',
      subtitleKey: '',
      players: [],
      imposterPlayers: [],
      secretWord: '',
      background: 'resultsRed',
      roundNumber,
      votedOutUids: [],
    }
  }

  const members = sortedPlayers(playersByUid)
  const toPlayer = (member: (typeof members)[number]) =>
    toGamePlayer(member, results.imposterUids[member.uid] === true)
  const { mysteryTwistType, secretWord } = results
  const votedOutUids = Object.keys(results.votedOutUids)
  const outcome = computeGameOutcome({
    players: members.map(toPlayer),
    playersVotedFor: votedOutUids,
    mysteryTwistType,
  })
  const { gameResult, titleKey, background, imposterPlayers } = outcome
  return {
    ready: true,
    gameResult,
    titleKey,
    subtitleKey:
      votedOutUids.length === 0 && !mysteryTwistType
        ? noOneVotedOutKey(imposterPlayers.length)
        : outcome.subtitleKey,
    players: members.filter((member) => !member.left).map(toPlayer),
    imposterPlayers,
    secretWord,
    background,
    roundNumber,
    mysteryTwistType,
    votedOutUids,
  }
}

const noOneVotedOutKey = (imposterCount: number) =>
  imposterCount === 1 ? 'results.no_one_voted_out_one' : 'results.no_one_voted_out_many'
