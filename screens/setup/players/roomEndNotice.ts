import type { RoomEndReason } from '@/core/onlineRoom'

const TITLES: Partial<Record<RoomEndReason, string>> = {
  kicked: 'online.removed_title',
  appOutdated: 'online.update_required_title',
}
const REASONS: Readonly<Record<RoomEndReason, true>> = {
  hostLeft: true,
  hostAbsent: true,
  ended: true,
  abandoned: true,
  kicked: true,
  appOutdated: true,
}

const isReason = (reason: string): reason is RoomEndReason => Object.hasOwn(REASONS, reason)

/** The texts that tell why an online room ended. A reason of another version has no message. */
export function getRoomEndNotice(reason: string): {
  readonly titleKey: string
  readonly messageKey?: string
} {
  if (!isReason(reason)) return { titleKey: 'online.room_closed_title' }
  return {
    titleKey: TITLES[reason] ?? 'online.room_closed_title',
    messageKey: `online.ended_${reason}`,
  }
}
