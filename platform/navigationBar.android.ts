import { setVisibilityAsync } from 'expo-navigation-bar'

export function hideNavigationBar() {
  // `NavigationBar.setHidden` would do nothing the second time, when the system has shown the bar again.
  // A bar that stays is no reason to stop.
  setVisibilityAsync('hidden').catch(() => {})
}
