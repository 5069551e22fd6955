import { cutText } from '@/core/graphemes'
import { MAX_NAME_LENGTH } from '@/core/limits'
import { ONLINE_PROTOCOL, type PlayersByUid, type RoomMeta } from '@/core/onlineRoom'
import { getUniquePlayerName } from '@/core/players'
import { activePlayers, canJoinRoom } from './players'

export type AdmissionError = 'not_found' | 'app_outdated' | 'host_outdated' | 'in_progress' | 'full'

export type AdmissionResult =
  | { readonly kind: 'rejected'; readonly error: AdmissionError }
  | { readonly kind: 'member'; readonly isHost: boolean }
  | { readonly kind: 'admit'; readonly name: string }

const rejected = (error: AdmissionError): AdmissionResult => ({ kind: 'rejected', error })

/** Whether a device may enter a room. A member comes back into a running or full room too. */
export function admission(
  meta: RoomMeta | null,
  players: PlayersByUid,
  uid: string,
  typedName: string,
  now: number,
): AdmissionResult {
  if (!meta || meta.expiresAt < now || meta.status === 'closed') return rejected('not_found')
  if (meta.protocol > ONLINE_PROTOCOL) return rejected('app_outdated')
  if (meta.protocol < ONLINE_PROTOCOL) return rejected('host_outdated')
  if (meta.requiresNewerApp) return rejected('app_outdated')

  const member = players[uid]
  if (member && !member.left) return { kind: 'member', isHost: meta.hostUid === uid }

  if (meta.status === 'inProgress') return rejected('in_progress')
  if (!canJoinRoom(players)) return rejected('full')
  return { kind: 'admit', name: uniqueNameForJoin(typedName, players) }
}

/** The name as typed, or its first numbered form that is free and short enough. */
export function uniqueNameForJoin(typedName: string, players: PlayersByUid): string {
  const base = cutText(typedName.trim(), MAX_NAME_LENGTH)
  const others = activePlayers(players)
  const candidate = getUniquePlayerName(base, others)
  if (candidate.length <= MAX_NAME_LENGTH) return candidate

  const taken = new Set(others.map(({ name }) => name.toLowerCase()))
  for (let number = 2; ; number++) {
    const suffix = ` ${number}`
    const shortened = cutText(base, MAX_NAME_LENGTH - suffix.length) + suffix
    if (!taken.has(shortened.toLowerCase())) return shortened
  }
}
