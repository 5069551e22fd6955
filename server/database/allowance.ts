/** So much at once, and then as much as comes back with time (a token bucket). */
export class Allowance {
  private amount: number
  private checkedAt = performance.now()

  constructor(
    private readonly perSecond: number,
    private readonly most: number,
  ) {
    this.amount = most
  }

  /** Below zero for whoever has spent more than there was. */
  remaining(): number {
    const now = performance.now()
    const refill = ((now - this.checkedAt) / 1000) * this.perSecond
    this.amount = Math.min(this.most, this.amount + refill)
    this.checkedAt = now
    return this.amount
  }

  spend(amount: number) {
    this.amount = Math.max(-this.most, this.remaining() - amount)
  }

  /** How long whoever has spent more than there was has to pause. */
  overdrawnMs(): number {
    return Math.max(0, (-this.remaining() * 1000) / this.perSecond)
  }

  isWhole = () => this.remaining() === this.most
}
