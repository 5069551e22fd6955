import type { Database } from '@/platform/databaseClient'
import type { Clock } from './Clock'

/** Often enough for the server to hear a phone whose answers to it are held up on a slow connection. */
const ASKS_EVERY_MS = 5000

/**
 * A router may forget a connection without a word. So the server is asked now and then, and one that brings no
 * answer until the next question is revived. Ends when the returned function is called.
 */
export function keepConnection(clock: Clock, database: Database): () => void {
  let isAnswered = true
  const noteAnswer = () => {
    isAnswered = true
  }
  const plan = () =>
    clock.after(ASKS_EVERY_MS, () => {
      cancel = plan()
      if (!isAnswered) return void database.revive()
      isAnswered = false
      database.answered().then(noteAnswer, noteAnswer)
    })
  let cancel = plan()
  return () => cancel()
}

/**
 * Settles when the server has answered, and has thereby told all that it had to tell. Players wait for
 * this: a connection that has died without a word is replaced now, not after the next question.
 */
export function reachServer(database: Database): Promise<void> {
  void database.revive()
  return database.answered()
}
