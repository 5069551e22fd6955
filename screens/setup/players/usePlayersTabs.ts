import { useCallback, useEffect, useState } from 'react'
import { Keyboard } from 'react-native'
import { useSharedValue } from 'react-native-reanimated'
import { getPlayersTabOrder, subscribePlayersTabOrder } from '@/core/experiments'
import { mixpanelService } from '@/services/analytics/mixpanelService'
import { useVibration } from '@/services/vibration'
import { getPlayersModes, type PlayersMode } from './playersModes'

interface TabsOptions {
  readonly isOnlineAvailable: boolean
  /** The tab that the route asks for. */
  readonly routeTab?: string
  /** When an invite was accepted: each new one brings the online page forward. */
  readonly joinAt?: string
}

/** Which page of the players screen is shown, and where a swipe between them stands. */
export function usePlayersTabs({ isOnlineAvailable, routeTab, joinAt }: TabsOptions) {
  const { triggerVibration } = useVibration()
  const [order, setOrder] = useState(getPlayersTabOrder)
  const [selected, setSelected] = useState<PlayersMode | null>(
    routeTab === 'online' ? 'online' : null,
  )
  const [lastJoinAt, setLastJoinAt] = useState(joinAt)
  if (joinAt !== lastJoinAt) {
    setLastJoinAt(joinAt)
    setSelected('online')
  }
  // When the tabs appear late, players may already be typing names: they stay on that page.
  const [hadTabs, setHadTabs] = useState(isOnlineAvailable)
  if (isOnlineAvailable !== hadTabs) {
    setHadTabs(isOnlineAvailable)
    setSelected(selected ?? 'local')
  }

  const modes = getPlayersModes(order, isOnlineAvailable)
  const mode = selected && modes.includes(selected) ? selected : (modes[0] ?? 'local')
  const progress = useSharedValue(modes.indexOf(mode))

  // Another order builds the pages anew: without tabs it would only take the field from whoever types.
  const followsExperiment = isOnlineAvailable && routeTab === undefined && selected === null
  useEffect(() => {
    if (!followsExperiment) return undefined
    return subscribePlayersTabOrder(() => setOrder(getPlayersTabOrder()))
  }, [followsExperiment])

  const switchTo = useCallback(
    (tab: PlayersMode) => {
      if (tab === mode) return
      Keyboard.dismiss()
      triggerVibration()
      mixpanelService.logEvent('players_mode_tab_switched', { tab })
      setSelected(tab)
    },
    [mode, triggerVibration],
  )
  return { order, modes, mode, progress, switchTo }
}
