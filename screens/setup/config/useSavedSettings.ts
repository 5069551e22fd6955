import { useState } from 'react'
import { store, updateGameSettings, useAppDispatch } from '@/core/store'
import { getFirstImposterCount, type SavedSettings } from './gameConfig'

/** The settings as the group changes them on the screen; `persist` keeps them for the next round. */
export function useSavedSettings(playerCount: number) {
  const dispatch = useAppDispatch()
  const [settings, setSettings] = useState<SavedSettings>(() => {
    const { gameMode: _chosenInMenu, ...saved } = store.getState().game.gameSettings
    return { ...saved, imposterCount: getFirstImposterCount(saved, playerCount) }
  })
  return {
    settings,
    change: (changed: Partial<SavedSettings>) =>
      setSettings((current) => ({ ...current, ...changed })),
    persist: () => dispatch(updateGameSettings(settings)),
  }
}
