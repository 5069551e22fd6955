import * as SplashScreen from 'expo-splash-screen'

/** Keeps the system's launch screen up until `hideLaunchScreen`, which fades it out. */
export function keepLaunchScreen(fadeMs: number) {
  SplashScreen.setOptions({ duration: fadeMs, fade: true })
  SplashScreen.preventAutoHideAsync().catch(() => {})
}

export function hideLaunchScreen(): Promise<void> {
  return SplashScreen.hideAsync()
}
