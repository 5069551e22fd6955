import { limits } from '../limits'
import { Allowance } from './allowance'
import { type PhoneShare, type Share, shareOfGone } from './turns'

/** The phones behind one address: a party, a class, at most a whole school. */
export class Neighbours {
  /** Each ends a connection. */
  private readonly connected = new Set<() => void>()
  /** Those that haven't signed in, the oldest first. */
  private readonly strangers = new Set<() => void>()
  readonly wrongCodes = new Allowance(
    limits.WRONG_CODES_PER_ADDRESS_AND_SECOND,
    limits.WRONG_CODES_PER_ADDRESS,
  )
  /** Writes what those who have gone wanted written. */
  readonly gone: PhoneShare

  constructor(readonly share: Share) {
    this.gone = shareOfGone(share)
  }

  /** Whether one more may come; a stranger who has waited longest gives up its place. */
  hasPlace(): boolean {
    if (this.connected.size < limits.CONNECTIONS_PER_ADDRESS) return true
    const [oldest] = this.strangers
    oldest?.()
    return oldest !== undefined
  }

  enter(end: () => void) {
    this.connected.add(end)
    this.strangers.add(end)
  }

  signedIn(end: () => void) {
    this.strangers.delete(end)
  }

  leave(end: () => void) {
    this.connected.delete(end)
    this.strangers.delete(end)
  }

  isForgettable = () => this.connected.size === 0 && this.wrongCodes.isWhole()
}
