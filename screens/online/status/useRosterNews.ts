import { useEffect, useRef, useState } from 'react'
import { useAppSelector } from '@/core/store'
import { activePlayers } from '@/room-engine/rules/players'
import { useHeldFor } from '@/ui-kit/useHeldFor'
import { outageKey, type RosterEvent, rosterEventBetween } from './rosterEvents'

export const TOAST_DURATION_MS = 2500
/** Shorter outages aren't worth a word. */
const OUTAGE_TOLD_AFTER_MS = 1500

/** Who left, was removed or came back just now, and who has lost the connection. */
export function useRosterNews() {
  const { players, myUid, isHost, phase } = useAppSelector((state) => state.room)
  const [toldOutages] = useState(() => new Set<string>())
  const [dismissedOutages, setDismissedOutages] = useState<readonly string[]>([])
  const [event, setEvent] = useState<RosterEvent>()

  const absentPlayer = activePlayers(players).find(
    (player) =>
      !player.connected && player.uid !== myUid && !dismissedOutages.includes(outageKey(player)),
  )
  const outage = absentPlayer && outageKey(absentPlayer)
  const isTold = useHeldFor(outage, OUTAGE_TOLD_AFTER_MS)
  useEffect(() => {
    if (outage && isTold) toldOutages.add(outage)
  }, [outage, isTold, toldOutages])

  const knownPlayers = useRef(players)
  useEffect(() => {
    const before = knownPlayers.current
    knownPlayers.current = players
    if (!phase || before === players) return
    const news = rosterEventBetween(before, players, { myUid, isHost, toldOutages })
    if (news) setEvent(news)
  }, [players, phase, myUid, isHost, toldOutages])

  useEffect(() => {
    if (!event) return undefined
    const showing = setTimeout(() => setEvent(undefined), TOAST_DURATION_MS)
    return () => clearTimeout(showing)
  }, [event])

  return {
    event,
    absentPlayer: isTold ? absentPlayer : undefined,
    dismissAbsence: () => outage && setDismissedOutages((keys) => [...keys, outage]),
  }
}
