import { SERVER_TIMESTAMP } from '@/platform/databaseClient'
import { Deadline } from '../connection/Deadline'
import { reachServer } from '../connection/keepConnection'
import { parseRoomMeta } from '../protocol/parsers'
import { paths } from '../protocol/paths'
import type { RoomContext } from '../RoomContext'
import { activePlayers } from '../rules/players'
import {
  claimDelayMs,
  claimWindowExpired,
  hostAbsenceGraceMs,
  successorRank,
} from '../rules/succession'

/** Takes the host's place when they have been gone for too long and this device is next in line. */
export class HostSuccession {
  private readonly claimDeadline: Deadline
  /** Since when this device has been able to hear of the host, in server time. */
  private backSince = 0

  constructor(
    private readonly context: RoomContext,
    /** Nobody took over in time: the room is over for this device. */
    private readonly onHostAbsent: () => void,
  ) {
    this.claimDeadline = new Deadline(context.clock, context.serverClock)
  }

  /** This device was away: asleep, or cut off. */
  cameBack() {
    this.backSince = this.context.serverClock.now()
  }

  /** Plans the claim anew from what the room shows now. */
  watch() {
    const { isHost, myUid, meta, players, phase } = this.context.room
    this.claimDeadline.cancel()
    if (isHost || !myUid || meta?.hostDisconnectedAt === undefined) return
    const rank = successorRank(players, meta.hostUid, myUid)
    if (rank === -1) return
    const claimAt = meta.hostDisconnectedAt + hostAbsenceGraceMs(phase?.name) + claimDelayMs(rank)
    this.claimDeadline.arm(claimAt, () => {
      this.claim().catch((error) => this.context.logOnlineError('host_claim', error))
    })
  }

  async claim() {
    const { room, database, serverClock, analytics } = this.context
    const { code, myUid } = room
    if (!code || !myUid || room.isHost) return

    // A phone that wakes up still believes what it knew when it fell asleep.
    await reachServer(database)
    const meta = parseRoomMeta(await database.get(paths.meta(code)))
    // This device left the room while it was reading.
    if (room.code !== code) return
    const disconnectedAt = meta?.hostDisconnectedAt
    // The host is back, or somebody else was first.
    if (!meta || disconnectedAt === undefined || meta.hostUid === myUid) return

    const graceMs = hostAbsenceGraceMs(room.phase?.name)
    if (claimWindowExpired(disconnectedAt, graceMs, this.backSince, serverClock.now())) {
      this.onHostAbsent()
      return
    }
    try {
      // One change: a new host and their predecessor's mark must never stand side by side.
      await database.update(paths.meta(code), {
        hostUid: myUid,
        hostClaimedAt: SERVER_TIMESTAMP,
        hostDisconnectedAt: null,
      })
      analytics.logEvent('online_host_migrated', {
        phase: room.phase?.name ?? 'unknown',
        rank: successorRank(room.players, meta.hostUid, myUid),
        players_count: activePlayers(room.players).length,
        absent_for_s: Math.round((serverClock.now() - disconnectedAt) / 1000),
      })
    } catch (error) {
      this.context.logOnlineError('host_claim', error)
      this.watch()
    }
  }

  teardown() {
    this.claimDeadline.cancel()
    this.backSince = 0
  }
}
