import { useLocalSearchParams } from 'expo-router'
import { LocalConfiguration } from './LocalConfiguration'
import { OnlineConfiguration } from './OnlineConfiguration'

/** The last step before a round: its rules. */
export function GameConfigurationScreen() {
  const { online } = useLocalSearchParams<{ online?: string }>()
  return online === 'true' ? <OnlineConfiguration /> : <LocalConfiguration />
}
