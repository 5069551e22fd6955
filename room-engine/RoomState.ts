import type {
  DrawingLive,
  DrawingTurn,
  PlayersByUid,
  RoomEndReason,
  RoomMeta,
  RoomPhase,
  RoomRound,
  StrokesByTurn,
} from '@/core/onlineRoom'

/** The entered room as its listeners last saw it: what the engine decides on. */
export class RoomState {
  code: string | null = null
  myUid: string | null = null
  meta: RoomMeta | null = null
  phase: RoomPhase | null = null
  drawingTurn: DrawingTurn | null = null
  /** The strokes of the current turn that haven't been handed in. */
  drawingLive: DrawingLive | null = null
  /** The last meta that could be read, for when it is gone. */
  lastMeta: RoomMeta | null = null
  connected = true
  players: PlayersByUid = {}
  rounds: Readonly<Record<string, RoomRound>> = {}
  /** The stored roles of this device by round. */
  myPrivateRounds: Readonly<Record<string, unknown>> = {}
  drawingOrder: readonly string[] = []
  drawingStrokes: StrokesByTurn = {}
  /** The nodes that have arrived at least once; until all have, "missing" means nothing. */
  readonly arrived = new Set<'meta' | 'players' | 'phase' | 'rounds'>()

  get isHost(): boolean {
    return this.meta !== null && this.meta.hostUid === this.myUid
  }

  get isComplete(): boolean {
    return this.arrived.size === 4
  }

  get currentRound(): RoomRound | null {
    return (this.phase && this.rounds[this.phase.round]) ?? null
  }

  /**
   * The players for the host's decisions. Right after a break the host's own entry may still say "not
   * connected".
   */
  get playersForHost(): PlayersByUid {
    const me = this.myUid && this.players[this.myUid]
    return me && !me.connected
      ? { ...this.players, [me.uid]: { ...me, connected: true } }
      : this.players
  }

  hasExpired(now: number): boolean {
    return this.lastMeta !== null && this.lastMeta.expiresAt < now
  }

  /** Why the room is over for this device, if it is. */
  endReason(): RoomEndReason | null {
    if (!this.lastMeta) return null
    if (!this.meta) return 'hostLeft'
    if (this.meta.requiresNewerApp) return 'appOutdated'
    if (this.meta.status === 'closed' && !this.isHost) return this.meta.closedReason ?? 'ended'
    if (!this.myUid) return null
    const me = this.players[this.myUid]
    if (me?.removed) return 'kicked'
    // In another window: whoever leaves a round stays on the list, whoever leaves the lobby doesn't.
    const hasLeft = me ? me.left : Object.keys(this.players).length > 0
    return hasLeft ? 'left' : null
  }

  reset() {
    Object.assign(this, new RoomState())
  }
}
