import type { NativeStackNavigationOptions } from 'expo-router'

/** Screens slide in, also when they replace another, and are left by the game's own buttons only. */
export const SLIDING_STACK = {
  headerShown: false,
  animation: 'slide_from_right',
  animationTypeForReplace: 'push',
  gestureEnabled: false,
  navigationBarHidden: true,
} as const satisfies NativeStackNavigationOptions

/** Slides in when the player came from within the game, and fades in after the start. */
export function fadeUnlessExplicit({
  route,
}: {
  route: { params?: object }
}): NativeStackNavigationOptions {
  const isInAppNav = route.params && 'inAppNav' in route.params && route.params.inAppNav
  return { animation: isInAppNav ? 'slide_from_right' : 'fade' }
}
