import type { PhaseName } from '@/core/onlineRoom'
import type { RoomSliceState } from '@/core/store'
import { isSittingOut } from '@/room-engine/rules/players'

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

/** Here the host sets up a round, whatever his room does meanwhile. */
const UNSYNCED_PATHS = ['/online', '/online/categories', '/online/game-config']

/** Whether a change of phase may take the player away from where he is. */
export function followsPhase(path: string): boolean {
  return path === REVEAL_INTRO || (path.startsWith('/online') && !UNSYNCED_PATHS.includes(path))
}

/** The room's phase, except that a guest who is done with the results is back in the lobby. */
export function shownPhase({ phase, resultsDismissedRound }: RoomSliceState): PhaseName | null {
  const isDismissed = phase?.name === 'results' && phase.round === resultsDismissedRound
  return isDismissed ? 'lobby' : (phase?.name ?? null)
}

/** A phone moves on only when it has what the next screen shows. */
export function isPhaseScreenReady(room: RoomSliceState): boolean {
  const { phase, round, myUid, players, myRole, drawingTurn } = room
  switch (phase?.name) {
    case 'roleReveal':
      return (
        myUid !== null &&
        players[myUid] !== undefined &&
        (myRole !== null || isSittingOut(round, myUid))
      )
    case 'discussion':
      return phase.endsAt !== undefined && round !== null
    case 'drawing':
      return drawingTurn !== null
    default:
      return true
  }
}
