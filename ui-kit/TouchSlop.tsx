export interface TouchSlopProps {
  size: number
  /** To the left and right, where that would reach over a neighbour. */
  sideways?: number
}

/** The phone widens a touch area by `hitSlop` alone. */
export function TouchSlop(_props: TouchSlopProps) {
  return null
}
