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

/** A character for everybody who has none yet: the first of those that the fewest players have. */
export function charactersForNewPlayers(
  players: readonly RoomPlayer[],
): Readonly<Record<string, CharacterAssignment>> {
  const owners = new Map<string, number>()
  const countOf = ({ characterImageName }: { readonly characterImageName: string }) =>
    owners.get(characterImageName) ?? 0
  const count = (character: { readonly characterImageName: string }) =>
    owners.set(character.characterImageName, countOf(character) + 1)
  for (const player of players) count(player)

  const assignments: Record<string, CharacterAssignment> = {}
  for (const { uid, characterImageName } of players) {
    if (characterImageName !== '') continue
    const rarest = JOIN_LIST.reduce((best, next) => (countOf(next) < countOf(best) ? next : best))
    count(rarest)
    assignments[uid] = rarest
  }
  return assignments
}
