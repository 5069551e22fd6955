import { type Database, INFO_SERVER_TIME_OFFSET } from '@/platform/databaseClient'
import type { Clock } from './Clock'

/** The server's time as this device estimates it: every deadline of a room is set on it. */
export class ServerClock {
  private offsetMs = 0
  private holds = 0
  private detach: (() => void) | undefined

  constructor(
    private readonly database: Database,
    private readonly device: Clock,
  ) {}

  readonly now = (): number => this.device.now() + this.offsetMs

  /** An instant that lies behind the server proves an estimate slow that would still wait for it. */
  hasPassed(instant: number) {
    this.offsetMs = Math.max(this.offsetMs, instant - this.device.now())
  }

  /** Follows the server's clock until everybody who held it has let go. */
  hold(): () => void {
    this.holds++
    this.detach ??= this.database.onValue(INFO_SERVER_TIME_OFFSET, (offset) => {
      this.offsetMs = Number(offset) || 0
    })
    let isHeld = true
    return () => {
      if (!isHeld) return
      isHeld = false
      this.holds--
      if (this.holds > 0) return
      this.detach?.()
      this.detach = undefined
    }
  }
}
