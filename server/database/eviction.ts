// Space for rooms and connections is shared by all, and an address gets more only while it leaves as
// much free as it holds. So a single one can take half, and only many together everything. Then what
// nobody uses goes for newcomers (eviction). What is in use is taken from nobody.

/** An address, and what it has of something that all share. */
interface Holder<Thing> {
  readonly amount: number
  /** The oldest first. */
  readonly holds: ReadonlySet<Thing>
}

/** What goes for `asking`, if anything may: the oldest of those that have most, and no less than it has. */
export function firstToEvict<Thing>(
  holders: Iterable<Holder<Thing>>,
  asking: Holder<Thing> | undefined,
  isInUse: (thing: Thing) => boolean,
): Thing | undefined {
  let evicted: Thing | undefined
  let most = asking?.amount ?? 0
  for (const { amount, holds } of holders) {
    if (amount < most || (amount === most && evicted !== undefined)) continue
    for (const thing of holds) {
      if (isInUse(thing)) continue
      evicted = thing
      most = amount
      break
    }
  }
  return evicted
}
