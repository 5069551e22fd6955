import { useCallback, useRef, useState } from 'react'
import { roomActionFailed, useAppDispatch, useAppSelector } from '@/core/store'
import { logOnlineError } from '@/room-engine'

/** "skipped": another action of the same screen was still running. */
type RoomActionResult = 'done' | 'failed' | 'skipped'

interface RoomActions {
  /** Runs one action at a time and never rejects: the player has been told of a failure already. */
  readonly run: (name: string, action: () => unknown) => Promise<RoomActionResult>
  readonly pending: boolean
  /** This device has lost the room; what it sends now has to wait. */
  readonly offline: boolean
}

/** How a screen acts on its room. The name in snake case tells in the reports what failed. */
export function useRoomAction(): RoomActions {
  const dispatch = useAppDispatch()
  const offline = useAppSelector((state) => state.room.reconnecting)
  const [pending, setPending] = useState(false)
  const isRunning = useRef(false)

  const run = useCallback<RoomActions['run']>(
    async (name, action) => {
      if (isRunning.current) return 'skipped'
      isRunning.current = true
      setPending(true)
      try {
        await action()
        return 'done'
      } catch (error) {
        logOnlineError(name, error)
        dispatch(roomActionFailed())
        return 'failed'
      } finally {
        isRunning.current = false
        setPending(false)
      }
    },
    [dispatch],
  )
  return { run, pending, offline }
}
