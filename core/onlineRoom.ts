import type { GameMode, GameResult, MysteryTwistType, OnlineGameMode } from './modes'
import type { RoundSettings } from './roundSettings'

// The nodes of an online room as every device reads them. Times are milliseconds of the server's clock.

/** Before you add one, read the traps in docs/how-it-works.md. */
export const PHASE_NAMES = [
  'lobby',
  'roleReveal',
  'discussion',
  'drawing',
  'voting',
  'results',
] as const
export type PhaseName = (typeof PHASE_NAMES)[number]

/**
 * "closed" and its reasons are for later versions, and phones obey them already. Today a room ends when
 * its host removes it.
 */
export const ROOM_STATUSES = ['open', 'inProgress', 'closed'] as const
type RoomStatus = (typeof ROOM_STATUSES)[number]

export const ROOM_CLOSE_REASONS = ['hostLeft', 'abandoned', 'ended'] as const
type RoomCloseReason = (typeof ROOM_CLOSE_REASONS)[number]

/** Why a room has ended for this device. "left": its player went, in another window of the game. */
export type RoomEndReason =
  'hostLeft' | 'appOutdated' | 'ended' | 'abandoned' | 'kicked' | 'hostAbsent' | 'left'

/**
 * Phones share a room only if they have the same number. Raise it with every change that an older
 * version can't play along with, such as a new phase: pages that are open during an update play on.
 */
export const ONLINE_PROTOCOL = 1
/**
 * For a change that matters in some rooms only, such as a new setting. Raise it, and let the host write
 * the new number to `meta/featureLevel` where the setting is used: older versions then leave that room
 * and ask for an update, and still play in all others. No room has needed it yet.
 */
export const FEATURE_LEVEL = 1

/** After this long the host goes on although somebody hasn't confirmed their role. */
export const REVEAL_ACK_FALLBACK_MS = 60_000
export const ROOM_TTL_MS = 90 * 60_000

export const DRAWING_TURN_S = 20
export const MIN_DRAWING_TURN_S = 10
export const MAX_DRAWING_TURN_S = 60
export const DEFAULT_DRAWING_ROUNDS = 2
export const MIN_DRAWING_ROUNDS = 1
export const MAX_DRAWING_ROUNDS = 5
export const MAX_DRAWING_TURNS = 40
export const MAX_TURN_PATHS = 10
export const MAX_PATH_SVG_LENGTH = 12_000
/** Height of the drawing canvas divided by its width. */
export const CANVAS_ASPECT = 1.3

/** The phases that need the round's players: it is called off when too few are left. */
const IS_PLAYING: Readonly<Record<PhaseName, boolean>> = {
  lobby: false,
  roleReveal: true,
  discussion: true,
  drawing: true,
  voting: true,
  results: false,
}

export const isPlayingPhase = (name: PhaseName): boolean => IS_PLAYING[name]

export function votingDurationS(mode: GameMode): number {
  return mode === 'drawing' ? 45 : 30
}

export interface RoomSettings extends RoundSettings {
  readonly gameMode: OnlineGameMode
  /** How often every player draws. */
  readonly drawingRounds: number
  /** Seconds. */
  readonly drawingTurnDuration: number
}

export interface RoomMeta {
  readonly createdAt: number
  readonly expiresAt: number
  readonly hostUid: string
  readonly status: RoomStatus
  readonly closedReason?: RoomCloseReason
  readonly protocol: number
  /** Interface language of the room's creator. */
  readonly language: string
  /** -1 until the first round starts. */
  readonly round: number
  readonly settings: RoomSettings
  readonly hostDisconnectedAt?: number
  /** The room uses something that this version of the app doesn't know. */
  readonly requiresNewerApp: boolean
}

export interface RoomPlayer {
  readonly uid: string
  readonly name: string
  readonly appVersion: string
  readonly joinedAt: number
  /** Empty until the host gives the player a character. */
  readonly characterImageName: string
  readonly characterColor: string
  readonly connected: boolean
  readonly lastSeen: number
  readonly left?: true
  readonly removed?: true
}

export interface RoomPhase {
  readonly name: PhaseName
  readonly round: number
  readonly roundKey: string
  readonly changedAt: number
  readonly endsAt?: number
  readonly pausedAt?: number
}

/** User ids as the keys of a map, as the database keeps a set. */
export type UidSet = Readonly<Record<string, true>>

export interface RoundResults {
  readonly outcome: GameResult
  readonly imposterUids: UidSet
  readonly secretWord: string
  readonly votedOutUids: UidSet
  readonly mysteryTwistType?: MysteryTwistType
}

export interface RoomRound {
  readonly startingPlayerUid: string
  readonly participantUids: UidSet
  readonly revealAcks: UidSet
  readonly votedUids: UidSet
  readonly results?: RoundResults
}

export interface PrivateRole {
  readonly isImposter: boolean
  readonly secretWord?: string
  readonly hint?: string
}

export interface DrawingTurn {
  readonly index: number
  readonly indexKey: string
  readonly uid: string
  readonly startedAt: number
  readonly endsAt: number
  readonly pausedAt?: number
}

/** One stroke, in a room as on the canvas of a single phone. */
export interface DrawingPath {
  readonly svg: string
  readonly color: string
  readonly width: number
}

export interface TurnStrokes {
  readonly uid: string
  readonly paths: readonly DrawingPath[]
  readonly at: number
}

/** The stroke under the drawer's finger, in pieces. */
export interface LiveCurrent {
  readonly chunks: Readonly<Record<string, string>>
  readonly tail: string
  readonly color: string
  readonly width: number
}

export interface DrawingLive {
  readonly uid: string
  readonly paths: readonly DrawingPath[]
  readonly current?: LiveCurrent
}

export type PlayersByUid = Readonly<Record<string, RoomPlayer>>
export type StrokesByTurn = Readonly<Record<string, TurnStrokes>>
