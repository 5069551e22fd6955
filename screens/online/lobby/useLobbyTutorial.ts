import { useIsFocused } from 'expo-router'
import { useEffect, useState } from 'react'
import { TutorialStorage } from '@/core/deviceStorage'

/** A guest has time to read; the host first sees that their friends arrive. */
const GUEST_DELAY_MS = 250
const HOST_DELAY_MS = 2000

type LobbyTutorialSource = 'online_lobby_first_time' | 'online_lobby_info'

/** The explanation of the game: on demand, and by itself for somebody who has never seen it. */
export function useLobbyTutorial(isHost: boolean, playersCount: number) {
  const isFocused = useIsFocused()
  const [isUnseen, setIsUnseen] = useState(false)
  const [source, setSource] = useState<LobbyTutorialSource>()
  const [opensByItself, setOpensByItself] = useState(true)

  useEffect(() => {
    void TutorialStorage.hasShownTutorial().then((hasSeen) => setIsUnseen(!hasSeen))
  }, [])

  const isDue = isUnseen && !source && isFocused && (!isHost || playersCount >= 2)
  useEffect(() => {
    if (!isDue) return undefined
    const waiting = setTimeout(
      () => setSource('online_lobby_first_time'),
      isHost ? HOST_DELAY_MS : GUEST_DELAY_MS,
    )
    return () => clearTimeout(waiting)
  }, [isDue, isHost])

  return {
    source: isFocused ? source : undefined,
    opensByItself,
    open: () => {
      setOpensByItself(false)
      setSource(isUnseen ? 'online_lobby_first_time' : 'online_lobby_info')
    },
    close: () => {
      if (source === 'online_lobby_first_time') setIsUnseen(false)
      setSource(undefined)
    },
  }
}
