/** Online rooms have the same limit in `database.rules.json`. */
export const MAX_NAME_LENGTH = 16

export const MIN_PLAYERS = 3
/** The game server has the same limit in `server/limits.ts`. */
export const MAX_PLAYERS = 20

/** Discussion time in seconds. */
export const MIN_GAME_DURATION = 30
export const MAX_GAME_DURATION = 300

const MIN_IMPOSTERS = 1
const MAX_IMPOSTERS = 6

/** From three players on, those who know the word always outnumber the imposters. */
export function getMaxImposters(playerCount: number): number {
  if (playerCount < MIN_PLAYERS) return MIN_IMPOSTERS
  return Math.min(MAX_IMPOSTERS, Math.max(MIN_IMPOSTERS, Math.floor((playerCount - 1) / 2)))
}

export function getRecommendedImposterCount(playerCount: number): number {
  return Math.max(MIN_IMPOSTERS, Math.round(playerCount / 4))
}

export function clampImposterCount(imposterCount: number, playerCount: number): number {
  return Math.max(MIN_IMPOSTERS, Math.min(imposterCount, getMaxImposters(playerCount)))
}
