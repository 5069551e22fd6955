import { useEffect, useRef, useState, useSyncExternalStore } from 'react'
import { OnlineStorage } from '@/core/deviceStorage'
import { isInBackground, onAppStateChange } from '@/platform/appState'
import { type EnterResult, roomService } from '@/room-engine'
import { mixpanelService } from '@/services/analytics/mixpanelService'
import { isValidRoomCode, normalizeRoomCodeInput } from '@/services/roomCodes'
import { type JoinTarget, joinRoom } from './roomEntry'

export type JoinError = Extract<EnterResult, { ok: false }>['error']

interface JoinOptions {
  /** The player sees for at least so long that something happens. */
  readonly minDurationMs?: number
  /** The sheet joined by itself. */
  readonly auto?: boolean
}

interface JoinSheet {
  readonly name: string
  readonly initialCode?: string
  readonly onNameMissing: () => void
  readonly onJoined: () => void
  readonly onFailed: () => void
}

function invitedTarget(initialCode = ''): JoinTarget {
  const code = normalizeRoomCodeInput(initialCode)
  return isValidRoomCode(code) ? { code, source: 'deeplink' } : { code: '', source: 'code' }
}

const wait = (ms: number) => new Promise((resolve) => setTimeout(resolve, ms))

/** What the join sheet knows and does about the room that the player wants to get into. */
export function useJoin({ name, initialCode, onNameMissing, onJoined, onFailed }: JoinSheet) {
  const [target, setTarget] = useState(() => invitedTarget(initialCode))
  const [loading, setLoading] = useState(false)
  const [error, setError] = useState<JoinError>()
  const isRunning = useRef(false)
  const playerName = name.trim()

  async function join(wanted: JoinTarget, options: JoinOptions = {}) {
    if (isRunning.current) return
    const { minDurationMs = 0, auto = false } = options
    if (!playerName) {
      mixpanelService.logEvent('room_join_name_required', { source: wanted.source, auto })
      onNameMissing()
      return
    }
    isRunning.current = true
    setLoading(true)
    setError(undefined)
    const [result] = await Promise.all([
      joinRoom(wanted, playerName, auto),
      OnlineStorage.setDisplayName(playerName),
      wait(minDurationMs),
    ])
    setLoading(false)
    // After a success the sheet is about to go, and takes no second join.
    if (!result || result.ok) return onJoined()
    isRunning.current = false
    setError(result.error)
    onFailed()
  }

  // A phone in a pocket stays outside: a round that is dealt to it would wait for it.
  const isAway = useSyncExternalStore(onAppStateChange, isInBackground)
  // biome-ignore lint/correctness/useExhaustiveDependencies: the join that was refused is tried again.
  useEffect(() => {
    if (error !== 'in_progress' || isAway) return undefined
    return roomService.awaitRoom(target.code, () => void join(target, { auto: true }))
  }, [error, isAway])

  /** Whoever does something else meanwhile goes in when they say so. */
  const stopWaiting = () => setError((shown) => (shown === 'in_progress' ? undefined : shown))

  function changeTarget(changed: JoinTarget) {
    setTarget(changed)
    setError(undefined)
  }

  return {
    target,
    changeTarget,
    stopWaiting,
    join,
    loading,
    error,
    isJoining: () => isRunning.current,
    hasName: playerName !== '',
  }
}
