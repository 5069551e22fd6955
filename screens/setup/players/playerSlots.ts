import { MIN_PLAYERS } from '@/core/limits'
import { type GamePlayer, getUniquePlayerName, newPlayerId } from '@/core/players'

/** One row of the roster. */
export interface PlayerSlot {
  readonly id: string
  /** As typed. */
  readonly name: string
}

export type PlayerSlots = readonly PlayerSlot[]

export const emptySlot = (): PlayerSlot => ({ id: newPlayerId(), name: '' })

const isFilled = ({ name }: PlayerSlot) => name.trim() !== ''

/** The group that played last, or room for the smallest one. */
export function createSlots(players: readonly GamePlayer[]): PlayerSlots {
  if (players.length === 0) return Array.from({ length: MIN_PLAYERS }, emptySlot)
  return players.map(({ id, name }) => ({ id, name }))
}

export function canPlay(slots: PlayerSlots): boolean {
  return slots.filter(isFilled).length >= MIN_PLAYERS
}

export function rename(slots: PlayerSlots, id: string, name: string): PlayerSlots {
  return slots.map((slot) => (slot.id === id ? { id, name } : slot))
}

/** Tidies a finished name and numbers it when somebody has it already. */
export function makeUnique(slots: PlayerSlots, id: string): PlayerSlots {
  const slot = slots.find((candidate) => candidate.id === id)
  if (!slot || !isFilled(slot)) return slots
  const others = slots.filter((candidate) => candidate.id !== id)
  const unique = getUniquePlayerName(slot.name, others)
  return unique === slot.name ? slots : rename(slots, id, unique)
}

export function withoutEmpty(slots: PlayerSlots): PlayerSlots {
  return slots.every(isFilled) ? slots : slots.filter(isFilled)
}

/** Where the return key leads: to the next row, to a new one, or away from the keyboard. */
export function nextStep(
  slots: PlayerSlots,
  index: number,
  maxPlayers: number,
): { readonly focus: string } | 'add' | 'finish' {
  const next = slots[index + 1]
  if (next) return { focus: next.id }
  const current = slots[index]
  return current && isFilled(current) && slots.length < maxPlayers ? 'add' : 'finish'
}
