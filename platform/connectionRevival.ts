import { isWithin } from './isWithin'

/**
 * The server has so long to answer. Nothing else proves that the connection lives: other data may have arrived
 * while the phone slept, and been read only now. For as long again any data proves it. After that, another one
 * is tried beside it.
 */
const SIGN_LIMIT_MS = 1000
/** A phone that has to connect first has so much longer. */
const CONNECT_LIMIT_MS = 8000
/**
 * A connection that was begun while the network was gone opens late after its return, or never. So another
 * one is begun after this time, and each has a little longer than the one before, for very slow networks.
 * After the longest come short ones again: when the network returns, the one under way has to run out first.
 */
const CALL_LIMIT_MS = 3000
const MORE_PATIENCE = 1.1
const LONGEST_CALL_MS = 20_000
/** Of the short ones that come again: a slow network needs a longer one soon. */
const LATER_PATIENCE = 1.4
/** Opening a connection takes as long as two answers on an open one. It may take twice that. */
const ANSWERS_PER_CALL = 4
/** So much later the old connection still wins: a busy phone may hear of both at the same time. */
const PHOTO_FINISH_MS = 500

/** The game's connection to the server. */
export interface Connection {
  /** Ends a pause between two attempts to connect; one that is under way goes on. */
  connect(): void
  isConnected(): Promise<boolean>
  /** Settles when the server has answered. */
  answered(): Promise<void>
  /** Settles when anything more has arrived: on a slow connection the answer waits behind much other data. */
  nextArrival(): Promise<void>
  replace(): void
  /** Begins another connection beside this one. */
  openAnother(): WebSocket
}

/** Looks after a connection that may die without a word. */
export class ConnectionRevival {
  private reviving: Promise<void> | undefined
  private stopWaiting = () => {}
  /** How long the last sign of life took. */
  private signMs = 0

  constructor(private readonly connection: Connection) {}

  /** Replaces the connection if it has died. Whoever needs one asks again until the server answers. */
  revive(): Promise<void> {
    this.reviving ??= this.replaceIfDead().finally(() => {
      this.reviving = undefined
    })
    return this.reviving
  }

  /** Nobody needs an answer any more. */
  giveUp() {
    this.stopWaiting()
  }

  private async replaceIfDead() {
    const askedAt = performance.now()
    this.connection.connect()
    if (await this.isAlive()) this.signMs = performance.now() - askedAt
    else this.connection.replace()
  }

  /**
   * On a slow network every answer is late, but a new connection takes even longer. So the old one counts as
   * dead when another, begun after the question, opens before anything arrives.
   */
  private async isAlive(): Promise<boolean> {
    const { connection } = this
    const givenUp = new Promise<void>((resolve) => {
      this.stopWaiting = resolve
    })
    // A refusal is an answer too.
    const answer = Promise.race([connection.answered(), givenUp]).then(yes, yes)
    if (await isWithin(SIGN_LIMIT_MS, answer)) return true
    const sign = Promise.race([answer, connection.nextArrival().then(yes)])
    if (await isWithin(SIGN_LIMIT_MS, sign)) return true
    if (!(await connection.isConnected())) return isWithin(CONNECT_LIMIT_MS, sign)
    await this.anotherOpens(sign)
    return isWithin(PHOTO_FINISH_MS, sign)
  }

  /** Begins connections until one opens, or the old one gives a sign after all. */
  private async anotherOpens(sign: Promise<boolean>) {
    const usualMs = Math.min(ANSWERS_PER_CALL * this.signMs, CONNECT_LIMIT_MS)
    const firstMs = Math.max(CALL_LIMIT_MS, usualMs)
    let limitMs = firstMs
    let patience = MORE_PATIENCE
    let isOver = false
    while (!isOver) {
      const socket = this.connection.openAnother()
      const opened = new Promise<boolean>((resolve) => {
        socket.onopen = () => resolve(true)
        // The next call may succeed.
        socket.onerror = () => {}
      })
      isOver = await isWithin(limitMs, Promise.race([opened, sign]))
      socket.close()
      limitMs *= patience
      if (limitMs > LONGEST_CALL_MS) {
        limitMs = firstMs
        patience = LATER_PATIENCE
      }
    }
  }
}

const yes = () => true
