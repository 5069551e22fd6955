import { AppState } from 'react-native'

export const isInBackground = (): boolean => AppState.currentState === 'background'

/** Tells when the app comes to the foreground ("active") and leaves it ("background"). */
export function onAppStateChange(listener: (state: string) => void): () => void {
  const subscription = AppState.addEventListener('change', listener)
  return () => subscription.remove()
}
