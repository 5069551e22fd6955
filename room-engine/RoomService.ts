import { getCurrentLanguage } from '@/core/languages'
import { type DrawingPath, isPlayingPhase, ROOM_TTL_MS, type RoomSettings } from '@/core/onlineRoom'
import type { AppStore } from '@/core/store'
import type { RandomSource } from '@/core/utilities'
import { type Auth, type Database, SERVER_TIMESTAMP } from '@/platform/databaseClient'
import { generateRoomCode, isValidRoomCode } from '@/services/roomCodes'
import type { Clock } from './connection/Clock'
import { type EnterResult, Entrance } from './connection/Entrance'
import { keepConnection } from './connection/keepConnection'
import { type Analytics, onlineErrorLog } from './connection/onlineErrors'
import { ServerClock } from './connection/ServerClock'
import type { LiveListener } from './drawing/LiveStrokeStream'
import { submitTurn } from './drawing/submitTurn'
import { type PausablePhase, pause, resumption } from './host/countdowns'
import { type RoomContent, startRound } from './host/startRound'
import { newPlayerNode, newRoomNode, removedPlayerUpdate, reopenRoomUpdate } from './protocol/nodes'
import { parsePlayers, parseRoomMeta } from './protocol/parsers'
import { paths, roomKeys } from './protocol/paths'
import type { RoomContext } from './RoomContext'
import { RoomState } from './RoomState'
import { RoomStay } from './RoomStay'
import { admission } from './rules/admission'
import { canStartGame } from './rules/players'
import { defaultRoomSettings } from './rules/settings'

const ROOM_CODE_ATTEMPTS = 3

/** What a device lends to its room service. */
interface RoomDevice {
  readonly store: AppStore
  readonly database: Database
  readonly auth: Auth
  readonly clock: Clock
  readonly random: RandomSource
  readonly analytics: Analytics
  readonly content: RoomContent
  /** Empty when the platform gives none. */
  readonly appVersion: string
  onAppStateChange(listener: (state: string) => void): () => void
}

/** The one door of online play: screens act through it, and see the room in the store. */
export class RoomService {
  private readonly room = new RoomState()
  private readonly context: RoomContext
  private readonly entrance: Entrance
  private readonly stay: RoomStay
  /** Operations that must not run twice at once, with the room they run in. */
  private readonly inFlight = new Set<string>()

  constructor(private readonly device: RoomDevice) {
    const { store, database, clock, analytics } = device
    this.context = {
      room: this.room,
      store,
      database,
      clock,
      serverClock: new ServerClock(database, clock),
      analytics,
      logOnlineError: onlineErrorLog(analytics),
    }
    this.entrance = new Entrance(this.context, device.auth)
    this.stay = new RoomStay(this.context, device.onAppStateChange)
  }

  get isHost(): boolean {
    return this.room.isHost
  }

  readonly nowServer = (): number => this.context.serverClock.now()

  readonly ensureSignedIn = (): Promise<string> => this.entrance.ensureSignedIn()

  readonly logOnlineError = (context: string, error: unknown) =>
    this.context.logOnlineError(context, error)

  /** Connects while the player still types. The returned function ends that. */
  prepareConnection(): () => void {
    // The entry itself signs in again, and reports what goes wrong.
    this.ensureSignedIn().catch(() => {})
    return this.context.serverClock.hold()
  }

  /** Null when this device is in a room by the time that it could open one. */
  createRoom(name: string): Promise<EnterResult | null> {
    return this.entrance.enter('create', async (uid) => {
      if (this.room.code) return null
      const code = await this.writeNewRoom(uid, name)
      this.stay.enter(code, uid, true)
      return { ok: true, rejoined: false }
    })
  }

  /**
   * Null when this device is in another room by the time that it could join, and when the player has left
   * before they were in: then they give up the seat that they had.
   */
  async joinRoom(code: string, name: string, left?: AbortSignal): Promise<EnterResult | null> {
    if (!isValidRoomCode(code)) return { ok: false, error: 'not_found' }
    const { database, appVersion } = this.device
    return this.entrance.enter('join', async (uid) => {
      if (this.room.code && this.room.code !== code) return null
      const admitted = await this.admissionTo(code, uid, name)
      if (admitted.kind === 'rejected') return { ok: false, error: admitted.error }
      if (admitted.kind === 'admit') {
        const player = newPlayerNode(admitted.name, appVersion, SERVER_TIMESTAMP)
        try {
          await database.set(paths.player(code, uid), player)
        } catch (error) {
          // The round may have begun at this very moment.
          const now = await this.admissionTo(code, uid, name)
          if (now.kind === 'rejected') return { ok: false, error: now.error }
          throw error
        }
      }
      const rejoined = admitted.kind === 'member'
      const isHost = rejoined && admitted.isHost
      // Leaving would close the room, and nobody has asked the host whether it shall.
      if (left?.aborted && isHost) return null
      this.stay.enter(code, uid, isHost)
      if (!left?.aborted) return { ok: true, rejoined }
      this.stay.leave()
      return null
    })
  }

