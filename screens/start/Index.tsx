import { router, useLocalSearchParams } from 'expo-router'
import { useEffect, useState } from 'react'
import { startApp } from '@/services/startup/startApp'
import { AnimatedSplash } from './AnimatedSplash'

/** The start route: shows the splash until the game knows its first real screen. */
export function Index() {
  const [params] = useState(useLocalSearchParams<{ joinCode?: string; inviteSource?: string }>())
  useEffect(() => startApp(params, router), [params])
  return <AnimatedSplash />
}
