import { isOnlineGameMode, MysteryTwistType } from '@/core/modes'
import {
  DEFAULT_DRAWING_ROUNDS,
  DRAWING_TURN_S,
  type DrawingLive,
  type DrawingPath,
  type DrawingTurn,
  FEATURE_LEVEL,
  type LiveCurrent,
  PHASE_NAMES,
  type PlayersByUid,
  type PrivateRole,
  ROOM_CLOSE_REASONS,
  ROOM_STATUSES,
  type RoomMeta,
  type RoomPhase,
  type RoomPlayer,
  type RoomRound,
  type RoomSettings,
  type RoundResults,
  type StrokesByTurn,
  type TurnStrokes,
  type UidSet,
} from '@/core/onlineRoom'
import { colors } from '@/core/palette'
import { joinLiveCurrent } from '../rules/liveStroke'
import { isDrawable, isGrowingDrawable } from './drawable'

// These functions turn what the database holds into records. A malformed field gets its default; a node
// that lacks a required field becomes null.

const DEFAULT_STROKE_WIDTH = 12

type Stored = Readonly<Record<string, unknown>>

/** The database hands a node back as a list when its keys are 0, 1, 2, ... */
function asMap(value: unknown): Stored | null {
  if (typeof value !== 'object' || value === null) return null
  const filled = Object.entries(value).filter(([, entry]) => entry !== null && entry !== undefined)
  return Object.fromEntries(filled)
}

/** The entries that parse, under their keys. */
function mapOf<Entry>(
  value: unknown,
  parse: (entry: unknown, key: string) => Entry | null,
): Readonly<Record<string, Entry>> {
  const parsed = Object.entries(asMap(value) ?? {}).flatMap(([key, stored]) => {
    const entry = parse(stored, key)
    return entry === null ? [] : [[key, entry] as const]
  })
  return Object.fromEntries(parsed)
}

/** A map lists its whole-number keys first and in ascending order. */
const listOf = <Entry>(value: unknown, parse: (entry: unknown) => Entry | null): Entry[] =>
  Object.values(mapOf(value, parse))

function numeric(value: unknown, fallback: number): number {
  const isConvertible = ['number', 'string', 'boolean'].includes(typeof value)
  return (isConvertible && Number(value)) || fallback
}

function text(value: unknown, fallback = ''): string {
  return typeof value === 'string' ? value : fallback
}

const textOrNone = (value: unknown) => (typeof value === 'string' ? value : null)

function oneOf<Word extends string>(words: readonly Word[], value: unknown): Word | undefined {
  return words.find((word) => word === value)
}

const storedNumber = (value: unknown) => (typeof value === 'number' ? value : undefined)
const storedText = (value: unknown) => (typeof value === 'string' ? value : undefined)
const storedTrue = (value: unknown) => (value === true ? value : undefined)

/** Other phones may store anything under a user id; only the ids matter to whoever reads the set. */
const uidSet = (value: unknown): UidSet => mapOf(value, (entry) => (entry === true ? entry : null))

export function parseRoomMeta(value: unknown): RoomMeta | null {
  const meta = asMap(value)
  if (typeof meta?.hostUid !== 'string') return null
  const mode = asMap(meta.settings)?.gameMode
  return {
    createdAt: numeric(meta.createdAt, 0),
    expiresAt: numeric(meta.expiresAt, 0),
    hostUid: meta.hostUid,
    status: oneOf(ROOM_STATUSES, meta.status) ?? 'open',
    closedReason: oneOf(ROOM_CLOSE_REASONS, meta.closedReason),
    protocol: numeric(meta.protocol, 0),
    language: text(meta.language, 'en'),
    round: numeric(meta.round, 0),
    settings: parseSettings(meta.settings),
    hostDisconnectedAt: storedNumber(meta.hostDisconnectedAt),
    requiresNewerApp:
      numeric(meta.featureLevel, FEATURE_LEVEL) > FEATURE_LEVEL ||
      (mode !== undefined && !isOnlineGameMode(mode)),
  }
}

function parseSettings(value: unknown): RoomSettings {
  const settings = asMap(value) ?? {}
  return {
    gameDuration: numeric(settings.gameDuration, 120),
    imposterCount: numeric(settings.imposterCount, 1),
    hintsEnabled: settings.hintsEnabled !== false,
    gameMode: isOnlineGameMode(settings.gameMode) ? settings.gameMode : 'classic',
    mysteryTwistEnabled: settings.mysteryTwistEnabled === true,
    drawingRounds: numeric(settings.drawingRounds, DEFAULT_DRAWING_ROUNDS),
    drawingTurnDuration: numeric(settings.drawingTurnDuration, DRAWING_TURN_S),
  }
}

export const parsePlayers = (value: unknown): PlayersByUid => mapOf(value, parsePlayer)

