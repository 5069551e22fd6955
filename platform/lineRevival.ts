import { isWithin } from './isWithin'

/** A line that has to connect first has this long, and one whose answer comes after much other data. */
const LONGEST_ANSWER_LIMIT_MS = 12_000
/** Later it is worth asking whether another line is faster. Each new line has more time than the last. */
const ANSWER_LIMITS_MS = [2000, 4000, 8000, LONGEST_ANSWER_LIMIT_MS]
/**
 * A connection that was begun while the network was gone opens late after its return, or never. So another
 * one is begun after this time, and each has a little longer than the one before.
 */
const CALL_LIMIT_MS = 3000
const MORE_PATIENCE = 1.1
/** Opening a connection takes as long as two answers on an open one. It may take twice that. */
const ANSWERS_PER_CALL = 4
/** So much later the answer still wins: a busy phone may hear of both at the same time. */
const PHOTO_FINISH_MS = 500

/** The game's connection to the server. */
export interface Line {
  /** Ends a pause between two attempts to connect; one that is under way goes on. */
  connect(): void
  isConnected(): Promise<boolean>
  /** Settles when the server has answered. */
  answered(): Promise<void>
  replace(): void
  /** Begins another connection beside this one. */
  openAnother(): WebSocket
}

/** Looks after a line that may die without a word. */
export class LineRevival {
  private reviving: Promise<void> | undefined
  private stopWaiting = () => {}
  /** How long the last answer took. */
  private answerMs = 0

  constructor(private readonly line: Line) {}

  /**
   * Replaces a line that has died, until the server answers. When nothing is there to connect to, that
   * ends after a while: a phone that plays without a room needs no line.
   */
  revive(): Promise<void> {
    this.reviving ??= this.replaceWhileDead().finally(() => {
      this.reviving = undefined
    })
    return this.reviving
  }

  /** Nobody needs an answer any more. */
  giveUp() {
    this.stopWaiting()
  }

  private async replaceWhileDead() {
    const { line } = this
    const givenUp = new Promise<void>((resolve) => {
      this.stopWaiting = resolve
    })
    line.connect()
    for (const limitMs of ANSWER_LIMITS_MS) {
      const askedAt = performance.now()
      // A refusal is an answer too.
      const answer = Promise.race([line.answered(), givenUp]).then(yes, yes)
      if (await this.isAlive(answer, limitMs)) {
        this.answerMs = performance.now() - askedAt
        return
      }
      line.replace()
    }
  }

  /**
   * On a slow network every answer is late, but a new connection takes even longer. So a line counts as dead
   * when another one, begun after the question, opens before the answer comes.
   */
  private async isAlive(answer: Promise<boolean>, limitMs: number): Promise<boolean> {
    if (await isWithin(limitMs, answer)) return true
    if (!(await this.line.isConnected())) {
      return isWithin(LONGEST_ANSWER_LIMIT_MS - limitMs, answer)
    }
    await this.anotherOpens(answer)
    return isWithin(PHOTO_FINISH_MS, answer)
  }

  /** Begins connections until one opens, or the line has its answer after all. */
  private async anotherOpens(answer: Promise<boolean>) {
    const usualMs = Math.min(ANSWERS_PER_CALL * this.answerMs, LONGEST_ANSWER_LIMIT_MS)
    let isOver = false
    for (let limitMs = Math.max(CALL_LIMIT_MS, usualMs); !isOver; limitMs *= MORE_PATIENCE) {
      const socket = this.line.openAnother()
      const opened = new Promise<boolean>((resolve) => {
        socket.onopen = () => resolve(true)
        // The next call may succeed.
        socket.onerror = () => {}
      })
      isOver = await isWithin(limitMs, Promise.race([opened, answer]))
      socket.close()
    }
  }
}

const yes = () => true
