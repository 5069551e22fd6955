import type { RoomEndReason } from '@/core/onlineRoom'
import { hostChanged, myRoleReceived, roomEnded, roomEntered, roomLeft } from '@/core/store'
import { keepConnection } from './connection/keepConnection'
import { armPresence, type Presence } from './connection/presence'
import { subscribeRoom } from './connection/subscribeRoom'
import { DrawingSubscriptions } from './drawing/DrawingSubscriptions'
import { LiveStrokeStream } from './drawing/LiveStrokeStream'
import { submitTurn } from './drawing/submitTurn'
import { HostController } from './host/HostController'
import { HostSuccession } from './host/HostSuccession'
import { HANDED_IN_BY_HOST } from './protocol/nodes'
import { parsePrivateRole } from './protocol/parsers'
import { paths } from './protocol/paths'
import type { RoomContext } from './RoomContext'
import { activePlayers } from './rules/players'

type OnAppStateChange = (listener: (state: string) => void) => () => void

/** This device's stay in a room, from entering it until it leaves or the room ends. */
export class RoomStay {
  readonly hostController: HostController
  readonly liveStroke: LiveStrokeStream
  private readonly hostSuccession: HostSuccession
  private readonly drawingSubscriptions: DrawingSubscriptions
  private registeredRound: number | null = null
  private presence: Presence | undefined
  private detach = () => {}

  constructor(
    private readonly context: RoomContext,
    private readonly onAppStateChange: OnAppStateChange,
  ) {
    this.hostController = new HostController(context)
    this.hostSuccession = new HostSuccession(context, () => this.end('hostAbsent'))
    this.liveStroke = new LiveStrokeStream(context)
    this.drawingSubscriptions = new DrawingSubscriptions(
      context,
      this.hostController,
      this.liveStroke,
    )
  }

  enter(code: string, uid: string, isHost: boolean) {
    const { room, store, clock, database, serverClock, analytics } = this.context
    this.teardown()

    room.code = code
    room.myUid = uid
    analytics.setSuperProperty('online_mode', true)
    analytics.setSuperProperty('room_code', code)
    analytics.setSuperProperty('online_is_host', isHost)
    store.dispatch(roomEntered({ code, myUid: uid, isHost }))

    const releaseClock = serverClock.hold()
    const letGoOfConnection = keepConnection(clock, database)
    this.presence = armPresence(this.context, code, uid, isHost)
    const stopWatchingApp = this.onAppStateChange((state) => {
      if (state === 'active') this.cameBack()
    })
    const unsubscribe = subscribeRoom(this.context, code, uid, {
      meta: () => {
        if (this.endIfOver()) return
        this.syncHostRole()
        this.drawingSubscriptions.sync()
        this.hostSuccession.watch()
        this.hostController.reconcile()
      },
      players: () => {
        if (this.endIfOver()) return
        this.stayPresent()
        this.hostSuccession.watch()
        this.hostController.reconcile()
      },
      phase: () => {
        this.hostSuccession.watch()
        this.syncRoundSuperProperty()
        this.hostController.phaseEchoed()
        this.showMyRole()
        this.keepInterruptedTurn()
        this.drawingSubscriptions.sync()
        this.hostController.schedulePhaseTimer()
        this.hostController.reconcile()
      },
      rounds: () => this.hostController.reconcile(),
      privateRounds: () => this.showMyRole(),
      connection: () => {
        if (this.context.room.connected) this.cameBack()
      },
    })
    this.detach = () => {
      unsubscribe()
      stopWatchingApp()
      letGoOfConnection()
      releaseClock()
    }
  }

  leave() {
    if (!this.context.room.code) return
    this.writeLeaving()
    this.teardown()
    this.context.store.dispatch(roomLeft())
  }

  /** The room is over for this device; the screens keep its last state until they have left it. */
  private end(reason: RoomEndReason) {
    if (reason === 'appOutdated') this.writeLeaving('leave_outdated')
    // Somebody else may still take over, and must not wait for this device.
    if (reason === 'hostAbsent') this.presence?.withdraw()
    this.logEnd(reason)
    this.teardown()
    this.context.store.dispatch(roomEnded(reason))
  }

