import { MAX_PLAYERS, MIN_PLAYERS } from '@/core/limits'
import {
  type DrawingTurn,
  isPlayingPhase,
  type PlayersByUid,
  REVEAL_ACK_FALLBACK_MS,
  type RoomMeta,
  type RoomPhase,
  type RoomPlayer,
  type RoomRound,
  type StrokesByTurn,
  votingDurationS,
} from '@/core/onlineRoom'
import { type CharacterAssignment, charactersForNewPlayers } from './characters'
import {
  buildTurnOrder,
  clampDrawingRounds,
  isTurnDone,
  makeTurn,
  nextTurnIndex,
} from './drawingTurns'
import { activePlayers, awaitedUntil, roundStayers, sortedPlayers } from './players'
import type { VotesByVoter } from './votes'

/** The room as its host sees it. */
export interface HostSnapshot {
  readonly meta: RoomMeta | null
  readonly players: PlayersByUid
  readonly phase: RoomPhase | null
  readonly rounds: Readonly<Record<string, RoomRound>>
  /** The votes of the phase's round. */
  readonly votes: VotesByVoter
  readonly drawingTurn: DrawingTurn | null
  readonly drawingOrder: readonly string[]
  readonly drawingStrokes: StrokesByTurn
}

export type HostCommand =
  | {
      readonly kind: 'assignCharacters'
      readonly assignments: Readonly<Record<string, CharacterAssignment>>
    }
  | { readonly kind: 'trimPlayers'; readonly uids: readonly string[] }
  | {
      readonly kind: 'transition'
      readonly to: 'discussion' | 'voting'
      readonly round: number
      readonly endsAt: number
    }
  | {
      readonly kind: 'startDrawing'
      readonly round: number
      readonly order: readonly string[]
      readonly turn: DrawingTurn
    }
  | { readonly kind: 'advanceTurn'; readonly round: number; readonly turn: DrawingTurn }
  | { readonly kind: 'endDrawing'; readonly round: number; readonly endsAt: number }
  | { readonly kind: 'finishVoting'; readonly round: number }
  | { readonly kind: 'abortRound'; readonly round: number }

/** A write of the host that the room hasn't shown yet, and that the next decision must wait for. */
export type InFlightWrite = 'transition' | 'turnAdvance'

const IN_FLIGHT_WRITES: Readonly<Record<HostCommand['kind'], InFlightWrite | undefined>> = {
  assignCharacters: undefined,
  trimPlayers: undefined,
  transition: 'transition',
  startDrawing: 'transition',
  advanceTurn: 'turnAdvance',
  endDrawing: 'transition',
  finishVoting: 'transition',
  abortRound: 'transition',
}

export const inFlightWriteOf = ({ kind }: HostCommand) => IN_FLIGHT_WRITES[kind]

/** What the host has to write now to move the room on. Deadlines count from `now`, in server time. */
export function reconcile(
  snapshot: HostSnapshot,
  inFlight: ReadonlySet<InFlightWrite>,
  now: number,
): HostCommand[] {
  const { meta, phase, players } = snapshot
  if (!meta || !phase || inFlight.has('transition')) return []
  if (!isPlayingPhase(phase.name)) return welcomePlayers(players, phase)

  const round = snapshot.rounds[phase.round]
  const stayers = roundStayers(players, round)
  if (stayers.length < MIN_PLAYERS) return [{ kind: 'abortRound', round: phase.round }]

  const room: RunningRound = { ...snapshot, meta, phase, round, stayers, now }
  const next = nextStep(room, inFlight)
  return next ? [next] : []
}

/** Until when the round waits for roles to be seen or votes to be cast; the phase may end before. */
export function waitingEndsAt({ phase, players, rounds, votes }: HostSnapshot): number {
  const round = phase && rounds[phase.round]
  if (!phase || !round) return 0
  switch (phase.name) {
    case 'roleReveal':
      return awaitedUntil(players, round, round.revealAcks, phase.changedAt)
    case 'voting':
      return awaitedUntil(players, round, votes, phase.changedAt)
    case 'lobby':
    case 'discussion':
    case 'drawing':
    case 'results':
      return 0
  }
}

