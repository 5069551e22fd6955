export type MeasuredWidth = number | undefined

/**
 * Rounds the width, and keeps the old one for a change of less than a point: each new width sets off
 * another layout.
 */
export function remeasured(current: MeasuredWidth, measured: number): MeasuredWidth {
  const width = Math.ceil(measured)
  return current !== undefined && Math.abs(width - current) <= 1 ? current : width
}
