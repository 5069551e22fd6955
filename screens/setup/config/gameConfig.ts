import { clampImposterCount, getRecommendedImposterCount } from '@/core/limits'
import type { GameSettings } from '@/core/store'

/** What the settings screen changes; the mode is chosen in the menu. */
export type SavedSettings = Omit<GameSettings, 'gameMode'>

/** The group's own number of imposters, if it ever chose one, else the recommended one. */
export function getFirstImposterCount(
  { hasCustomImposterCount, imposterCount }: SavedSettings,
  playerCount: number,
): number {
  return hasCustomImposterCount
    ? clampImposterCount(imposterCount, playerCount)
    : getRecommendedImposterCount(playerCount)
}
