import { limits } from '../limits'
import { InvalidInput } from './json'

const BURST_S = 10

/** Two allowances that refill with time: one for messages, one for characters. */
export class RateLimit {
  private messages = BURST_S * limits.MESSAGES_PER_SECOND
  private chars = BURST_S * limits.CHARS_PER_SECOND
  private checkedAt = performance.now()

  spend(messages: number, chars: number) {
    const now = performance.now()
    const seconds = (now - this.checkedAt) / 1000
    this.checkedAt = now
    const refill = (left: number, perSecond: number) =>
      Math.min(BURST_S * perSecond, left + seconds * perSecond)
    this.messages = refill(this.messages, limits.MESSAGES_PER_SECOND) - messages
    this.chars = refill(this.chars, limits.CHARS_PER_SECOND) - chars
    if (this.messages < 0 || this.chars < 0) throw new InvalidInput('Too many messages')
  }
}
