import { useLocalSearchParams } from 'expo-router'
import { neighbours } from '../neighbours'
import { LocalConfiguration } from './LocalConfiguration'
import { OnlineConfiguration } from './OnlineConfiguration'

/** The last step before a round: its rules. */
export function GameConfigurationScreen() {
  const { online } = useLocalSearchParams<{ online?: string }>()
  return online === 'true' && neighbours.room ? (
    <OnlineConfiguration room={neighbours.room} />
  ) : (
    <LocalConfiguration />
  )
}
