import { useEffect } from 'react'
import { MIN_PLAYERS } from '@/core/limits'
import { useAppSelector } from '@/core/store'
import { activePlayers } from '@/room-engine/rules/players'
import { dismissToLobby } from '../flow/onlineNavigation'

/** Takes the host from the game's setup back to the lobby when too many players have left. */
export function useReturnToLobbyBelowMinimum(isOnline: boolean) {
  const isBelowMinimum = useAppSelector(
    ({ room }) =>
      isOnline && room.code !== null && activePlayers(room.players).length < MIN_PLAYERS,
  )
  useEffect(() => {
    if (isBelowMinimum) dismissToLobby()
  }, [isBelowMinimum])
}
