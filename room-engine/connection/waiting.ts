import { type Database, INFO_CONNECTED } from '@/platform/databaseClient'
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

/** Whether the database was reached in time. */
export function waitForConnection(
  clock: Clock,
  database: Database,
  limitMs: number,
): Promise<boolean> {
  return new Promise((resolve) => {
    const settle = (isConnected: boolean) => {
      stopWaiting()
      detach()
      resolve(isConnected)
    }
    const stopWaiting = clock.after(limitMs, () => settle(false))
    const detach = database.onValue(INFO_CONNECTED, (value) => {
      if (value === true) settle(true)
    })
  })
}
