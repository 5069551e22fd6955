const PAUSE_MS = 10 * 60_000

/** For what may happen many times a second: the operator reads of it once in a while. */
export function throttle(log: (message: string) => void): (message: string) => void {
  let silentUntil = 0
  return (message) => {
    if (performance.now() < silentUntil) return
    silentUntil = performance.now() + PAUSE_MS
    log(message)
  }
}
