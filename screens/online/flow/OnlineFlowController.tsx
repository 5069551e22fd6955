import { usePathname } from 'expo-router'
import { useEffect, useRef } from 'react'
import { roomLeft, useAppDispatch, useAppSelector } from '@/core/store'
import { mixpanelService } from '@/services/analytics/mixpanelService'
import { exitOnlineFlow, navigateIntoRoom, syncRouteToPhase } from './onlineNavigation'
import { followsPhase, isPhaseScreenReady, shownPhase } from './phaseScreens'

/**
 * Takes the player from screen to screen as the room goes on, and out of it when it ends. It lives
 * above all screens: the reveal intro isn't one of the online ones.
 */
export function OnlineFlowController() {
  const dispatch = useAppDispatch()
  const path = usePathname()
  const code = useAppSelector((state) => state.room.code)
  const endedReason = useAppSelector((state) => state.room.endedReason)
  const phase = useAppSelector((state) => shownPhase(state.room))
  const round = useAppSelector((state) => state.room.phase?.round)
  const isReady = useAppSelector((state) => isPhaseScreenReady(state.room))

  useEffect(() => {
    if (!endedReason) return
    exitOnlineFlow(endedReason)
    dispatch(roomLeft())
  }, [endedReason, dispatch])

  // biome-ignore lint/correctness/useExhaustiveDependencies: every round's phases are seen anew.
  useEffect(() => {
    if (code && phase) mixpanelService.logEvent('online_phase_viewed', { phase })
  }, [code, phase, round])

  // biome-ignore lint/correctness/useExhaustiveDependencies: another round may have the same phase.
  useEffect(() => {
    if (code && phase && !endedReason && isReady && followsPhase(path)) {
      syncRouteToPhase(phase, path)
    }
  }, [code, phase, round, endedReason, path, isReady])

  // A screen that has just come doesn't hear the back key yet, and nobody leaves without being asked.
  const hasSeenRoom = useRef(false)
  useEffect(() => {
    if (!code || endedReason) hasSeenRoom.current = false
    else if (path.startsWith('/online')) hasSeenRoom.current = true
    else if (path === '/setup' && hasSeenRoom.current) navigateIntoRoom()
  }, [code, endedReason, path])

  return null
}
