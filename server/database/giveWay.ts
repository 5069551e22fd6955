/** Whoever has more than a fifth of what all share is no school any more. */
export const isLargePart = (amount: number, most: number) => amount > most / 5

/** An address, with what it has of something that all share, the oldest first. */
interface Holder<Thing> {
  readonly holds: ReadonlySet<Thing>
}

interface Shared<Thing, Of extends Holder<Thing>> {
  readonly holders: Iterable<Of>
  readonly amountOf: (holder: Of) => number
  /** Of all holders together. */
  readonly most: number
  readonly isInUse: (thing: Thing) => boolean
  /** Of one address the largest thing goes first. */
  readonly sizeOf: (thing: Thing) => number
}

/**
 * Everything is taken, and `asking` wants more: answers what has to go for it, if anything may. That is
 * something nobody uses, of the address that has most. An address that has a large part of everything
 * also loses what it uses, and takes nothing from those that have less.
 */
export function firstToGo<Thing, Of extends Holder<Thing>>(
  { holders, amountOf, most, isInUse, sizeOf }: Shared<Thing, Of>,
  asking: Of | undefined,
): Thing | undefined {
  const isLarge = (holder: Of) => isLargePart(amountOf(holder), most)
  const leastHeld = asking && isLarge(asking) ? amountOf(asking) : 0
  let toGo: Thing | undefined
  let mostHeld = 0
  for (const holder of holders) {
    if (amountOf(holder) <= mostHeld || amountOf(holder) < leastHeld) continue
    let unused: Thing | undefined
    let used: Thing | undefined
    for (const thing of holder.holds) {
      // Among equals the oldest that nobody uses, but the newest in use: what ran before goes on.
      if (isInUse(thing)) {
        if (used === undefined || sizeOf(thing) >= sizeOf(used)) used = thing
      } else if (unused === undefined || sizeOf(thing) > sizeOf(unused)) unused = thing
    }
    const found = unused ?? (holder !== asking && isLarge(holder) ? used : undefined)
    if (found === undefined) continue
    toGo = found
    mostHeld = amountOf(holder)
  }
  return toGo
}
