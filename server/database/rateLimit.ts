import { limits } from '../limits'
import { InvalidInput } from './json'

/** So much at once, and then as much as comes back with time. */
export class Allowance {
  private left: number
  private checkedAt = performance.now()

  constructor(
    private readonly perSecond: number,
    private readonly most: number,
  ) {
    this.left = most
  }

  has(amount: number): boolean {
    const now = performance.now()
    const refill = ((now - this.checkedAt) / 1000) * this.perSecond
    this.left = Math.min(this.most, this.left + refill)
    this.checkedAt = now
    return amount <= this.left
  }

  /** Answers whether there was enough left; whoever asks for more has nothing left. */
  spend(amount: number): boolean {
    const isEnough = this.has(amount)
    this.left = isEnough ? this.left - amount : 0
    return isEnough
  }

  isWhole = () => this.has(this.most)
}

const BURST_S = 10

/** What one phone may send and ask for. */
export class RateLimit {
  private readonly messages = perSecond(limits.MESSAGES_PER_SECOND)
  private readonly chars = perSecond(limits.CHARS_PER_SECOND)

  spend(messages: number, chars: number) {
    if (!this.messages.spend(messages) || !this.chars.spend(chars)) {
      throw new InvalidInput('Too many messages')
    }
  }
}

const perSecond = (amount: number) => new Allowance(amount, BURST_S * amount)
