import { MIN_PLAYERS } from '@/core/limits'
import { isPlayingPhase, type PhaseName } from '@/core/onlineRoom'
import type { RoomSliceState } from '@/core/store'
import { isSittingOut, roundStayers } from '@/room-engine/rules/players'

type Room = Pick<RoomSliceState, 'isHost' | 'myUid' | 'players' | 'round'>

/** The round can't go on without this player. A host closes the whole room instead. */
export function leavingEndsGame({ isHost, myUid, players, round }: Room, phase: PhaseName) {
  return (
    !isHost &&
    isPlayingPhase(phase) &&
    !isSittingOut(round, myUid) &&
    roundStayers(players, round).length <= MIN_PLAYERS
  )
}

/** The texts of the question whether to leave, as translation keys. */
export function leavePromptTexts(room: Room, phase: PhaseName) {
  if (room.isHost) {
    return {
      title: 'online.close_room_title',
      message: 'online.host_leave_message',
      leave: 'online.close_room',
    } as const
  }
  return {
    title: 'online.leave_room_title',
    message: guestMessage(room, phase),
    leave: 'online.leave',
  } as const
}

function guestMessage(room: Room, phase: PhaseName) {
  if (leavingEndsGame(room, phase)) return 'online.leave_breaks_room_message'
  return isPlayingPhase(phase) ? 'online.leave_midgame_message' : 'online.leave_room_message'
}
