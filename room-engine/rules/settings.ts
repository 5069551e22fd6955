import type { Category } from '@/core/categories'
import { DEFAULT_DRAWING_ROUNDS, DRAWING_TURN_S, type RoomSettings } from '@/core/onlineRoom'
import type { GameSettings } from '@/core/store'

/** A new room starts with what its host last played with on their own phone. */
export function defaultRoomSettings(local: Omit<GameSettings, 'gameMode'>): RoomSettings {
  const { hasCustomImposterCount: _onThisPhone, ...shared } = local
  return {
    ...shared,
    gameMode: 'classic',
    drawingRounds: DEFAULT_DRAWING_ROUNDS,
    drawingTurnDuration: DRAWING_TURN_S,
  }
}

export function categoriesForRoom(
  selected: readonly Category[],
  available: readonly { readonly id: Category }[],
): readonly Category[] {
  return selected.length > 0 ? selected : available.map(({ id }) => id)
}
