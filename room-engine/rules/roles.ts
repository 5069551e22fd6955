import type { PlayersByUid, PrivateRole, RoomPlayer } from '@/core/onlineRoom'
import type { GamePlayer } from '@/core/players'
import { connectedPlayers } from './players'

export function toGamePlayer(player: RoomPlayer, isImposter = false): GamePlayer {
  const { uid, name, characterImageName } = player
  return { id: uid, name, isImposter, characterImageName }
}

/** The players whom a round is dealt to. */
export function toGamePlayers(players: PlayersByUid): GamePlayer[] {
  return connectedPlayers(players).map((player) => toGamePlayer(player))
}

/** What each player may know, by user id. */
export function buildRoleFanout(
  dealt: readonly GamePlayer[],
): Readonly<Record<string, PrivateRole>> {
  return Object.fromEntries(
    dealt.map(({ id, isImposter, secretWord, hint }) => [
      id,
      {
        isImposter,
        ...(secretWord !== undefined && { secretWord }),
        ...(hint !== undefined && { hint }),
      },
    ]),
  )
}
