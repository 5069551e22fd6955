/** A countdown by the clock on the wall: whoever looks away for a minute has lost a minute. */
export interface GameClock {
  readonly endsAtMs: number
  readonly pausedAtMs?: number
}

export const startClock = (seconds: number, nowMs: number): GameClock => ({
  endsAtMs: nowMs + seconds * 1000,
})

export const pauseClock = (clock: GameClock, nowMs: number): GameClock =>
  clock.pausedAtMs === undefined ? { ...clock, pausedAtMs: nowMs } : clock

export const resumeClock = ({ endsAtMs, pausedAtMs = Infinity }: GameClock, nowMs: number) => ({
  endsAtMs: endsAtMs + Math.max(0, nowMs - pausedAtMs),
})
