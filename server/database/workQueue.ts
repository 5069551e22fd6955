// Divides the server's time fairly (fair queueing): first between addresses, then between the phones of one address.
// Everything a phone wants is cut into short pieces of work, and one piece is done at a time.
//
// Example: at address A ten phones want 1000 pieces each, at address B one phone wants a single piece.
//  1. One of A's phones is served. The time it took is added to what that phone and A have used.
//  2. Now A has used more than B, so B's phone is next. It has waited for one piece, not for 10,000.
//  3. A's phones go on, always the one that has used least.
// Nobody pauses while the server has nothing else to do: a drawer pays for telling all who watch.

/** Answers in how many milliseconds to call it again, when it isn't done yet: 0 lets others go first. */
type Piece = () => unknown

/** How long the server works before it lets Node handle what has arrived meanwhile. */
const STRETCH_MS = 2
/**
 * Differences in used time up to this size are ignored, and whoever has waited longest is next. Else a
 * garbage collection, which counts as the time of whoever it interrupts, would put a player behind others.
 */
const TOLERANCE_MS = 20

/** The time that an address has used, or a phone. Shares form a tree: all, the addresses, their phones. */
export class TimeShare {
  /** The shares below this one that have work to do, the longest waiting first. */
  private readonly waiting = new Set<TimeShare>()
  /** The least time that any of those below has used. It only grows. */
  private leastUsedMs = 0
  private usedMs: number

  constructor(private readonly parent?: TimeShare) {
    // A newcomer starts behind the others. If it started at zero, whoever connects anew for every
    // request would always be served first.
    this.usedMs = (parent?.leastUsedMs ?? 0) + 2 * TOLERANCE_MS
  }

  pay(ms: number) {
    this.usedMs += ms
    this.parent?.pay(ms)
  }

  /** There is work to do. Time in which there was none isn't saved up for later. */
  enter() {
    if (!this.parent || this.parent.waiting.has(this)) return
    this.usedMs = Math.max(this.usedMs, this.parent.leastUsedMs)
    this.parent.waiting.add(this)
    this.parent.enter()
  }

  /** There is nothing to do, or nothing that may be done now. */
  leave() {
    this.parent?.waiting.delete(this)
    if (this.parent?.waiting.size === 0) this.parent.leave()
  }

  /** The phone to serve next: at each level of the tree the share that has used least. */
  next(): TimeShare {
    let next: TimeShare | undefined
    let least = Number.POSITIVE_INFINITY
    for (const share of this.waiting) {
      const usedMs = Math.max(share.usedMs, this.leastUsedMs + TOLERANCE_MS)
      if (usedMs >= least) continue
      next = share
      least = usedMs
    }
    if (!next) return this
    this.leastUsedMs = least - TOLERANCE_MS
    return next.next()
  }
}

/** A phone's share, and the work it has asked for. */
export class PhoneTime extends TimeShare {
  readonly work: Piece[] = []
  /** Runs while the phone pauses. */
  pause: NodeJS.Timeout | undefined
}

/** Does the phones' work, one piece after the other. */
export class WorkQueue {
  private readonly all = new TimeShare()
  private stretch: NodeJS.Immediate | undefined
  /** By `performance.now()`. */
  private stretchEndsAt = 0
  private isOver = false

  /**
   * `flush` is called after the pieces that a phone gets done in a row, and its time counts as theirs: what a
   * drawer adds while the server is busy goes out together.
   */
  constructor(private readonly flush: () => void) {}

  /** The share of an address. */
  newAddress = () => new TimeShare(this.all)

  do(phone: PhoneTime, piece: Piece) {
    phone.work.push(piece)
    this.schedule(phone)
  }

  /** Lets Node handle now what has arrived: the piece at hand has asked it for more. */
  endStretch() {
    this.stretchEndsAt = 0
  }

  /** Work that isn't done yet is dropped. */
  end() {
    this.isOver = true
  }

  private schedule(phone: PhoneTime, pauseMs = 0) {
    if (this.isOver || phone.pause) return
    if (pauseMs === 0 && phone.work.length > 0) {
      phone.enter()
      this.stretch ??= setImmediate(this.work)
      return
    }
    phone.leave()
    if (phone.work.length === 0) return
    phone.pause = setTimeout(() => {
      phone.pause = undefined
      this.schedule(phone)
    }, pauseMs).unref()
  }

  private readonly work = () => {
    this.stretch = undefined
    if (this.isOver) return
    let now = performance.now()
    this.stretchEndsAt = now + STRETCH_MS
    const payFor = (phone: PhoneTime) => {
      const before = now
      now = performance.now()
      phone.pay(now - before)
    }
    let phone = this.all.next()
    while (phone instanceof PhoneTime && now < this.stretchEndsAt) {
      const piece = phone.work.shift()
      const againInMs = piece?.()
      if (piece && typeof againInMs === 'number') phone.work.unshift(piece)
      payFor(phone)
      // To the end of the queue.
      phone.leave()
      this.schedule(phone, typeof againInMs === 'number' ? againInMs : 0)
      const next = this.all.next()
      if (next !== phone || now >= this.stretchEndsAt) {
        this.flush()
        payFor(phone)
      }
      phone = next
    }
    if (phone instanceof PhoneTime) this.stretch ??= setImmediate(this.work)
  }
}
