import type { Clock } from '../connection/Clock'

interface Timer<Owner> {
  readonly at: number
  readonly owner: Owner
  readonly callback: () => void
}

/**
 * Time that stands still until it is advanced. The whole process reads it, server and database client
 * included; only the timers of the phones wait for it.
 */
export class HandClock<Owner> {
  private readonly timers = new Set<Timer<Owner>>()
  private readonly asleep = new Set<Owner>()
  private readonly behindMs = new Map<Owner, number>()

  /** Timers fire up to `tickMs` late, and then together: many phones get through time faster. */
  constructor(private readonly tickMs = 1) {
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
  clockOf(owner: Owner): Clock {
    return {
      now: () => Date.now() - (this.behindMs.get(owner) ?? 0),
      uptime: () => Date.now(),
      after: (delayMs, callback) => {
        const timer = { at: Date.now() + delayMs, owner, callback }
        this.timers.add(timer)
        return () => this.timers.delete(timer)
      },
    }
  }

  /** A sleeping phone's timers wait until it wakes up, and are then overdue. */
  sleep(owner: Owner) {
    this.asleep.add(owner)
  }

  wake(owner: Owner) {
    this.asleep.delete(owner)
  }

  /** Somebody, or the phone itself, sets its clock. Its timers don't care. */
  putBack(owner: Owner, ms: number) {
    this.behindMs.set(owner, ms)
  }

  /** Lets time pass from timer to timer; `acted` answers when what their owners did has arrived. */
  async advance(durationMs: number, acted: (owners: ReadonlySet<Owner>) => Promise<void>) {
    const end = Date.now() + durationMs
    for (let next = this.next(end); next; next = this.next(end)) {
      const tick = Math.ceil(next.at / this.tickMs) * this.tickMs
      jest.setSystemTime(Math.min(end, Math.max(Date.now(), tick)))
      const owners = new Set<Owner>()
      // Phones whose timers are due at the same moment act before they hear of each other.
      for (let due = this.next(Date.now()); due; due = this.next(Date.now())) {
        this.timers.delete(due)
        owners.add(due.owner)
        due.callback()
      }
      await acted(owners)
    }
    jest.setSystemTime(end)
  }

  private next(end: number): Timer<Owner> | undefined {
    return [...this.timers]
      .filter(({ at, owner }) => at <= end && !this.asleep.has(owner))
      .sort((one, other) => one.at - other.at)[0]
  }
}
