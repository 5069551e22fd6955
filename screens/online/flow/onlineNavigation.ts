import { router } from 'expo-router'
import type { OnlineGameMode } from '@/core/modes'
import type { PhaseName, RoomEndReason } from '@/core/onlineRoom'
import { type RoomSliceState, store } from '@/core/store'
import { roomService } from '@/room-engine'
import { activePlayers } from '@/room-engine/rules/players'
import { mixpanelService } from '@/services/analytics/mixpanelService'
import { IN_APP_NAV } from '@/services/navigation'
import {
  endsInRevealIntro,
  isPhaseScreenReady,
  PHASE_ROUTES,
  REVEAL_INTRO,
  shownPhase,
} from './phaseScreens'

/** A second tap within this time opens no second setup screen. */
const SETUP_PUSH_DEBOUNCE_MS = 700
const ROOM_TIMEOUT_MS = 2000

/** "start" sets up the next round. "settings" would only change the room's; no button leads there yet. */
type SetupFlow = 'start' | 'settings'

const lastSetupPush = { categories: 0, 'game-config': 0 }

/** False when it came too soon after the last one. */
function pushSetupScreen(
  screen: keyof typeof lastSetupPush,
  flow: SetupFlow,
  mode?: OnlineGameMode,
): boolean {
  const now = performance.now()
  if (now - lastSetupPush[screen] < SETUP_PUSH_DEBOUNCE_MS) return false
  lastSetupPush[screen] = now
  router.push({
    pathname: `/online/${screen}`,
    params: {
      ...roomParams(),
      online: 'true',
      ...(flow === 'start' && { flow }),
      ...(mode && { mode }),
    },
  })
  return true
}

/** Lets the host choose mode and categories. */
export const openOnlineGameSetup = (flow: SetupFlow) => pushSetupScreen('categories', flow)

/** On from the categories to the rules of the round. */
export const continueOnlineGameSetup = (flow: SetupFlow, mode?: OnlineGameMode) =>
  pushSetupScreen('game-config', flow, mode)

/**
 * The code makes the address in a browser an invite: reloaded it leads back into the room, and
 * shared it leads friends there.
 */
function invite() {
  const { code } = store.getState().room
  return { ...(code && { code }) }
}

const roomParams = () => ({ ...IN_APP_NAV, ...invite() })

/** Opens the room that this device is in. Called twice, it still opens once. */
export function navigateIntoRoom() {
  const phase = shownPhase(store.getState().room) ?? 'lobby'
  router.navigate({ pathname: PHASE_ROUTES[phase], params: roomParams() })
}

export function dismissToLobby() {
  router.dismissTo({ pathname: PHASE_ROUTES.lobby, params: roomParams() })
}

interface OnlineStack {
  reset(state: {
    index: number
    routes: { name: string; params: Readonly<Record<string, string>> }[]
  }): void
}

/** The setup of the next round over the lobby, and nothing else. */
export function restartOnlineGameSetup(onlineStack: OnlineStack) {
  onlineStack.reset({
    index: 1,
    routes: [
      { name: 'lobby', params: roomParams() },
      { name: 'categories', params: { ...roomParams(), online: 'true', flow: 'start' } },
    ],
  })
}

/** Resolves once this device knows enough of its room, or after a while anyway. */
function waitForRoom(isKnown: (room: RoomSliceState) => boolean): Promise<void> {
  return new Promise((resolve) => {
    const check = () => {
      if (isKnown(store.getState().room)) finish()
    }
    const finish = () => {
      clearTimeout(timeout)
      unsubscribe()
      resolve()
    }
    const timeout = setTimeout(finish, ROOM_TIMEOUT_MS)
    const unsubscribe = store.subscribe(check)
    check()
  })
}

/** Resolves once the round that the host started has reached this device. */
export const waitForRoundStart = () =>
  waitForRoom(({ phase, myRole }) => phase !== null && phase.name !== 'lobby' && myRole !== null)

/** Resolves once the room's present screen can be shown. */
export const waitForPhase = () =>
  waitForRoom((room) => room.phase !== null && isPhaseScreenReady(room))

/** From the setup screens to where the room is now. */
export function finishOnlineGameSetup() {
  const phase = shownPhase(store.getState().room) ?? 'lobby'
  if (phase === 'lobby') dismissToLobby()
  else router.replace({ pathname: PHASE_ROUTES[phase], params: roomParams() })
}

/** From the current screen to that of the phase. */
export function syncRouteToPhase(phase: PhaseName, path: string) {
  if (PHASE_ROUTES[phase] === path) return
  if (phase === 'results' && endsInRevealIntro(path)) {
    // Without the mark of a way within the app it fades in.
    router.replace({ pathname: REVEAL_INTRO, params: { ...invite(), online: 'true' } })
  } else if (phase === 'results' && path === REVEAL_INTRO) {
    // That screen opens the results by itself.
  } else if (phase === 'lobby') {
    dismissToLobby()
  } else {
    router.replace({ pathname: PHASE_ROUTES[phase], params: roomParams() })
  }
}

/** The player goes by their own choice. */
export function leaveOnlineRoom(phase: PhaseName, breaksRoom = false) {
  mixpanelService.logEvent('room_left', {
    phase,
    is_host: roomService.isHost,
    breaks_room: breaksRoom,
    players_count: activePlayers(store.getState().room.players).length,
  })
  roomService.leaveRoom()
  returnToPlayers()
}

/** The room has ended for this device; the players screen says why. */
export function exitOnlineFlow(endedReason: RoomEndReason) {
  const isTold = endedReason !== 'left'
  returnToPlayers(isTold ? { endedReason, endedAt: String(Date.now()) } : {})
}

/**
 * Leaves only the players screen, so that back leaves the app. An invite that was opened in the middle
 * of a local game has put a second players screen above the first. All others can only be dismissed from
 * outside the online screens, so the first step leaves those.
 */
export function returnToPlayers(notice: Readonly<Record<string, string>> = {}) {
  router.replace('/setup')
  router.dismissAll()
  router.dismissTo({ pathname: '/setup', params: { ...IN_APP_NAV, tab: 'online', ...notice } })
}