  private endIfOver(): boolean {
    const reason = this.context.room.endReason()
    if (reason) this.end(reason)
    return reason !== null
  }

  /** Not waited for: the device is out of the room whatever the database answers. */
  private writeLeaving(errorContext?: string) {
    this.leaveWrite()?.catch((error) => {
      if (errorContext) this.context.logOnlineError(errorContext, error)
    })
  }

  private leaveWrite(): Promise<void> | undefined {
    const { room, store, database } = this.context
    const { code, myUid, phase } = room
    if (!code || !myUid) return undefined
    // Known from the entry on. The room itself may not have arrived yet.
    const { isHost } = store.getState().room
    const player = paths.player(code, myUid)
    const markAsLeft = () => database.update(player, { left: true, connected: false })
    if (!isHost && phase && phase.name !== 'lobby') return markAsLeft()
    // Refused when the room has another host by now, or when a round has just begun.
    return database.remove(isHost ? paths.room(code) : player).catch(markAsLeft)
  }

  /** The device was asleep or cut off. Each connection brings a new estimate of the server's time. */
  private cameBack() {
    this.hostSuccession.cameBack()
    this.hostController.schedulePhaseTimer()
    this.hostController.scheduleTurnTimer()
    this.hostController.reconcile()
  }

  /** Becomes the host, or a guest again, as soon as the room says so. */
  private syncHostRole() {
    const { room, store, analytics } = this.context
    const { code, myUid, isHost } = room
    if (!code || !myUid) return
    this.hostController.syncVoteListener()
    if (store.getState().room.isHost === isHost) return
    store.dispatch(hostChanged(isHost))
    analytics.setSuperProperty('online_is_host', isHost)
    this.presence?.disarm()
    this.presence = armPresence(this.context, code, myUid, isHost)
    this.hostController.schedulePhaseTimer()
    this.hostController.scheduleTurnTimer()
  }

  /** When a game is open twice and one of the two is closed, the database takes the player for gone. */
  private stayPresent() {
    const { players, myUid, connected } = this.context.room
    const me = myUid ? players[myUid] : undefined
    if (connected && me && !me.connected && !me.left) this.presence?.renew()
  }

  /** The host may call the vote while this player draws: what they have drawn is still on the ballot. */
  private keepInterruptedTurn() {
    const { phase, drawingTurn, drawingStrokes } = this.context.room
    if (phase?.name !== 'voting' || !drawingTurn) return
    const handedIn = drawingStrokes[drawingTurn.indexKey]
    if (handedIn && handedIn.at !== HANDED_IN_BY_HOST) return
    const drawn = this.liveStroke.drawnInTurn()
    if (drawn.length > 0) submitTurn(this.context, drawn, this.liveStroke.hasDrawnHere())
  }

  private showMyRole() {
    const { phase, myPrivateRounds } = this.context.room
    const role = phase && parsePrivateRole(myPrivateRounds[phase.round])
    this.context.store.dispatch(myRoleReceived(role))
  }

  private syncRoundSuperProperty() {
    const round = this.context.room.phase?.round ?? null
    if (round === this.registeredRound) return
    this.registeredRound = round
    this.context.analytics.setSuperProperty('online_round', round)
  }

  private logEnd(reason: RoomEndReason) {
    const { room, serverClock, analytics } = this.context
    analytics.logEvent('room_ended_viewed', {
      reason,
      phase: room.phase?.name ?? null,
      players_count: activePlayers(room.players).length,
      expired: reason === 'hostLeft' && room.hasExpired(serverClock.now()),
    })
  }

  private teardown() {
    const { room, analytics } = this.context
    if (!room.code) return
    analytics.setSuperProperty('online_mode', false)
    for (const name of ['room_code', 'online_is_host', 'online_round']) {
      analytics.clearSuperProperty(name)
    }
    this.detach()
    this.drawingSubscriptions.detachAll()
    this.liveStroke.teardown()
    this.hostController.teardown()
    this.hostSuccession.teardown()
    this.presence?.disarm()
    room.reset()
    this.registeredRound = null
  }
}
