import type { Clock } from './Clock'

/** The result, or the fallback when it takes longer. */
export async function withTimeout<Result, Fallback>(
  clock: Clock,
  result: Promise<Result>,
  limitMs: number,
  fallback: Fallback,
): Promise<Result | Fallback> {
  let stopWaiting = () => {}
  const timeout = new Promise<Fallback>((resolve) => {
    stopWaiting = clock.after(limitMs, () => resolve(fallback))
  })
  try {
    return await Promise.race([result, timeout])
  } finally {
    stopWaiting()
  }
}
