import { Stack } from 'expo-router'
import { StatusBar } from 'expo-status-bar'
import { useEffect } from 'react'
import { StyleSheet } from 'react-native'
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context'
import { Provider } from 'react-redux'
import { colors } from '@/core/palette'
import { store, useAppSelector } from '@/core/store'
import { onAppStateChange } from '@/platform/appState'
import { ErrorWatch } from '@/platform/ErrorWatch'
import { GestureRoot } from '@/platform/GestureRoot'
import { KeyboardRoot } from '@/platform/KeyboardRoot'
import { keepLaunchScreen } from '@/platform/launchScreen'
import { hideNavigationBar } from '@/platform/navigationBar'
import { mixpanelService } from '@/services/analytics/mixpanelService'
import { VibrationProvider } from '@/services/vibration'
import { DialogHost } from '@/ui-kit/DialogHost'
import { ThemeProvider } from '@/ui-kit/theme'
import { OnlineFlowController, RoomStatusOverlay } from '../online'
import { enteringScreen } from './enteringScreen'
import { LanguageRoot } from './LanguageRoot'
import { fadeUnlessExplicit, SLIDING_STACK } from './transitions'

const LAUNCH_SCREEN_FADE_MS = 200

keepLaunchScreen(LAUNCH_SCREEN_FADE_MS)

/** Everything that all screens live in. */
export const RootLayout = () => (
  <ErrorWatch>
    <Surroundings />
  </ErrorWatch>
)

function Surroundings() {
  useHiddenNavigationBar()
  useAnalyticsFlush()

  return (
    <GestureRoot style={styles.fill}>
      <SafeAreaProvider initialMetrics={initialWindowMetrics}>
        <KeyboardRoot>
          <Provider store={store}>
            <ThemeProvider>
              <VibrationProvider>
                <LanguageRoot style={styles.behindScreens}>
                  <StatusBar style="light" />
                  <Stack screenOptions={ROOT_STACK} screenLayout={enteringScreen}>
                    <Stack.Screen name="onboarding" options={{ animation: 'fade' }} />
                    <Stack.Screen name="setup/index" options={fadeUnlessExplicit} />
                    <Stack.Screen name="categories/index" options={fadeUnlessExplicit} />
                  </Stack>
                  <RoomFollower />
                  <DialogHost />
                </LanguageRoot>
              </VibrationProvider>
            </ThemeProvider>
          </Provider>
        </KeyboardRoot>
      </SafeAreaProvider>
    </GestureRoot>
  )
}

const ROOT_STACK = { ...SLIDING_STACK, contentStyle: { backgroundColor: colors.violet900 } }

function RoomFollower() {
  const isInRoom = useAppSelector((state) => state.room.code !== null)
  return (
    isInRoom && (
      <>
        <OnlineFlowController />
        <RoomStatusOverlay />
      </>
    )
  )
}

/** The system shows the bar again whenever the app was in the background. */
function useHiddenNavigationBar() {
  useEffect(() => {
    hideNavigationBar()
    return onAppStateChange((state) => {
      if (state === 'active') hideNavigationBar()
    })
  }, [])
}

function useAnalyticsFlush() {
  useEffect(
    () =>
      onAppStateChange((state) => {
        if (state === 'background') mixpanelService.flush()
      }),
    [],
  )
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  behindScreens: { flex: 1, backgroundColor: colors.violet900 },
})
