import type { PlayersByUid, RoomPlayer } from '@/core/onlineRoom'

export type RosterEventKind = 'left' | 'removed' | 'back'

export interface RosterEvent {
  readonly player: RoomPlayer
  readonly kind: RosterEventKind
}

/** A new key for each time that a player is away. */
export const outageKey = ({ uid, lastSeen }: RoomPlayer) => `${uid}:${lastSeen}`

interface Onlooker {
  readonly myUid: string | null
  readonly isHost: boolean
  /** The keys of the outages that were long enough to be told. */
  readonly toldOutages: ReadonlySet<string>
}

/** What there is to tell about the other players after a change: the first news only. */
export function rosterEventBetween(
  before: PlayersByUid,
  now: PlayersByUid,
  onlooker: Onlooker,
): RosterEvent | undefined {
  for (const player of Object.values(before)) {
    if (player.uid === onlooker.myUid) continue
    const event = newsOf(player, now[player.uid], onlooker)
    if (event) return event
  }
  return undefined
}

function newsOf(
  player: RoomPlayer,
  now: RoomPlayer | undefined,
  { isHost, toldOutages }: Onlooker,
): RosterEvent | undefined {
  if (!now || (now.left && !player.left)) {
    if (!now?.removed) return { kind: 'left', player }
    // The host knows whom they have removed.
    return isHost ? undefined : { kind: 'removed', player }
  }
  const isBack = !player.connected && now.connected && !now.left
  return isBack && toldOutages.has(outageKey(player)) ? { kind: 'back', player: now } : undefined
}
