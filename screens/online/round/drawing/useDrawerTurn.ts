import { useMemo, useSyncExternalStore } from 'react'
import { roomService } from '@/room-engine'
import { mixpanelService } from '@/services/analytics/mixpanelService'
import { DrawerTurn, type Submitted } from './DrawerTurn'

/** Begins anew with every turn; what still comes back from an earlier one changes nothing. */
export function useDrawerTurn(turnIndex: number) {
  const drawer = useMemo(() => {
    const report = ({ trigger, committed, paths }: Submitted) =>
      mixpanelService.logEvent('online_turn_committed', {
        turn_index: turnIndex,
        trigger,
        committed,
        strokes: paths.length,
        svg_length: paths.reduce((length, { svg }) => length + svg.length, 0),
      })
    return new DrawerTurn(roomService, report)
  }, [turnIndex])
  const state = useSyncExternalStore(drawer.subscribe, drawer.getState)
  return { drawer, ...state }
}
