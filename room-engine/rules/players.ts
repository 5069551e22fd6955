import { MAX_PLAYERS, MIN_PLAYERS } from '@/core/limits'
import type { PlayersByUid, RoomMeta, RoomPlayer, RoomRound } from '@/core/onlineRoom'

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

/** Who is there to acknowledge their role or to vote. */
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

/** How long the round waits for a phone that has lost its connection. */
const AWAY_GRACE_MS = 10_000

/**
 * Until when a phase that began at `since` waits for the players who aren't `done`: infinity while one
 * of them is connected, 0 when all are done.
 */
export function awaitedUntil(
  players: PlayersByUid,
  round: MaybeRound,
  done: Readonly<Record<string, unknown>>,
  since: number,
): number {
  const limits = roundStayers(players, round)
    .filter(({ uid }) => !done[uid])
    .map(({ connected, lastSeen }) =>
      connected ? Number.POSITIVE_INFINITY : Math.max(lastSeen, since) + AWAY_GRACE_MS,
    )
  return Math.max(0, ...limits)
}

/** Dealt into the round, and still to lift their curtain, whatever the others do meanwhile. */
export function hasUnseenRole(round: MaybeRound, uid: string | null | undefined): boolean {
  if (!uid || !round?.participantUids[uid]) return false
  // Whoever has voted has looked, even if they never said that they were ready.
  return !round.revealAcks[uid] && !round.votedUids[uid]
}

/** The round waits for the host's phone, or for somebody to take their place. */
export function isHostAway(meta: RoomMeta | null, players: PlayersByUid): boolean {
  if (!meta) return false
  return meta.hostDisconnectedAt !== undefined || players[meta.hostUid]?.connected === false
}
