import { REVEAL_ACK_FALLBACK_MS, ROOM_TTL_MS } from '@/core/onlineRoom'
import { SERVER_TIMESTAMP } from '@/platform/databaseClient'
import { Deadline } from '../connection/Deadline'
import { reachServer } from '../connection/keepConnection'
import {
  dealtPlayers,
  HANDED_IN_BY_HOST,
  phaseNode,
  removedPlayerUpdate,
  reopenRoomUpdate,
  roundResultsNode,
  turnStrokesNode,
} from '../protocol/nodes'
import { parseVotesByRound } from '../protocol/parsers'
import { paths, roomKeys } from '../protocol/paths'
import type { RoomContext } from '../RoomContext'
import { turnDeadlineMs } from '../rules/drawingTurns'
import { type CommandSource, hostCommandEvent } from '../rules/hostCommandEvent'
import { finishedLines } from '../rules/liveStroke'
import {
  type HostCommand,
  type HostSnapshot,
  type InFlightWrite,
  inFlightWriteOf,
  onToVoting,
  reconcile,
  waitingEndsAt,
} from '../rules/reconcile'
import { countedVotes, type VotesByVoter } from '../rules/votes'

/** When the host decides again after a write has failed. */
const RETRY_AFTER_MS = 1500

/** Moves the room on while this device is its host, and does nothing on any other. */
export class HostController {
  private voteListener: (() => void) | undefined
  private votesLoaded = false
  private votesByRound: Readonly<Record<string, VotesByVoter>> = {}
  private readonly inFlight = new Set<InFlightWrite>()
  private isAsking = false
  private readonly phaseDeadline: Deadline
  private readonly turnDeadline: Deadline
  private readonly retryDeadline: Deadline
  private readonly waitingDeadline: Deadline

  constructor(private readonly context: RoomContext) {
    const { clock, serverClock } = context
    this.phaseDeadline = new Deadline(clock, serverClock)
    this.turnDeadline = new Deadline(clock, serverClock)
    this.retryDeadline = new Deadline(clock, serverClock)
    this.waitingDeadline = new Deadline(clock, serverClock)
  }

  /** Only the host may read the votes, and nobody else listens to them. */
  syncVoteListener() {
    const { room, database, logOnlineError } = this.context
    if (!room.isHost) this.forgetVotes()
    if (!room.isHost || !room.code || this.voteListener) return
    this.voteListener = database.onValue(
      paths.votes(room.code),
      (value) => {
        this.votesByRound = parseVotesByRound(value)
        this.votesLoaded = true
        this.reconcile()
      },
      (error) => {
        this.voteListener = undefined
        this.votesLoaded = false
        logOnlineError('vote_listener', error)
      },
    )
  }

  private forgetVotes() {
    this.voteListener?.()
    this.voteListener = undefined
    this.votesByRound = {}
    this.votesLoaded = false
  }

  /** The room shows a new phase, whoever wrote it. */
  phaseEchoed() {
    this.inFlight.delete('transition')
  }

  turnEchoed() {
    this.inFlight.delete('turnAdvance')
  }

  schedulePhaseTimer() {
    const { isHost, phase } = this.context.room
    this.phaseDeadline.cancel()
    if (!isHost || !phase) return
    const instant =
      phase.name === 'roleReveal' ? phase.changedAt + REVEAL_ACK_FALLBACK_MS : phase.endsAt
    if (instant !== undefined) this.phaseDeadline.arm(instant, () => this.reconcile())
  }

  scheduleTurnTimer() {
    const { isHost, drawingTurn } = this.context.room
    this.turnDeadline.cancel()
    if (!isHost || !drawingTurn) return
    this.turnDeadline.arm(turnDeadlineMs(drawingTurn), () => this.reconcile())
  }

  /** Looks at the room and writes what is due. Cheap, and safe to call at any time. */
  async reconcile() {
    this.scheduleEndOfWaiting()
    if (this.isAsking || this.due().length === 0) return
    this.isAsking = true
    await this.reachRoom()
    this.isAsking = false
    for (const command of this.due()) this.run(command)
  }

  /** The host's own button ends the discussion or the drawing early. */
  async startVoting() {
    await this.reachRoom()
    const { isHost, phase } = this.context.room
    const command = isHost && phase && onToVoting(phase, this.context.serverClock.now())
    if (command) this.run(command, 'host')
  }

  /**
   * Settles when the server has answered. Time limits count from the host's decision, so the host
   * decides nothing while the others couldn't hear of it. And a host who was away first hears what has
   * happened meanwhile.
   */
  private reachRoom(): Promise<void> {
    // A refusal is an answer too.
    return reachServer(this.context.database).catch(() => {})
  }

  private due(): readonly HostCommand[] {
    const { room, serverClock } = this.context
    // A host who comes back sees the room piece by piece; what is missing yet decides nothing.
    if (!room.isHost || !room.code || !room.connected || !room.isComplete) return []
    if (room.phase?.name === 'voting' && !this.votesLoaded) return []
    return reconcile(this.snapshot, this.inFlight, serverClock.now())
  }

