import { router, useLocalSearchParams } from 'expo-router'
import { useEffect, useState } from 'react'
import { startApp } from '@/services/startup/startApp'
import { loadLaterScreens } from '../later'
import { AnimatedSplash } from './AnimatedSplash'

/** Long enough for the first screen to have come in smoothly. */
const LATER_SCREENS_AFTER_MS = 1000

/** The start route: shows the splash until the game knows its first real screen. */
export function Index() {
  const [params] = useState(useLocalSearchParams<{ joinCode?: string; inviteSource?: string }>())

  useEffect(() => {
    void startApp(params, router, loadLaterScreens)
    // Whoever comes to a room needs the later screens first of all.
    if (params.joinCode) void loadLaterScreens()
    return () => {
      setTimeout(loadLaterScreens, LATER_SCREENS_AFTER_MS)
    }
  }, [params])

  return <AnimatedSplash />
}
