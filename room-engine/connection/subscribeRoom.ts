import {
  metaReceived,
  phaseReceived,
  playersReceived,
  reconnectingChanged,
  roundReceived,
} from '@/core/store'
import { INFO_CONNECTED } from '@/platform/databaseClient'
import { keepUnchanged } from '../keepUnchanged'
import {
  parsePhase,
  parsePlayers,
  parsePrivateRounds,
  parseRoomMeta,
  parseRounds,
} from '../protocol/parsers'
import { paths } from '../protocol/paths'
import type { RoomContext } from '../RoomContext'

/** Called after each value has been taken in. */
interface RoomCallbacks {
  meta(): void
  players(): void
  phase(): void
  rounds(): void
  privateRounds(): void
  connection(): void
}

/** Keeps the room state and its copy for the screens in step with the database, until detached. */
export function subscribeRoom(
  { room, store, database, serverClock }: RoomContext,
  code: string,
  uid: string,
  callbacks: RoomCallbacks,
): () => void {
  const detachers = [
    database.onValue(paths.meta(code), (value) => {
      room.meta = keepUnchanged(room.meta, parseRoomMeta(value))
      room.lastMeta = room.meta ?? room.lastMeta
      room.arrived.add('meta')
      store.dispatch(metaReceived(room.meta))
      callbacks.meta()
    }),
    database.onValue(paths.players(code), (value) => {
      room.players = keepUnchanged(room.players, parsePlayers(value))
      room.arrived.add('players')
      store.dispatch(playersReceived(room.players))
      callbacks.players()
    }),
    database.onValue(paths.phase(code), (value) => {
      room.phase = keepUnchanged(room.phase, parsePhase(value))
      room.arrived.add('phase')
      // A connection that began with a hiccup leaves the estimate seconds behind.
      if (room.phase) serverClock.hasPassed(room.phase.changedAt)
      store.dispatch(phaseReceived(room.phase))
      store.dispatch(roundReceived(room.currentRound))
      callbacks.phase()
    }),
    database.onValue(paths.rounds(code), (value) => {
      room.rounds = keepUnchanged(room.rounds, parseRounds(value))
      room.arrived.add('rounds')
      store.dispatch(roundReceived(room.currentRound))
      callbacks.rounds()
    }),
    database.onValue(paths.myPrivateRoles(code, uid), (value) => {
      room.myPrivateRounds = parsePrivateRounds(value)
      callbacks.privateRounds()
    }),
    database.onValue(INFO_CONNECTED, (value) => {
      room.connected = value === true
      store.dispatch(reconnectingChanged(!room.connected))
      callbacks.connection()
    }),
  ]
  return () => {
    for (const detach of detachers) detach()
  }
}
