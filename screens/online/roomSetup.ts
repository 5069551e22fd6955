import { roomService } from '@/room-engine'
import { useReturnToLobbyBelowMinimum } from './actions/useReturnToLobbyBelowMinimum'
import { useRoomAction } from './actions/useRoomAction'
import {
  continueOnlineGameSetup,
  finishOnlineGameSetup,
  waitForRoundStart,
} from './flow/onlineNavigation'

/** What the screens that set up a round need of an online room. */
export const roomSetup = {
  continueOnlineGameSetup,
  useReturnToLobbyBelowMinimum,
  useRoomAction,
  startGame: roomService.startGame.bind(roomService),
  waitForRoundStart,
  finishOnlineGameSetup,
}
