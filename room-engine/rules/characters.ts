import { CHARACTER_THEMES } from '@/core/characters'
import type { RoomPlayer } from '@/core/onlineRoom'

export interface CharacterAssignment {
  readonly characterImageName: string
  readonly characterColor: string
}

/** Every theme's first character, then every theme's second one: neighbours look different. */
export function characterForJoinIndex(index: number): CharacterAssignment {
  const theme = CHARACTER_THEMES[index % CHARACTER_THEMES.length] ?? CHARACTER_THEMES[0]
  const place = Math.floor(index / CHARACTER_THEMES.length) % theme.characters.length
  return {
    characterImageName: theme.characters[place] ?? theme.characters[0],
    characterColor: theme.colorHex,
  }
}

const JOIN_LIST = CHARACTER_THEMES.flatMap((theme) => theme.characters).map((_, index) =>
  characterForJoinIndex(index),
)

/** A character for everybody who has none yet: one that nobody has, as long as there are any. */
export function charactersForNewPlayers(
  players: readonly RoomPlayer[],
): Readonly<Record<string, CharacterAssignment>> {
  const used = new Set(players.map((player) => player.characterImageName))
  const assignments: Record<string, CharacterAssignment> = {}
  let reused = 0
  for (const { uid, characterImageName } of players) {
    if (characterImageName !== '') continue
    const free = JOIN_LIST.find((character) => !used.has(character.characterImageName))
    const assignment = free ?? characterForJoinIndex(reused++)
    used.add(assignment.characterImageName)
    assignments[uid] = assignment
  }
  return assignments
}
