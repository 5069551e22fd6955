import { type Database, INFO_SERVER_TIME_OFFSET } from '@/platform/databaseClient'
import type { Clock } from './Clock'

/** The server's time as this device estimates it: every deadline of a room is set on it. */
export class ServerClock {
  private aheadOfClockMs = 0
  private aheadOfUptimeMs = Number.NEGATIVE_INFINITY
  private holds = 0
  private detach: (() => void) | undefined

  constructor(
    private readonly database: Database,
    private readonly device: Clock,
  ) {}

  /** The device's clock falls behind when it is put back, and its uptime when it sleeps. */
  readonly now = (): number =>
    Math.max(this.device.now() + this.aheadOfClockMs, this.device.uptime() + this.aheadOfUptimeMs)

  /** An instant that lies behind the server proves an estimate slow that would still wait for it. */
  hasPassed(instant: number) {
    if (instant > this.now()) this.setTo(instant)
  }

  private setTo(now: number) {
    this.aheadOfClockMs = now - this.device.now()
    this.aheadOfUptimeMs = now - this.device.uptime()
  }

  /** Follows the server's clock until everybody who held it has let go. */
  hold(): () => void {
    this.holds++
    this.detach ??= this.database.onValue(INFO_SERVER_TIME_OFFSET, (offset) => {
      this.setTo(this.device.now() + (Number(offset) || 0))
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
