import { limits } from '../limits'
import { Allowance } from './allowance'

/** So many wrong ones are mistakes, more are guesses. */
const MISTAKES = 2
/** Accounts that are remembered, far more than a school has phones. */
const MOST_KEPT = 10_000

/** Tries of room codes from one address. Right ones are free, but wait like wrong ones: else they'd stand out. */
export class CodeTries {
  private readonly tries = new Allowance(
    limits.CODES_PER_ADDRESS_AND_SECOND,
    limits.CODES_PER_ADDRESS,
  )
  /** How many each account has got wrong. */
  private readonly wrong = new Map<string, number>()

  /** Whoever guesses leaves half of the tries to those who mistype, and to those who open a room. */
  mayTry(uid: string): boolean {
    const isGuessing = (this.wrong.get(uid) ?? 0) >= MISTAKES
    return this.tries.remaining() > (isGuessing ? limits.CODES_PER_ADDRESS / 2 : 0)
  }

  /** There is no such room, or one is opened there. */
  failed(uid: string) {
    this.tries.spend(1)
    if (this.wrong.size >= MOST_KEPT) this.wrong.clear()
    this.wrong.set(uid, (this.wrong.get(uid) ?? 0) + 1)
  }

  /** Nobody has tried any lately. */
  isForgettable = () => this.tries.isWhole()
}
