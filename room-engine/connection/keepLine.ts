import type { Database } from '@/platform/databaseClient'
import type { Clock } from './Clock'

const LOOKS_EVERY_MS = 15_000

/** A router may forget a line without a word: it is looked after until the answer is called. */
export function keepLine(clock: Clock, database: Database): () => void {
  const plan = () =>
    clock.after(LOOKS_EVERY_MS, () => {
      cancel = plan()
      void database.revive()
    })
  let cancel = plan()
  return () => cancel()
}

/**
 * Settles when the server has answered, and has thereby told all that it had to tell. Players wait for
 * this: a line that has died without a word is replaced now, not at the next look after it.
 */
export function reachServer(database: Database): Promise<void> {
  void database.revive()
  return database.answered()
}
