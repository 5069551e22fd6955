import { useSyncExternalStore } from 'react'
import { COUNTDOWN_TICK_MS, formatClock, secondsRemaining } from '@/core/countdown'
import { nowServer } from '@/room-engine'

interface SyncedCountdown {
  /** Whole seconds; a started one counts. */
  readonly timeRemaining: number
  /** As MM:SS. */
  readonly timeDisplayText: string
  /** False as long as there is no deadline. */
  readonly showTimeUp: boolean
}

function everyTick(look: () => void) {
  const ticking = setInterval(look, COUNTDOWN_TICK_MS)
  return () => clearInterval(ticking)
}
const never = () => () => {}

/**
 * Counts down to a moment of the server's clock, so that all devices show the same number. The
 * component draws again only when that number changes.
 */
export function useSyncedCountdown(endsAt?: number, pausedAt?: number): SyncedCountdown {
  const isRunning = endsAt !== undefined && pausedAt === undefined
  const timeRemaining = useSyncExternalStore(isRunning ? everyTick : never, () =>
    endsAt === undefined ? 0 : secondsRemaining(endsAt, pausedAt, nowServer()),
  )
  return {
    timeRemaining,
    timeDisplayText: formatClock(timeRemaining),
    showTimeUp: endsAt !== undefined && timeRemaining === 0,
  }
}

/** For a component that waits for the end alone: it isn't drawn again before. */
export function useIsTimeUp(endsAt: number, pausedAt?: number): boolean {
  return useSyncExternalStore(
    pausedAt === undefined ? everyTick : never,
    () => secondsRemaining(endsAt, pausedAt, nowServer()) === 0,
  )
}
