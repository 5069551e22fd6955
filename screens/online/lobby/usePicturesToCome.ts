import { useEffect } from 'react'
import { getCharacterImageSource, getCharacterTheme } from '@/core/characters'
import { useAppSelector } from '@/core/store'
import { fetchPictures } from '@/platform/pictures'
import { leavePictures } from '../actions/useLeaveRoom'

/** Fetches the player's own curtain while the room gathers: a round begins with it, on all phones at once. */
export function usePicturesToCome() {
  const character = useAppSelector(
    ({ room }) => room.myUid && room.players[room.myUid]?.characterImageName,
  )
  useEffect(() => {
    if (!character) return
    void fetchPictures([getCharacterImageSource(character), getCharacterTheme(character).shape])
    // Those of the way out come after the lobby: friends who share the connection are in the room by then.
    return () => void fetchPictures(leavePictures)
  }, [character])
}
