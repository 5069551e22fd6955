import { router, useIsFocused } from 'expo-router'
import { useEffect, useRef, useState } from 'react'
import { AppScreen } from '@/ui-kit'
import { useLatest } from '@/ui-kit/useLatest'
import { RoomLoading } from '../pieces/RoomLoading'

interface ReturningToRoomProps {
  code: string
  onRefused: () => void
}

/** Stands where the players screen would, while somebody who has loaded the page again gets their seat back. */
export function ReturningToRoom({ code, onRefused }: ReturningToRoomProps) {
  const isFocused = useIsFocused()
  const refused = useLatest(onRefused)
  const hasAsked = useRef(false)
  const [leaving] = useState(() => new AbortController())
  useEffect(() => {
    // The browser's forward button may lead here after the player has left the room. Then nothing
    // happens.
    if (!isFocused || hasAsked.current) return
    hasAsked.current = true
    import('../../afterStart')
      .then((rest) => rest.returnToRoom(code, leaving.signal))
      .then(
        (isBack) => isBack || refused.current(),
        (error) => {
          refused.current()
          throw error
        },
      )
  }, [isFocused, code, leaving])
  /** The players screen takes this one's place, and the code no longer calls them anywhere. */
  const leave = () => {
    leaving.abort()
    router.setParams({ joinCode: undefined, returns: undefined })
  }
  // Once the room has opened above it, this screen is empty.
  return isFocused ? <RoomLoading onLeave={leave} /> : <AppScreen background="main" />
}
