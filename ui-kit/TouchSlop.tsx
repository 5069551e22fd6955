/** The phone widens a touch area by `hitSlop` alone. */
export function TouchSlop(_props: { size: number }) {
  return null
}
