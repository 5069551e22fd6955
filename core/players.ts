import { randomUuid } from '@/platform/randomIds'

export interface GamePlayer {
  /** A random UUID in local play, the member's user id online. */
  readonly id: string
  readonly name: string
  /** Empty until the first deal gives the player a character. */
  readonly characterImageName: string
  readonly isImposter: boolean
  /** The word of those who know it; in questions mode the question that this player answers. */
  readonly secretWord?: string
  /** Held by imposters only, while hints are on. */
  readonly hint?: string
}

export const newPlayerId = randomUuid

/** The trimmed name, or its first numbered form that nobody has yet; letter case doesn't count. */
export function getUniquePlayerName(name: string, others: readonly { readonly name: string }[]) {
  const taken = new Set(others.map((other) => other.name.toLowerCase()))
  const wanted = name.trim()
  let candidate = wanted
  for (let number = 2; taken.has(candidate.toLowerCase()); number++) {
    candidate = `${wanted} ${number}`
  }
  return candidate
}

/** A fresh roster from the names as typed; blank ones are skipped. */
export function createPlayers(typedNames: readonly string[]): GamePlayer[] {
  const players: GamePlayer[] = []
  for (const typedName of typedNames) {
    if (typedName.trim() === '') continue
    players.push({
      id: newPlayerId(),
      name: getUniquePlayerName(typedName, players),
      characterImageName: '',
      isImposter: false,
    })
  }
  return players
}

export function resetPlayerForNewGame({ id, name, characterImageName }: GamePlayer): GamePlayer {
  return { id, name, characterImageName, isImposter: false }
}
