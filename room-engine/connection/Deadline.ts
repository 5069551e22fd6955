import type { Clock } from './Clock'
import type { ServerClock } from './ServerClock'

/** Clocks differ a little: a deadline fires when it has passed on every device. */
export const DEADLINE_SLACK_MS = 500

/** Calls back shortly after an instant of the server's time. */
export class Deadline {
  private cancelTimer: (() => void) | undefined

  constructor(
    private readonly device: Clock,
    private readonly serverClock: ServerClock,
  ) {}

  arm(instant: number, callback: () => void) {
    this.cancel()
    const delayMs = Math.max(0, instant - this.serverClock.now()) + DEADLINE_SLACK_MS
    this.cancelTimer = this.device.after(delayMs, callback)
  }

  cancel() {
    this.cancelTimer?.()
    this.cancelTimer = undefined
  }
}
