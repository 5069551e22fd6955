import { NavigationBar } from 'expo-navigation-bar'

export function hideNavigationBar() {
  NavigationBar.setHidden(true)
}
