/** How often a countdown on screen looks at the clock. */
export const COUNTDOWN_TICK_MS = 250

/** Whole seconds left; a started second counts. */
export function secondsUntil(endsAtMs: number, nowMs: number): number {
  return Math.max(0, Math.ceil((endsAtMs - nowMs) / 1000))
}

/** As `secondsUntil`; a paused countdown stands still. */
export function secondsRemaining(
  endsAtMs: number,
  pausedAtMs: number | undefined,
  nowMs: number,
): number {
  return secondsUntil(endsAtMs, pausedAtMs ?? nowMs)
}

/** Whole seconds as MM:SS. */
export function formatClock(seconds: number): string {
  const twoDigits = (value: number) => String(value).padStart(2, '0')
  return `${twoDigits(Math.floor(seconds / 60))}:${twoDigits(seconds % 60)}`
}
