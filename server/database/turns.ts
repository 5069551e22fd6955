import { limits } from '../limits'
import { Allowance } from './allowance'

/** A piece of work; answers true when there is more of it, which is done in another turn. */
type Piece = () => unknown

/** How long the server works before it looks who else has come. */
const STRETCH_MS = 2
/**
 * Those whose time differs by no more than this are served as they come: a pause of the program or the
 * computer, which counts as the time of whoever it hits, holds no player up.
 */
const EVEN_MS = 20

/** A part of the server's time: that of an address, or of a phone behind it. */
export class Share {
  private readonly waiting = new Set<Share>()
  /** What those who wait here have had at least. */
  private level = 0
  private had: number

  constructor(private readonly whole?: Share) {
    // Behind those who play: else whoever keeps coming anew would always be among the first.
    this.had = (whole?.level ?? 0) + 2 * EVEN_MS
  }

  pay(ms: number) {
    this.had += ms
    this.whole?.pay(ms)
  }

  /** Who has asked for nothing for a while has saved nothing up. */
  enter() {
    if (!this.whole || this.whole.waiting.has(this)) return
    this.had = Math.max(this.had, this.whole.level)
    this.whole.waiting.add(this)
    this.whole.enter()
  }

  leave() {
    this.whole?.waiting.delete(this)
    if (this.whole?.waiting.size === 0) this.whole.leave()
  }

  /** Who has had least, and of those who are even the one that has waited longest. */
  next(): Share {
    let next: Share | undefined
    let least = Number.POSITIVE_INFINITY
    for (const share of this.waiting) {
      const had = Math.max(share.had, this.level + EVEN_MS)
      if (had >= least) continue
      next = share
      least = had
    }
    if (!next) return this
    this.level = least - EVEN_MS
    return next.next()
  }
}

/** A phone's share, and what it has asked for. */
export class PhoneShare extends Share {
  readonly work: Piece[] = []
  resting: NodeJS.Timeout | undefined
  private readonly allowance: Allowance

  constructor(
    address: Share,
    private readonly perSecondMs: number = limits.TIME_PER_SECOND_MS,
  ) {
    super(address)
    this.allowance = new Allowance(perSecondMs, limits.TIME_MS)
  }

  override pay(ms: number) {
    super.pay(ms)
    this.allowance.spend(ms)
  }

  /** How long it takes to pay for what it has had too much. */
  restMs = () => Math.max(0, (-this.allowance.left() * 1000) / this.perSecondMs)
}

/** Those who have gone wait for nothing: all of them together have one share, and no other limit. */
export const shareOfGone = (address: Share) => new PhoneShare(address, 1000)

/**
 * Shares the server's time. Each phone pays for the time that its work takes, whatever it is; who
 * has used up its allowance rests until it has paid. Of the others the next is who has had least,
 * first among the addresses, then among the phones behind one.
 */
export class Turns {
  private readonly all = new Share()
  private stretch: NodeJS.Immediate | undefined
  private isOver = false

  /** `flush` is called after each piece of work, and paid for with it. */
  constructor(private readonly flush: () => void) {}

  /** The share of an address. */
  newShare = () => new Share(this.all)

  do(phone: PhoneShare, piece: Piece) {
    phone.work.push(piece)
    this.queue(phone)
  }

  /** What is left undone stays undone. */
  end() {
    this.isOver = true
  }

  private queue(phone: PhoneShare) {
    if (this.isOver || phone.resting) return
    const restMs = phone.restMs()
    if (restMs === 0 && phone.work.length > 0) {
      phone.enter()
      this.stretch ??= setImmediate(this.work)
      return
    }
    phone.leave()
    if (phone.work.length === 0) return
    phone.resting = setTimeout(() => {
      phone.resting = undefined
      this.queue(phone)
    }, restMs).unref()
  }

  private readonly work = () => {
    this.stretch = undefined
    if (this.isOver) return
    const start = performance.now()
    for (let now = start; now < start + STRETCH_MS; ) {
      const phone = this.all.next()
      if (!(phone instanceof PhoneShare)) return
      const piece = phone.work.shift()
      if (piece?.() === true) phone.work.unshift(piece)
      this.flush()
      const after = performance.now()
      phone.pay(after - now)
      // Behind all who wait already.
      phone.leave()
      this.queue(phone)
      now = after
    }
    this.stretch ??= setImmediate(this.work)
  }
}
