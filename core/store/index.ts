import { configureStore } from '@reduxjs/toolkit'
import { useDispatch, useSelector } from 'react-redux'
import { gameSlice } from './gameSlice'
import { roomSlice } from './roomSlice'

export const createStore = () =>
  configureStore({
    reducer: { game: gameSlice.reducer, room: roomSlice.reducer },
    // The records are readonly by type; walking a room full of strokes on every action is too slow.
    middleware: (defaults) => defaults({ immutableCheck: false, serializableCheck: false }),
  })

export type AppStore = ReturnType<typeof createStore>
type RootState = ReturnType<AppStore['getState']>
type AppDispatch = AppStore['dispatch']

/** The one state of the running app: the local game and the entered online room. */
export const store = createStore()

export const useAppSelector = useSelector.withTypes<RootState>()
export const useAppDispatch = useDispatch.withTypes<AppDispatch>()

export {
  createInitialGameState,
  type GameSettings,
  type GameState,
  gameSlice,
} from './gameSlice'
export { initialRoomState, type RoomSliceState, roomSlice } from './roomSlice'

export const {
  setPlayers,
  setSelectedCategories,
  updateGameSettings,
  setMysteryTwistGamesPlayed,
  startGame,
  startQuestionsGame,
  submitAnswer,
  finishVoting,
  resetGame,
} = gameSlice.actions

export const {
  roomEntered,
  metaReceived,
  hostChanged,
  playersReceived,
  phaseReceived,
  roundReceived,
  myRoleReceived,
  drawingTurnReceived,
  drawingOrderReceived,
  drawingStrokesReceived,
  reconnectingChanged,
  roomActionFailed,
  roomActionErrorCleared,
  roomEnded,
  resultsDismissed,
  roleSeen,
  roomLeft,
} = roomSlice.actions