function parsePlayer(value: unknown, uid: string): RoomPlayer | null {
  const player = asMap(value)
  if (typeof player?.name !== 'string') return null
  return {
    uid,
    name: player.name,
    appVersion: text(player.appVersion),
    joinedAt: numeric(player.joinedAt, 0),
    characterImageName: text(player.characterImageName),
    characterColor: text(player.characterColor),
    connected: player.connected === true,
    lastSeen: numeric(player.lastSeen, 0),
    left: storedTrue(player.left),
    removed: storedTrue(player.removed),
  }
}

export function parsePhase(value: unknown): RoomPhase | null {
  const phase = asMap(value)
  const name = oneOf(PHASE_NAMES, phase?.name)
  if (!phase || !name) return null
  const round = numeric(phase.round, 0)
  return {
    name,
    round,
    roundKey: text(phase.roundKey, String(round)),
    changedAt: numeric(phase.changedAt, 0),
    endsAt: storedNumber(phase.endsAt),
    pausedAt: storedNumber(phase.pausedAt),
  }
}

export const parseRounds = (value: unknown) => mapOf(value, parseRound)

export function parseRound(value: unknown): RoomRound | null {
  const round = asMap(value)
  if (!round) return null
  return {
    startingPlayerUid: text(round.startingPlayerUid),
    participantUids: uidSet(round.participantUids),
    revealAcks: uidSet(round.revealAcks),
    votedUids: uidSet(round.votedUids),
    results: parseResults(round.results),
  }
}

function parseResults(value: unknown): RoundResults | undefined {
  const results = asMap(value)
  if (!results) return undefined
  return {
    outcome: results.outcome === 'playersWin' ? 'playersWin' : 'impostersWin',
    imposterUids: uidSet(results.imposterUids),
    secretWord: text(results.secretWord),
    votedOutUids: uidSet(results.votedOutUids),
    mysteryTwistType: oneOf(Object.values(MysteryTwistType), results.mysteryTwistType),
  }
}

/** By round, then by voter. */
export const parseVotesByRound = (value: unknown) =>
  mapOf(value, (votes) =>
    asMap(votes) ? mapOf(votes, (target) => textOrNone(target) || null) : null,
  )

/** The stored roles by round: each is parsed when its round is played. */
export const parsePrivateRounds = (value: unknown): Stored => asMap(asMap(value)?.rounds) ?? {}

export function parsePrivateRole(value: unknown): PrivateRole | null {
  const role = asMap(value)
  if (typeof role?.isImposter !== 'boolean') return null
  return {
    isImposter: role.isImposter,
    secretWord: storedText(role.secretWord),
    hint: storedText(role.hint),
  }
}

/** Everybody's role in one round, by user id. */
export const parsePrivateRoles = (value: unknown, round: number) =>
  mapOf(value, (rounds) => parsePrivateRole(parsePrivateRounds(rounds)[round]))

export function parseDrawingTurn(value: unknown): DrawingTurn | null {
  const turn = asMap(value)
  if (typeof turn?.uid !== 'string') return null
  const index = numeric(turn.index, 0)
  return {
    index,
    indexKey: text(turn.indexKey, String(index)),
    uid: turn.uid,
    startedAt: numeric(turn.startedAt, 0),
    endsAt: numeric(turn.endsAt, 0),
    pausedAt: storedNumber(turn.pausedAt),
  }
}

export const parseDrawingOrder = (value: unknown): string[] => listOf(value, textOrNone)

export const parseDrawingStrokes = (value: unknown): StrokesByTurn => mapOf(value, parseTurnStrokes)

function parseTurnStrokes(value: unknown): TurnStrokes | null {
  const strokes = asMap(value)
  if (typeof strokes?.uid !== 'string') return null
  return {
    uid: strokes.uid,
    paths: listOf(strokes.paths, parseDrawingPath),
    at: numeric(strokes.at, 0),
  }
}

function parseDrawingPath(value: unknown): DrawingPath | null {
  const path = asMap(value)
  if (typeof path?.svg !== 'string' || !isDrawable(path.svg)) return null
  return { svg: path.svg, ...parsePen(path) }
}

const parsePen = (stroke: Stored) => ({
  color: text(stroke.color, colors.black),
  width: numeric(stroke.width, DEFAULT_STROKE_WIDTH),
})

export function parseDrawingLive(value: unknown): DrawingLive | null {
  const live = asMap(value)
  if (typeof live?.uid !== 'string') return null
  return {
    uid: live.uid,
    paths: listOf(live.paths, parseDrawingPath),
    current: parseLiveCurrent(live.current),
  }
}

function parseLiveCurrent(value: unknown): LiveCurrent | undefined {
  const stroke = asMap(value)
  if (!stroke) return undefined
  const current: LiveCurrent = {
    chunks: mapOf(stroke.chunks, textOrNone),
    tail: text(stroke.tail),
    ...parsePen(stroke),
  }
  // A piece that got lost on the way leaves a text that can't be drawn; the next whole write mends it.
  return isGrowingDrawable(joinLiveCurrent(current)) ? current : undefined
}
