type Pace = 'smooth' | 'linear' | 'rising' | 'settling'
/** At `ms` the value is reached; `pace` is how it moves there from the key before. */
export type Key = readonly [ms: number, value: number, pace?: Pace]
/** How one value changes while a scene plays. */
export type Track = readonly Key[]

function paced(share: number, pace: Pace): number {
  'worklet'
  if (pace === 'linear') return share
  if (pace === 'rising') return share * share
  if (pace === 'settling') return 1 - (1 - share) ** 3
  return share * share * (3 - 2 * share)
}

export function valueAt(track: Track, ms: number): number {
  'worklet'
  let [before, from] = track[0] ?? [0, 0]
  for (const [at, to, pace = 'smooth'] of track) {
    if (ms < at) {
      return ms <= before ? from : from + (to - from) * paced((ms - before) / (at - before), pace)
    }
    before = at
    from = to
  }
  return from
}
