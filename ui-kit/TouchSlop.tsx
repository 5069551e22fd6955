export interface TouchSlopProps {
  size: number
}

/** The phone widens a touch area by `hitSlop` alone. */
export function TouchSlop(_props: TouchSlopProps) {
  return null
}
