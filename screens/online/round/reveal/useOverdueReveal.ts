import { useEffect, useState } from 'react'
import { REVEAL_ACK_FALLBACK_MS, type RoomPhase } from '@/core/onlineRoom'
import { isInBackground } from '@/platform/appState'
import { nowServer } from '@/room-engine'
import { useLatest } from '@/ui-kit/useLatest'

/** So long before the round goes on without them, a player sees their role at the latest. */
const LEAD_MS = 3000

/** When the round goes on although somebody hasn't looked; unknown until the phase's start is. */
export function revealDeadline(phase: RoomPhase | null): number | undefined {
  if (phase?.name !== 'roleReveal' || phase.changedAt <= 0) return undefined
  return phase.changedAt + REVEAL_ACK_FALLBACK_MS
}

/** Shows the role to whoever hasn't looked in time, and tells whether that has happened. */
export function useOverdueReveal(deadline: number | undefined, reveal: () => void): boolean {
  const [isOverdue, setIsOverdue] = useState(false)
  const latestReveal = useLatest(reveal)

  useEffect(() => {
    if (deadline === undefined) return
    const revealNow = () => {
      // A player who is in another app lifts the curtain themselves when they come back.
      if (isInBackground()) return
      setIsOverdue(true)
      latestReveal.current()
    }
    const timer = setTimeout(revealNow, Math.max(0, deadline - LEAD_MS - nowServer()))
    return () => clearTimeout(timer)
  }, [deadline])
  return isOverdue
}
