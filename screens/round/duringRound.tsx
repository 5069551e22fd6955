import { Redirect } from 'expo-router'
import { type ComponentType, useState } from 'react'
import { store } from '@/core/store'
import { hasDealtRound } from './dealtRound'

/**
 * Guards a screen of the local round: without a dealt round it leads back to the players, and nothing
 * of the screen runs. `export const VotingScreen = duringRound(Voting)`
 */
export function duringRound(Screen: ComponentType): ComponentType {
  return function RoundScreen() {
    // Decided once: when a new game begins, screens of the last one may still lie below it, and must not
    // redirect.
    const [isDealt] = useState(() => hasDealtRound(store.getState().game))
    return isDealt ? <Screen /> : <Redirect href="/setup" />
  }
}