  /** No event comes when a phone has been away for too long, so a timer has to look. */
  private scheduleEndOfWaiting() {
    this.waitingDeadline.cancel()
    const instant = this.context.room.isHost ? waitingEndsAt(this.snapshot) : 0
    if (!Number.isFinite(instant) || instant <= this.context.serverClock.now()) return
    this.waitingDeadline.arm(instant, () => this.reconcile())
  }

  run(command: HostCommand, source: CommandSource = 'automatic') {
    const { room, serverClock, analytics, logOnlineError } = this.context
    if (!room.code) return
    const key = inFlightWriteOf(command)
    if (key) this.inFlight.add(key)
    const event = hostCommandEvent(command, source, this.snapshot, serverClock.now())
    this.write(room.code, command).then(
      () => event && analytics.logEvent(event.name, event.properties),
      (error) => {
        if (key) this.inFlight.delete(key)
        logOnlineError(`host_${command.kind}`, error)
        // The deadline that led here won't come again by itself.
        this.retryDeadline.arm(serverClock.now() + RETRY_AFTER_MS, () => this.reconcile())
      },
    )
  }

  private async write(code: string, command: HostCommand): Promise<unknown> {
    const { database, serverClock } = this.context
    switch (command.kind) {
      case 'assignCharacters': {
        const update: Record<string, string> = {}
        for (const [uid, character] of Object.entries(command.assignments)) {
          update[roomKeys.playerCharacterImage(uid)] = character.characterImageName
          update[roomKeys.playerCharacterColor(uid)] = character.characterColor
        }
        return database.update(paths.room(code), update)
      }
      case 'trimPlayers':
        return Promise.all(
          command.uids.map((uid) => database.update(paths.player(code, uid), removedPlayerUpdate)),
        )
      case 'transition':
        return database.set(
          paths.phase(code),
          phaseNode(command.to, command.round, SERVER_TIMESTAMP, command.endsAt),
        )
      case 'startDrawing':
        return database.update(paths.room(code), {
          [roomKeys.drawingRound(command.round)]: { order: command.order, turn: command.turn },
          phase: phaseNode('drawing', command.round, SERVER_TIMESTAMP),
        })
      case 'advanceTurn':
        return database.update(paths.room(code), {
          ...this.drawingLeftBehind(command.round),
          [roomKeys.drawingTurn(command.round)]: command.turn,
          [roomKeys.drawingLive(command.round)]: null,
        })
      case 'endDrawing':
        return database.update(paths.room(code), {
          ...this.drawingLeftBehind(command.round),
          [roomKeys.drawingLive(command.round)]: null,
          phase: phaseNode('voting', command.round, SERVER_TIMESTAMP, command.endsAt),
        })
      case 'finishVoting':
        return this.finishVoting(code, command.round)
      case 'abortRound':
        return database.update(
          paths.room(code),
          reopenRoomUpdate(command.round, serverClock.now() + ROOM_TTL_MS, SERVER_TIMESTAMP),
        )
    }
  }

  /** What everybody has seen of a turn stays, also when the drawer's phone can't hand it in. */
  private drawingLeftBehind(round: number): Record<string, unknown> {
    const { drawingTurn: turn, drawingStrokes, drawingLive } = this.context.room
    if (!turn || drawingStrokes[turn.indexKey] || drawingLive?.uid !== turn.uid) return {}
    const strokes = turnStrokesNode(turn.uid, finishedLines(drawingLive), HANDED_IN_BY_HOST)
    return strokes.paths.length > 0 ? { [roomKeys.turnStrokes(round, turn.index)]: strokes } : {}
  }

  private async finishVoting(code: string, round: number) {
    const { room, database } = this.context
    const privateRoles = await database.get(paths.privateRoles(code))
    // Only now are the votes complete: a host who was away has heard of the last ones meanwhile.
    const { players, meta, votes } = this.snapshot
    if (room.code !== code || !meta) throw new Error('The host has left the room')
    const results = roundResultsNode({
      ...dealtPlayers(privateRoles, players, round),
      votes,
      imposterCount: meta.settings.imposterCount,
    })
    await database.update(paths.room(code), {
      [roomKeys.roundResults(round)]: results,
      phase: phaseNode('results', round, SERVER_TIMESTAMP),
    })
  }

  get currentVotes(): VotesByVoter {
    const { phase, players, currentRound } = this.context.room
    const votes = phase && this.votesByRound[phase.round]
    return votes ? countedVotes(votes, players, currentRound) : {}
  }

  get snapshot(): HostSnapshot {
    const { meta, phase, rounds, drawingTurn, drawingOrder, drawingStrokes } = this.context.room
    return {
      meta,
      players: this.context.room.playersForHost,
      phase,
      rounds,
      votes: this.currentVotes,
      drawingTurn,
      drawingOrder,
      drawingStrokes,
    }
  }

  teardown() {
    this.forgetVotes()
    this.phaseDeadline.cancel()
    this.turnDeadline.cancel()
    this.retryDeadline.cancel()
    this.waitingDeadline.cancel()
    this.inFlight.clear()
  }
}
