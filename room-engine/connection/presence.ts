import { type Database, INFO_CONNECTED, SERVER_TIMESTAMP } from '@/platform/databaseClient'
import { paths } from '../protocol/paths'
import type { LogOnlineError } from './onlineErrors'

interface Connection {
  readonly database: Database
  readonly logOnlineError: LogOnlineError
}

export interface Presence {
  /** For a device that the others see as gone although it is there. */
  renew(): void
  /** For a device that is there but follows the room no more. */
  withdraw(): void
  disarm(): void
}

/**
 * Shows the others whether this device is there. The database itself writes that it is gone, so
 * that is agreed with the database first, anew at every connection.
 */
export function armPresence(
  { database, logOnlineError }: Connection,
  code: string,
  uid: string,
  isHost: boolean,
): Presence {
  const player = paths.player(code, uid)
  const hostMark = paths.hostDisconnectedAt(code)
  const presence = (connected: boolean) => ({ connected, lastSeen: SERVER_TIMESTAMP })
  let isArmed = true
  let isAnnouncing = false

  const steps = [
    () => database.onDisconnect(player).update(presence(false)),
    isHost && (() => database.onDisconnect(hostMark).set(SERVER_TIMESTAMP)),
    () => database.update(player, presence(true)),
    isHost && (() => database.remove(hostMark)),
  ]
  const announce = async () => {
    isAnnouncing = true
    try {
      for (const step of steps) {
        if (!isArmed) return
        if (step) await step()
      }
    } catch (error) {
      logOnlineError('arm_presence', error)
    } finally {
      isAnnouncing = false
    }
  }
  const detach = database.onValue(INFO_CONNECTED, (connected) => {
    if (connected === true) announce()
  })
  const ignoreFailure = () => {}

  return {
    renew() {
      if (!isAnnouncing) announce()
    },
    withdraw() {
      database.update(player, presence(false)).catch(ignoreFailure)
    },
    disarm() {
      isArmed = false
      detach()
      // The database takes requests in their order: this also undoes what it hasn't answered yet.
      database.onDisconnect(player).cancel().catch(ignoreFailure)
      if (isHost) database.onDisconnect(hostMark).cancel().catch(ignoreFailure)
    },
  }
}
