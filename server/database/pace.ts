import { limits } from '../limits'
import { Allowance } from './allowance'

/** What somebody may have the other phones in a room take in. */
export class Pace extends Allowance {
  constructor(
    perSecond: number,
    most: number,
    private readonly bytesPerChange: number,
    private readonly shared?: Pace,
  ) {
    super(perSecond, most)
  }

  override overdrawnMs(): number {
    return Math.max(super.overdrawnMs(), this.shared?.overdrawnMs() ?? 0)
  }

  /** The others were told a change of that size. */
  told(bytes: number) {
    this.spend(1 + bytes / this.bytesPerChange)
    this.shared?.told(bytes)
  }
}

/** Far more accounts than one evening has players. */
const MOST_KEPT = 1000

/** Everybody in a room has a pace of his own: whoever is too quick waits alone. */
export class Paces {
  private readonly paces = new Map<string, Pace>()

  /** Of somebody who shows his drawing while he makes it. */
  drawer(uid: string): Pace {
    const { STROKES_PER_SECOND, STROKES, BYTES_PER_STROKE } = limits
    return this.keep(`drawer ${uid}`, () => new Pace(STROKES_PER_SECOND, STROKES, BYTES_PER_STROKE))
  }

  guest(uid: string): Pace {
    return this.keep(`guest ${uid}`, () => paceOfGuests(1))
  }

  /** The host's phone answers what all guests do. */
  host(): Pace {
    return this.keep('host', () => paceOfGuests(limits.GUESTS_PER_HOST))
  }

  /** Of all who aren't in the room yet, or any more. Those from one address leave half to others. */
  newcomers(address: string): Pace {
    const { JOINS_PER_SECOND: perSecond, JOINS, BYTES_PER_CHANGE } = limits
    const all = this.keep('newcomers', () => new Pace(perSecond, JOINS, BYTES_PER_CHANGE))
    return this.keep(
      `newcomers ${address}`,
      () => new Pace(perSecond / 2, JOINS, BYTES_PER_CHANGE, all),
    )
  }

  private keep(who: string, make: () => Pace): Pace {
    let pace = this.paces.get(who)
    if (!pace) {
      if (this.paces.size >= MOST_KEPT) this.paces.clear()
      pace = make()
      this.paces.set(who, pace)
    }
    return pace
  }
}

const paceOfGuests = (count: number) =>
  new Pace(count * limits.CHANGES_PER_SECOND, count * limits.CHANGES, limits.BYTES_PER_CHANGE)
