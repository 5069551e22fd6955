import { isPlayingPhase, type PhaseName, type PlayersByUid } from '@/core/onlineRoom'
import { connectedPlayers } from './players'

/** How long a room waits for its host before somebody takes over. */
export const HOST_ABSENCE_GRACE_MS = 25_000
export const LOBBY_HOST_ABSENCE_GRACE_MS = 10 * 60_000
export const RESULTS_HOST_ABSENCE_GRACE_MS = 5 * 60_000
/** The players try one after another, in the order in which they joined. */
export const CLAIM_STAGGER_MS = 3000
export const HOST_CLAIM_WINDOW_MS = 20_000

export function hostAbsenceGraceMs(phase: PhaseName | undefined): number {
  if (phase === undefined || isPlayingPhase(phase)) return HOST_ABSENCE_GRACE_MS
  return phase === 'lobby' ? LOBBY_HOST_ABSENCE_GRACE_MS : RESULTS_HOST_ABSENCE_GRACE_MS
}

export function hostCandidates(players: PlayersByUid, hostUid: string): string[] {
  return connectedPlayers(players)
    .map(({ uid }) => uid)
    .filter((uid) => uid !== hostUid)
}

/** The player's place in the line of successors, from 0; -1 when they aren't in it. */
export function successorRank(players: PlayersByUid, hostUid: string, myUid: string): number {
  return hostCandidates(players, hostUid).indexOf(myUid)
}

export const claimDelayMs = (rank: number) => Math.max(0, rank) * CLAIM_STAGGER_MS

/** For a device that was away itself the time counts from its return: it couldn't take over before. */
export function claimWindowExpired(
  disconnectedAt: number,
  graceMs: number,
  backSince: number,
  now: number,
): boolean {
  return now > Math.max(disconnectedAt + graceMs, backSince) + HOST_CLAIM_WINDOW_MS
}
