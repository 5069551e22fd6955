import { createSlice, type PayloadAction } from '@reduxjs/toolkit'
import type {
  DrawingTurn,
  PlayersByUid,
  PrivateRole,
  RoomEndReason,
  RoomMeta,
  RoomPhase,
  RoomRound,
  StrokesByTurn,
} from '../onlineRoom'

/** The entered online room as the screens see it. */
export interface RoomSliceState {
  readonly code: string | null
  readonly myUid: string | null
  readonly isHost: boolean
  readonly meta: RoomMeta | null
  readonly players: PlayersByUid
  readonly phase: RoomPhase | null
  /** The round of the current phase. */
  readonly round: RoomRound | null
  readonly myRole: PrivateRole | null
  readonly drawingTurn: DrawingTurn | null
  readonly drawingOrder: readonly string[]
  readonly drawingStrokes: StrokesByTurn
  readonly reconnecting: boolean
  /** A room action failed and its notice is showing. */
  readonly actionFailed: boolean
  readonly endedReason: RoomEndReason | null
  /** The round whose results this guest has left for the lobby. */
  readonly resultsDismissedRound: number | null
  /** The round whose role this player saw together with the others. */
  readonly roleSeenRound: number | null
}

export const initialRoomState: RoomSliceState = {
  code: null,
  myUid: null,
  isHost: false,
  meta: null,
  players: {},
  phase: null,
  round: null,
  myRole: null,
  drawingTurn: null,
  drawingOrder: [],
  drawingStrokes: {},
  reconnecting: false,
  actionFailed: false,
  endedReason: null,
  resultsDismissedRound: null,
  roleSeenRound: null,
}

type EnteredRoom = { readonly code: string; readonly myUid: string; readonly isHost: boolean }

/** A reducer that replaces one field by what the action carries. */
const replace =
  <Field extends keyof RoomSliceState>(field: Field) =>
  (state: RoomSliceState, action: PayloadAction<RoomSliceState[Field]>): RoomSliceState => ({
    ...state,
    [field]: action.payload,
  })

export const roomSlice = createSlice({
  name: 'room',
  initialState: initialRoomState,
  reducers: {
    roomEntered: (_state, { payload }: PayloadAction<EnteredRoom>): RoomSliceState => ({
      ...initialRoomState,
      code: payload.code,
      myUid: payload.myUid,
      isHost: payload.isHost,
    }),
    metaReceived: replace('meta'),
    hostChanged: replace('isHost'),
    playersReceived: replace('players'),
    phaseReceived: replace('phase'),
    roundReceived: replace('round'),
    myRoleReceived: replace('myRole'),
    drawingTurnReceived: replace('drawingTurn'),
    drawingOrderReceived: replace('drawingOrder'),
    drawingStrokesReceived: replace('drawingStrokes'),
    reconnectingChanged: replace('reconnecting'),
    roomActionFailed: (state) => ({ ...state, actionFailed: true }),
    roomActionErrorCleared: (state) => ({ ...state, actionFailed: false }),
    roomEnded: (state, action: PayloadAction<RoomEndReason>) => ({
      ...state,
      endedReason: action.payload,
    }),
    resultsDismissed: (state) => ({
      ...state,
      resultsDismissedRound: state.phase?.round ?? null,
    }),
    roleSeen: (state) =>
      state.phase?.name === 'roleReveal' ? { ...state, roleSeenRound: state.phase.round } : state,
    roomLeft: () => initialRoomState,
  },
})
