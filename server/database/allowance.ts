/** So much at once, and then as much as comes back with time. */
export class Allowance {
  private amount: number
  private checkedAt = performance.now()

  constructor(
    protected readonly perSecond: number,
    private readonly most: number,
  ) {
    this.amount = most
  }

  /** Below zero for whoever has spent more than there was. */
  left(): number {
    const now = performance.now()
    const refill = ((now - this.checkedAt) / 1000) * this.perSecond
    this.amount = Math.min(this.most, this.amount + refill)
    this.checkedAt = now
    return this.amount
  }

  spend(amount: number) {
    this.amount = Math.max(-this.most, this.left() - amount)
  }

  isWhole = () => this.left() === this.most
}

const ASK_AGAIN_MS = 200
/** Nobody waits for one who is late to ask again, but its place in the queue stays for a while. */
const LATE_MS = 50
const PLACE_KEPT_MS = 10_000

/** An allowance for many. When it is used up they queue for what comes back, and take turns. */
export class SharedAllowance extends Allowance {
  /** Who waits, the first in the queue first, and when it will ask again. */
  private readonly queue = new Map<string, number>()

  /**
   * Answers 0 when `who` may spend something now, else after how many milliseconds to ask again.
   * Example: ten phones always want more, and one wants something once. It waits until each of the ten
   * has got something, not until they have enough.
   */
  waitMs(who: string): number {
    const left = this.left()
    if (left > 0 && this.queue.size === 0) return 0
    const now = performance.now()
    let ahead = 0
    for (const [other, asksAt] of this.queue) {
      if (other === who) break
      if (now < asksAt + LATE_MS) ahead += 1
      else if (now > asksAt + PLACE_KEPT_MS) this.queue.delete(other)
    }
    if (ahead === 0 && left > 0) {
      this.queue.delete(who)
      return 0
    }
    const waitMs = Math.min(ASK_AGAIN_MS, Math.max(1, ((ahead - left) / this.perSecond) * 1000))
    this.queue.set(who, now + waitMs)
    return waitMs
  }
}
