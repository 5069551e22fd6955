import { MAX_PLAYERS, MIN_PLAYERS } from '@/core/limits'
import type { PlayersByUid, RoomPlayer, RoomRound } from '@/core/onlineRoom'

/** Everybody in the order of joining, those who left included. */
export function sortedPlayers(players: PlayersByUid): RoomPlayer[] {
  return Object.values(players).sort(
    (one, other) => one.joinedAt - other.joinedAt || one.uid.localeCompare(other.uid),
  )
}

export function activePlayers(players: PlayersByUid): RoomPlayer[] {
  return sortedPlayers(players).filter((player) => !player.left)
}

export function connectedPlayers(players: PlayersByUid): RoomPlayer[] {
  return activePlayers(players).filter((player) => player.connected)
}

export function canJoinRoom(players: PlayersByUid): boolean {
  return activePlayers(players).length < MAX_PLAYERS
}

export function canStartGame(players: PlayersByUid): boolean {
  const count = connectedPlayers(players).length
  return count >= MIN_PLAYERS && count <= MAX_PLAYERS
}

type MaybeRound = RoomRound | null | undefined

const namesParticipants = (round: MaybeRound): round is RoomRound =>
  Object.keys(round?.participantUids ?? {}).length > 0

/** Who was dealt into the round, those who left since included. */
export function roundRoster(players: PlayersByUid, round: MaybeRound): RoomPlayer[] {
  if (!namesParticipants(round)) return activePlayers(players)
  return sortedPlayers(players).filter(({ uid }) => round.participantUids[uid])
}

/** Who is still part of the round; somebody whose connection dropped may come back. */
export function roundStayers(players: PlayersByUid, round: MaybeRound): RoomPlayer[] {
  return roundRoster(players, round).filter((player) => !player.left)
}

/** Joined while the round was being dealt, and waits for the next one. */
export function isSittingOut(round: MaybeRound, uid: string | null | undefined): boolean {
  return Boolean(uid && namesParticipants(round) && !round.participantUids[uid])
}

/** Whose acknowledgement or vote the round waits for. */
export function requiredRoundUids(players: PlayersByUid, round: MaybeRound): string[] {
  return roundStayers(players, round)
    .filter((player) => player.connected)
    .map(({ uid }) => uid)
}

export function pendingRoundUids(
  players: PlayersByUid,
  round: MaybeRound,
  done: Readonly<Record<string, unknown>>,
): string[] {
  return requiredRoundUids(players, round).filter((uid) => !done[uid])
}
