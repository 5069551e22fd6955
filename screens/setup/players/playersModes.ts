import type { PlayersTabOrder } from '@/core/experiments'

/** A page of the players screen, and its tab. */
export type PlayersMode = 'local' | 'online'

const ORDERS: Readonly<Record<PlayersTabOrder, readonly PlayersMode[]>> = {
  local_first: ['local', 'online'],
  online_first: ['online', 'local'],
}
const LOCAL_ONLY: readonly PlayersMode[] = ['local']

/** The pages that can be shown, in order. */
export function getPlayersModes(
  order: PlayersTabOrder,
  isOnlineAvailable: boolean,
): readonly PlayersMode[] {
  return isOnlineAvailable ? ORDERS[order] : LOCAL_ONLY
}

/** Where a page lies in a scroll area that always counts from the left; its own inverse. */
export function mirrorForRTL(position: number, lastIndex: number, isRTL: boolean): number {
  'worklet'
  return isRTL ? lastIndex - position : position
}
