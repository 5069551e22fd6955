import type { Clock } from '../connection/Clock'

interface Timer {
  readonly at: number
  readonly owner: object
  readonly callback: () => void
}

/**
 * Time that stands still until it is turned. The whole process reads it, server and database client
 * included; only the timers of the phones wait for it.
 */
export class HandClock {
  private readonly timers = new Set<Timer>()
  private readonly asleep = new Set<object>()

  constructor() {
    const others: FakeableAPI[] = [
      'hrtime',
      'nextTick',
      'performance',
      'queueMicrotask',
      'setImmediate',
      'clearImmediate',
      'setInterval',
      'clearInterval',
      'setTimeout',
      'clearTimeout',
    ]
    jest.useFakeTimers({ doNotFake: others, now: Date.now() })
  }

  /** The clock of one phone; `owner` tells whose timers these are. */
  clockOf(owner: object): Clock {
    return {
      now: () => Date.now(),
      after: (delayMs, callback) => {
        const timer = { at: Date.now() + delayMs, owner, callback }
        this.timers.add(timer)
        return () => this.timers.delete(timer)
      },
    }
  }

  /** A sleeping phone's timers wait until it wakes up, and are then overdue. */
  sleep(owner: object) {
    this.asleep.add(owner)
  }

  wake(owner: object) {
    this.asleep.delete(owner)
  }

  forget(owner: object) {
    for (const timer of this.timers) if (timer.owner === owner) this.timers.delete(timer)
  }

  /** Lets time pass from timer to timer; `settled` answers when their effects have arrived. */
  async turn(durationMs: number, settled: () => Promise<void>) {
    await settled()
    const end = Date.now() + durationMs
    for (let next = this.next(end); next; next = this.next(end)) {
      jest.setSystemTime(Math.max(Date.now(), next.at))
      // Phones whose timers are due at the same moment act before they hear of each other.
      for (let due = this.next(Date.now()); due; due = this.next(Date.now())) {
        this.timers.delete(due)
        due.callback()
      }
      await settled()
    }
    jest.setSystemTime(end)
    await settled()
  }

  private next(end: number): Timer | undefined {
    return [...this.timers]
      .filter(({ at, owner }) => at <= end && !this.asleep.has(owner))
      .sort((one, other) => one.at - other.at)[0]
  }
}
