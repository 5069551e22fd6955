import type { GameState } from '@/core/store'

/** Whether there is a round to play: a reload forgets it, and an address can be typed at any time. */
export function hasDealtRound({ players, currentSecretWord }: GameState): boolean {
  return (
    players.length > 0 &&
    currentSecretWord !== '' &&
    players.every((player) => player.isImposter || player.secretWord !== undefined)
  )
}
