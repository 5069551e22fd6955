import type { AppStore } from '@/core/store'
import type { Database } from '@/platform/databaseClient'
import type { Clock } from './connection/Clock'
import type { Analytics, LogOnlineError } from './connection/onlineErrors'
import type { ServerClock } from './connection/ServerClock'
import type { RoomState } from './RoomState'

/** What the parts of one device's room engine share. */
export interface RoomContext {
  readonly room: RoomState
  readonly store: AppStore
  readonly database: Database
  readonly clock: Clock
  readonly serverClock: ServerClock
  readonly analytics: Analytics
  readonly logOnlineError: LogOnlineError
}