  /** Calls `opened` as soon as a room that is in a round takes players again, or is gone. */
  awaitRoom(code: string, opened: () => void): () => void {
    const { clock, database } = this.device
    const letGoOfConnection = keepConnection(clock, database)
    const detach = database.onValue(paths.meta(code), (meta) => {
      if (parseRoomMeta(meta)?.status !== 'inProgress') opened()
    })
    return () => {
      detach()
      letGoOfConnection()
    }
  }

  private async admissionTo(code: string, uid: string, name: string) {
    const { database } = this.device
    const [meta, players] = await Promise.all([
      database.get(paths.meta(code)).then(parseRoomMeta),
      database.get(paths.players(code)).then(parsePlayers),
    ])
    return admission(meta, players, uid, name, this.nowServer())
  }

  private async writeNewRoom(hostUid: string, hostName: string): Promise<string> {
    const { store, database, appVersion } = this.device
    const room = newRoomNode({
      hostUid,
      hostName,
      appVersion,
      settings: defaultRoomSettings(store.getState().game.gameSettings),
      language: getCurrentLanguage(),
      expiresAt: this.nowServer() + ROOM_TTL_MS,
      createdAt: SERVER_TIMESTAMP,
    })
    for (let attempt = 1; ; attempt++) {
      const code = generateRoomCode()
      try {
        await database.set(paths.room(code), room)
        return code
      } catch (error) {
        // The rules refuse a room where there is one already.
        if (attempt === ROOM_CODE_ATTEMPTS) throw error
      }
    }
  }

  leaveRoom() {
    this.stay.leave()
  }

  // What every player does

  async acknowledgeRole() {
    const { code, myUid, phase } = this.room
    if (!code || !myUid || !phase) return
    await this.device.database.set(paths.revealAck(code, phase.round, myUid), true)
  }

  async submitVote(targetUid: string) {
    const { code, myUid, phase } = this.room
    if (!code || !myUid || !phase) return
    await this.device.database.update(paths.room(code), {
      [roomKeys.vote(phase.round, myUid)]: targetUid,
      [roomKeys.votedUid(phase.round, myUid)]: true,
    })
  }

  /** False when it isn't this player's turn or the write failed. */
  submitTurn(drawn: readonly DrawingPath[]): Promise<boolean> {
    return submitTurn(this.context, drawn, this.stay.liveStroke.hasDrawnHere())
  }

  publishLiveStroke(stroke: DrawingPath) {
    this.stay.liveStroke.publishCurrent(stroke)
  }

  commitLiveStroke(path: DrawingPath) {
    this.stay.liveStroke.commitStroke(path)
  }

  undoLiveStroke() {
    this.stay.liveStroke.undoStroke()
  }

  clearLiveStrokes() {
    this.stay.liveStroke.clearStrokes()
  }

  /** The lines of this player's turn so far: after a reload they go on from them. */
  drawnInTurn(): readonly DrawingPath[] {
    return this.stay.liveStroke.drawnInTurn()
  }

  subscribeLiveStroke(listener: LiveListener): () => void {
    return this.stay.liveStroke.subscribe(listener)
  }

  // What only the host does; on any other device nothing happens

  /** For a later screen: today a round's settings travel with `startGame`. */
  async updateSettings(settings: Partial<RoomSettings>) {
    const { code, isHost } = this.room
    if (!code || !isHost) return
    await this.device.database.update(paths.metaSettings(code), settings)
  }

  async kickPlayer(uid: string) {
    const { code, isHost, myUid } = this.room
    if (!code || !isHost || uid === myUid) return
    await this.device.database.update(paths.player(code, uid), removedPlayerUpdate)
  }

  async startGame(settings?: RoomSettings) {
    const { code, isHost, meta, phase, players } = this.room
    if (!code || !isHost || !meta || !phase || isPlayingPhase(phase.name)) return
    if (!canStartGame(players)) return
    await this.exclusive('startRound', () =>
      startRound(this.context, this.device, code, meta, settings),
    )
  }

  async backToLobby() {
    const { code, isHost, phase } = this.room
    if (!code || !isHost || phase?.name !== 'results') return
    await this.device.database.update(
      paths.room(code),
      reopenRoomUpdate(phase.round, this.nowServer() + ROOM_TTL_MS, SERVER_TIMESTAMP),
    )
  }

  pauseDiscussion() {
    return pause(this.context, 'discussion')
  }

  resumeDiscussion() {
    return this.resume('discussion')
  }

  pauseDrawingTurn() {
    return pause(this.context, 'drawing')
  }

  resumeDrawingTurn() {
    return this.resume('drawing')
  }

  private async resume(phase: PausablePhase) {
    const goOn = resumption(this.context, phase)
    if (goOn) await this.exclusive('resume', goOn)
  }

  /** Ends the discussion or the drawing early. */
  startVoting(): Promise<void> {
    return this.stay.hostController.startVoting()
  }

  /** A call while the same operation runs is dropped. */
  private async exclusive(name: 'startRound' | 'resume', operation: () => Promise<void>) {
    const key = `${this.room.code} ${name}`
    if (this.inFlight.has(key)) return
    this.inFlight.add(key)
    try {
      await operation()
    } finally {
      this.inFlight.delete(key)
    }
  }
}