interface RunningRound extends HostSnapshot {
  readonly meta: RoomMeta
  readonly phase: RoomPhase
  readonly round: RoomRound | undefined
  readonly stayers: readonly RoomPlayer[]
  readonly now: number
}

function nextStep(
  room: RunningRound,
  inFlight: ReadonlySet<InFlightWrite>,
): HostCommand | undefined {
  switch (room.phase.name) {
    case 'roleReveal':
      return afterRoleReveal(room)
    case 'discussion':
      return afterDiscussion(room)
    case 'drawing':
      return inFlight.has('turnAdvance') ? undefined : afterTurn(room)
    case 'voting':
      return afterVoting(room)
    case 'lobby':
    case 'results':
      return undefined
  }
}

function welcomePlayers(players: PlayersByUid, phase: RoomPhase): HostCommand[] {
  const commands: HostCommand[] = []
  const assignments = charactersForNewPlayers(sortedPlayers(players))
  if (Object.keys(assignments).length > 0) commands.push({ kind: 'assignCharacters', assignments })

  // Several may have taken the last place at the same moment.
  const tooMany = activePlayers(players).slice(MAX_PLAYERS)
  if (phase.name === 'lobby' && tooMany.length > 0) {
    commands.push({ kind: 'trimPlayers', uids: tooMany.map(({ uid }) => uid) })
  }
  return commands
}

function afterRoleReveal(room: RunningRound): HostCommand | undefined {
  const { meta, phase, round, stayers, now } = room
  if (!round) return undefined
  if (now < waitingEndsAt(room) && now <= phase.changedAt + REVEAL_ACK_FALLBACK_MS) return undefined

  const { gameMode, gameDuration, drawingRounds, drawingTurnDuration } = meta.settings
  if (gameMode !== 'drawing') {
    const endsAt = now + gameDuration * 1000
    return { kind: 'transition', to: 'discussion', round: phase.round, endsAt }
  }
  const passes = clampDrawingRounds(drawingRounds, stayers.length)
  const order = buildTurnOrder(stayers, round.startingPlayerUid, passes)
  const turn = makeTurn(0, order[0] ?? '', now, drawingTurnDuration)
  return { kind: 'startDrawing', round: phase.round, order, turn }
}

/** On to the vote: when the time is up or everybody has drawn, and when the host wants it earlier. */
export function onToVoting({ name, round }: RoomPhase, now: number): HostCommand | undefined {
  if (name === 'discussion') {
    const endsAt = now + votingDurationS('classic') * 1000
    return { kind: 'transition', to: 'voting', round, endsAt }
  }
  if (name === 'drawing') {
    return { kind: 'endDrawing', round, endsAt: now + votingDurationS('drawing') * 1000 }
  }
  return undefined
}

function afterDiscussion({ phase, now }: RunningRound): HostCommand | undefined {
  if (isPaused(phase) || phase.endsAt === undefined || now < phase.endsAt) return undefined
  return onToVoting(phase, now)
}

function afterTurn(room: RunningRound): HostCommand | undefined {
  const { meta, phase, players, drawingTurn: turn, drawingOrder: order, now } = room
  // A host who comes back sees the turn before the order.
  if (!turn || order.length === 0 || isPaused(turn)) return undefined
  if (!isTurnDone(turn, room.drawingStrokes, players, now)) return undefined

  const next = nextTurnIndex(order, turn.index, players)
  const drawer = next === undefined ? undefined : order[next]
  if (next === undefined || drawer === undefined) return onToVoting(phase, now)
  const nextTurn = makeTurn(next, drawer, now, meta.settings.drawingTurnDuration)
  return { kind: 'advanceTurn', round: phase.round, turn: nextTurn }
}

function afterVoting(room: RunningRound): HostCommand | undefined {
  const { phase, round, now } = room
  if (!round) return undefined
  const isOver = phase.endsAt !== undefined && now >= phase.endsAt
  if (!isOver && now < waitingEndsAt(room)) return undefined
  return { kind: 'finishVoting', round: phase.round }
}

/** A pause that was set when the time had already run out is none. */
function isPaused({ pausedAt, endsAt }: { readonly pausedAt?: number; readonly endsAt?: number }) {
  return pausedAt !== undefined && (endsAt === undefined || pausedAt < endsAt)
}
