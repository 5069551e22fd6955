import { Redirect, Stack } from 'expo-router'
import { useEffect, useState } from 'react'
import { View } from 'react-native'
import { colors } from '@/core/palette'
import { isOnlineModeEnabled } from '@/core/remoteConfig'
import { store } from '@/core/store'
import { enteringScreen } from '@/screens/layouts/enteringScreen'
import { SLIDING_STACK } from '@/screens/layouts/transitions'
import { mixpanelService } from '@/services/analytics/mixpanelService'
import { isAppInitialized } from '@/services/startup/appInitialized'
import { SittingOutBar } from '../status/SittingOutBar'
import { returnToPlayers } from './onlineNavigation'

const STACK_OPTIONS = { ...SLIDING_STACK, contentStyle: { backgroundColor: colors.violet950 } }

/** The screens of an online room. */
export function OnlineLayout() {
  // A room that ends later takes the player away by itself.
  const [isInRoom] = useState(() => store.getState().room.code !== null)
  if (!isAppInitialized()) return <Redirect href="/" />
  if (!isInRoom) return <WithoutRoom />
  return (
    <View style={{ flex: 1 }}>
      <Stack screenOptions={STACK_OPTIONS} screenLayout={enteringScreen}>
        <Stack.Screen name="lobby" options={{ animation: 'slide_from_bottom' }} />
      </Stack>
      <SittingOutBar />
    </View>
  )
}

/** An old address, or the browser's way forward into a room that was left. */
function WithoutRoom() {
  useEffect(() => {
    if (!isOnlineModeEnabled()) {
      mixpanelService.logEvent('online_unavailable', { source: 'online_route' })
    }
    returnToPlayers()
  }, [])
  return null
}
