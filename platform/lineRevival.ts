/** A phone that wakes up takes a moment to find its network. */
const ANSWER_LIMIT_MS = 3000

/** A connection to the server, which may have died without a word. */
interface Line {
  isConnected(): Promise<boolean>
  /** Settles when the server has answered. A refusal is an answer too. */
  answered(): Promise<void>
  replace(): void
}

/** Replaces the connection if it died unnoticed; a living one stays. */
export function createRevival(line: Line): () => Promise<void> {
  /** False when the server doesn't answer in time. */
  const answersInTime = () =>
    new Promise<boolean>((resolve) => {
      const limit = setTimeout(() => resolve(false), ANSWER_LIMIT_MS)
      const answered = () => {
        clearTimeout(limit)
        resolve(true)
      }
      line.answered().then(answered, answered)
    })

  const revive = async () => {
    // Between two attempts the package may wait for minutes.
    if (!(await line.isConnected()) || !(await answersInTime())) line.replace()
  }

  let reviving: Promise<void> | undefined
  return () => {
    reviving ??= revive().finally(() => {
      reviving = undefined
    })
    return reviving
  }
}
