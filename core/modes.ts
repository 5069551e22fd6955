export const GAME_MODES = ['classic', 'drawing', 'questions'] as const
export type GameMode = (typeof GAME_MODES)[number]

export const ONLINE_GAME_MODES = ['classic', 'drawing'] as const
export type OnlineGameMode = (typeof ONLINE_GAME_MODES)[number]

export function isOnlineGameMode(mode: unknown): mode is OnlineGameMode {
  return ONLINE_GAME_MODES.some((onlineMode) => onlineMode === mode)
}

/** Hints and the mystery twist exist only where a word is dealt. */
export function hasWordOptions(mode: GameMode): boolean {
  return mode !== 'questions'
}

export const GameResult = { PlayersWin: 'playersWin', ImpostersWin: 'impostersWin' } as const
export type GameResult = (typeof GameResult)[keyof typeof GameResult]

export const MysteryTwistType = {
  AllImposters: 'allImposters',
  NoImposters: 'noImposters',
} as const
export type MysteryTwistType = (typeof MysteryTwistType)[keyof typeof MysteryTwistType]
