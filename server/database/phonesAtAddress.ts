import { CodeTries } from './codeTries'
import { PhoneTime, type TimeShare } from './workQueue'

/** The phones behind one address: a party, a class, at most a whole school. */
export class PhonesAtAddress<Phone> {
  /** Those that are connected, the first to come first. */
  readonly holds = new Set<Phone>()
  readonly codes = new CodeTries()
  /** Writes what those who have gone wanted written. */
  readonly gone: PhoneTime

  constructor(
    readonly address: string,
    readonly time: TimeShare,
  ) {
    this.gone = new PhoneTime(time)
  }

  get amount(): number {
    return this.holds.size
  }

  isForgettable = () => this.holds.size === 0 && this.codes.isForgettable()
}
