export type MeasuredWidth = number | undefined

/** Whole points, and no new width for less than one of them: that would set off the next layout. */
export function remeasured(current: MeasuredWidth, measured: number): MeasuredWidth {
  const width = Math.ceil(measured)
  return current !== undefined && Math.abs(width - current) <= 1 ? current : width
}
