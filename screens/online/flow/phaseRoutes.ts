import type { PhaseName } from '@/core/room/records'

/** The screen of every phase of a room. */
export const PHASE_ROUTES = {
  lobby: '/online/lobby',
  roleReveal: '/online/role-reveal',
  discussion: '/online/timer',
  drawing: '/online/drawing',
  voting: '/online/voting',
  results: '/online/results',
} as const satisfies Record<PhaseName, string>
