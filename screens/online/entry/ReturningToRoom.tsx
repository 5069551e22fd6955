import { useIsFocused } from 'expo-router'
import { useEffect, useRef } from 'react'
import { AppScreen } from '@/ui-kit'
import { useLatest } from '@/ui-kit/useLatest'
import { RoomLoading } from '../pieces/RoomLoading'

interface ReturningToRoomProps {
  code: string
  /** The room didn't let them in, or they don't want to wait. */
  onRefused: () => void
}

/** Stands where the players screen would, while somebody who has loaded the page again gets their seat back. */
export function ReturningToRoom({ code, onRefused }: ReturningToRoomProps) {
  const isFocused = useIsFocused()
  const refused = useLatest(onRefused)
  const hasAsked = useRef(false)
  useEffect(() => {
    // The browser's forward button may lead here after the player has left the room. Then nothing
    // happens.
    if (!isFocused || hasAsked.current) return
    hasAsked.current = true
    import('../../afterStart')
      .then((rest) => rest.returnToRoom(code))
      .then(
        (isBack) => isBack || refused.current(),
        (error) => {
          refused.current()
          throw error
        },
      )
  }, [isFocused, code])
  // Once the room has opened above it, this screen is empty.
  return isFocused ? <RoomLoading onLeave={onRefused} /> : <AppScreen background="main" />
}
