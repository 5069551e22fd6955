import { limits } from '../limits'
import { SharedAllowance } from './allowance'
import { type PhoneTime, type TimeShare, timeOfGone } from './turns'

/** The phones behind one address: a party, a class, at most a whole school. */
export class Neighbours<Phone> {
  /** Those that are connected, the first to come first. */
  readonly holds = new Set<Phone>()
  /** For trying room codes, and for opening rooms. */
  readonly codes = new SharedAllowance(
    limits.CODES_PER_ADDRESS_AND_SECOND,
    limits.CODES_PER_ADDRESS,
  )
  /** Writes what those who have gone wanted written. */
  readonly gone: PhoneTime

  constructor(
    readonly address: string,
    readonly time: TimeShare,
  ) {
    this.gone = timeOfGone(time)
  }

  get amount(): number {
    return this.holds.size
  }

  isForgettable = () => this.holds.size === 0 && this.codes.isWhole()
}
