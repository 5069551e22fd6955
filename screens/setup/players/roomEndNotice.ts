import type { RoomEndReason } from '@/core/onlineRoom'
import type { TextKey } from '@/core/textKey'

/** Whoever went by themselves needn't be told. */
type ToldReason = Exclude<RoomEndReason, 'left'>

const TITLES: Partial<Record<ToldReason, TextKey>> = {
  kicked: 'online.removed_title',
  appOutdated: 'online.update_required_title',
}
const REASONS: Readonly<Record<ToldReason, true>> = {
  hostLeft: true,
  hostAbsent: true,
  ended: true,
  abandoned: true,
  kicked: true,
  appOutdated: true,
}

const isReason = (reason: string): reason is ToldReason => Object.hasOwn(REASONS, reason)

/** The texts that tell why an online room ended. A reason of another version has no message. */
export function getRoomEndNotice(reason: string): {
  readonly titleKey: TextKey
  readonly messageKey?: TextKey
} {
  if (!isReason(reason)) return { titleKey: 'online.room_closed_title' }
  return {
    titleKey: TITLES[reason] ?? 'online.room_closed_title',
    messageKey: `online.ended_${reason}`,
  }
}
