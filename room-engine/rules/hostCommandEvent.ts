import { secondsRemaining } from '@/core/countdown'
import type { EventName } from '@/services/analytics/eventNames'
import { turnEndReason } from './drawingTurns'
import { activePlayers, pendingRoundUids } from './players'
import type { HostCommand, HostSnapshot } from './reconcile'

/** Decided by the rules, or by the host's own button. */
export type CommandSource = 'automatic' | 'host'

export interface RoomEvent {
  readonly name: EventName
  readonly properties: Readonly<Record<string, unknown>>
}

/** What analytics learns of a command, from the room as it was before the command. */
export function hostCommandEvent(
  command: HostCommand,
  source: CommandSource,
  snapshot: HostSnapshot,
  now: number,
): RoomEvent | undefined {
  const { players, phase, meta, drawingTurn } = snapshot
  const round = phase ? snapshot.rounds[phase.round] : undefined
  const playersCount = activePlayers(players).length
  const timeRemaining = (countdown: { endsAt?: number; pausedAt?: number } | null) =>
    countdown?.endsAt === undefined
      ? null
      : secondsRemaining(countdown.endsAt, countdown.pausedAt, now)
  const event = (name: EventName, properties: RoomEvent['properties']) => ({ name, properties })

  switch (command.kind) {
    case 'transition': {
      const unacked = pendingRoundUids(players, round, round?.revealAcks ?? {}).length
      const events: Readonly<Record<typeof command.to, RoomEvent>> = {
        discussion: event('online_discussion_started', {
          trigger: unacked > 0 ? 'timeout' : 'all_acked',
          unacked_count: unacked,
          players_count: playersCount,
          game_mode: 'classic',
        }),
        voting: event('online_voting_started', {
          entry: source === 'host' ? 'early_vote' : 'timeout',
          time_remaining: timeRemaining(phase),
        }),
      }
      return events[command.to]
    }
    case 'endDrawing':
      return event('online_voting_started', {
        entry: source === 'host' ? 'host_end_drawing' : 'drawing_complete',
        time_remaining: timeRemaining(drawingTurn),
      })
    case 'advanceTurn':
      return event('online_turn_advanced', {
        turn_index: command.turn.index,
        reason:
          (drawingTurn && turnEndReason(drawingTurn, snapshot.drawingStrokes, players, now)) ??
          null,
      })
    case 'finishVoting': {
      const missing = pendingRoundUids(players, round, snapshot.votes).length
      return event('online_voting_finished', {
        trigger: missing > 0 ? 'timeout' : 'all_voted',
        missing_votes: missing,
        players_count: playersCount,
        game_mode: meta?.settings.gameMode ?? 'classic',
      })
    }
    case 'trimPlayers':
      return event('online_players_trimmed', { count: command.uids.length })
    case 'abortRound':
      return event('online_round_aborted', {
        players_count: playersCount,
        phase: phase?.name ?? null,
      })
    case 'startDrawing':
      return event('online_drawing_started', {
        players_count: playersCount,
        turns_total: command.order.length,
      })
    case 'assignCharacters':
      return undefined
  }
}
