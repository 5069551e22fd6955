import { isPlayingPhase, PHASE_NAMES, type PhaseName } from '@/core/onlineRoom'
import type { RoomSliceState } from '@/core/store'
import { hasUnseenRole, isSittingOut } from '@/room-engine/rules/players'

/** The screen of every phase of a room. */
export const PHASE_ROUTES = {
  lobby: '/online/lobby',
  roleReveal: '/online/role-reveal',
  discussion: '/online/timer',
  drawing: '/online/drawing',
  voting: '/online/voting',
  results: '/online/results',
} as const satisfies Record<PhaseName, string>

export const REVEAL_INTRO = '/reveal-intro'

/** The phases after which the moment of truth comes before the results. */
const ENDS_IN_REVEAL_INTRO: Readonly<Record<PhaseName, boolean>> = {
  lobby: false,
  roleReveal: false,
  discussion: false,
  drawing: false,
  voting: true,
  results: false,
}

/** Whether a player who is here when the results come sees the moment of truth first. */
export const endsInRevealIntro = (path: string) =>
  PHASE_NAMES.some((phase) => PHASE_ROUTES[phase] === path && ENDS_IN_REVEAL_INTRO[phase])

/** Here the host sets up a round, whatever the room does meanwhile. */
const UNSYNCED_PATHS = ['/online', '/online/categories', '/online/game-config']

/** Whether a change of phase may take the player away from where they are. */
export function followsPhase(path: string): boolean {
  return path === REVEAL_INTRO || (path.startsWith('/online') && !UNSYNCED_PATHS.includes(path))
}

/**
 * The room's phase, except that a guest who is done with the results is back in the lobby, and that
 * whoever was away while the others looked at their roles looks at theirs before joining them. A guest who
 * becomes the host returns to the results: from there the host leads everybody on.
 */
export function shownPhase(room: RoomSliceState): PhaseName | null {
  const { phase, round, myUid, isHost, resultsDismissedRound, roleSeenRound } = room
  if (!phase) return null
  const isDone = !isHost && phase.round === resultsDismissedRound
  if (phase.name === 'results' && isDone) return 'lobby'
  const isLate =
    isPlayingPhase(phase.name) && phase.round !== roleSeenRound && hasUnseenRole(round, myUid)
  return isLate ? 'roleReveal' : phase.name
}

/** A phone moves on only when it has what the next screen shows. */
export function isPhaseScreenReady(room: RoomSliceState): boolean {
  const { phase, round, myUid, players, myRole, drawingTurn } = room
  switch (shownPhase(room)) {
    case 'roleReveal':
      return (
        myUid !== null &&
        players[myUid] !== undefined &&
        (myRole !== null || isSittingOut(round, myUid))
      )
    case 'discussion':
      return phase?.endsAt !== undefined && round !== null
    case 'drawing':
      return drawingTurn !== null && round !== null
    case 'voting':
      return round !== null
    case 'lobby':
    case 'results':
    case null:
      return true
  }
}
