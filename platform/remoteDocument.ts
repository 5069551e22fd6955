import { configFileUrl } from './configHost'
import type { KeyValueStore } from './keyValueStore'

/** A phone that has just woken up takes a while to find its network. */
const TRY_AGAIN_AFTER_MS = 15_000
/** While somebody waits. Whoever may wait no longer than this hears of a failure at once. */
const TRY_AGAIN_SOON_MS = 2_000

export type RemoteContent = Readonly<Record<string, unknown>>

interface LateArrivals {
  next(content: RemoteContent | undefined): void
  error(failure: unknown): void
}

/** The last download, kept on the device. */
interface Copy {
  /** Null when the host has no such document. */
  readonly content: RemoteContent | null
  readonly fetchedAt: number
  /** It came after the start that asked for it had given up, so it was never used. */
  readonly isUnused: boolean
}

/** A JSON document on the configuration host. What comes too late for one start serves the next. */
export class RemoteDocument {
  minimumFetchIntervalMs = 60 * 60_000
  /** Nobody waits longer than this for the network. */
  answerLimitMs = 2_000
  /** Milliseconds since the epoch; 0 before the first successful fetch. */
  lastFetchTime = 0
  lateArrivals: LateArrivals | undefined

  private readonly storeKey: string

  constructor(
    private readonly path: string,
    private readonly store: KeyValueStore,
    private readonly now: () => number = Date.now,
  ) {
    this.storeKey = `remoteDocument:${path}`
  }

  /** The content, or nothing when the host has no such document. Fails without an answer in time. */
  async get(): Promise<RemoteContent | undefined> {
    const copy = await this.readCopy()
    if (copy) this.lastFetchTime = copy.fetchedAt
    if (copy && this.isFresh(copy)) return this.use(copy)
    try {
      return await this.downloadInTime()
    } catch (failure) {
      if (!copy?.isUnused) throw failure
      return this.use(copy)
    }
  }

  private isFresh({ fetchedAt }: Copy): boolean {
    const ageMs = this.now() - fetchedAt
    return ageMs >= 0 && ageMs < this.minimumFetchIntervalMs
  }

  private use(copy: Copy): RemoteContent | undefined {
    if (copy.isUnused) this.keep({ ...copy, isUnused: false })
    return copy.content ?? undefined
  }

  private async downloadInTime(): Promise<RemoteContent | undefined> {
    let isAwaited = true
    let timer: ReturnType<typeof setTimeout> | undefined
    const limitMs = this.answerLimitMs
    const endsAt = this.now() + limitMs
    const limit = new Promise<never>((_resolve, reject) => {
      timer = setTimeout(() => {
        isAwaited = false
        reject(new Error(`No answer within ${limitMs} ms`))
      }, limitMs)
    })
    const attempt = (): Promise<RemoteContent | undefined> =>
      this.download().then(
        (content) => this.receive(content, isAwaited),
        (failure) => {
          if (this.now() + TRY_AGAIN_SOON_MS < endsAt) return pause(TRY_AGAIN_SOON_MS).then(attempt)
          if (!isAwaited) this.lateArrivals?.error(failure)
          this.tryAgain()
          throw failure
        },
      )
    const download = attempt()
    try {
      return await Promise.race([download, limit])
    } finally {
      clearTimeout(timer)
    }
  }

  private receive(content: RemoteContent | null, isAwaited: boolean): RemoteContent | undefined {
    this.lastFetchTime = this.now()
    this.keep({ content, fetchedAt: this.lastFetchTime, isUnused: !isAwaited })
    if (!isAwaited) this.lateArrivals?.next(content ?? undefined)
    return content ?? undefined
  }

  /** Until the document has come, for whoever still listens. */
  private tryAgain() {
    if (!this.lateArrivals) return
    setTimeout(() => {
      this.download().then(
        (content) => this.receive(content, false),
        () => this.tryAgain(),
      )
    }, TRY_AGAIN_AFTER_MS)
  }

  private async download(): Promise<RemoteContent | null> {
    const response = await fetch(configFileUrl(this.path))
    if (response.status === 404) return null
    if (!response.ok) throw new Error(`${this.path}: status ${response.status}`)
    const content: unknown = await response.json()
    if (!isRecord(content)) throw new Error(`${this.path}: not a JSON object`)
    return content
  }

  private async readCopy(): Promise<Copy | undefined> {
    try {
      const copy: unknown = JSON.parse((await this.store.read(this.storeKey)) ?? 'null')
      if (!isRecord(copy) || typeof copy.fetchedAt !== 'number') return undefined
      return {
        content: isRecord(copy.content) ? copy.content : null,
        fetchedAt: copy.fetchedAt,
        isUnused: copy.isUnused === true,
      }
    } catch {
      // Without a readable copy the document is fetched anew.
      return undefined
    }
  }

  private keep(copy: Copy) {
    // A copy that can't be kept only costs the next start a download.
    this.store.write(this.storeKey, JSON.stringify(copy)).catch(() => {})
  }
}

const pause = (ms: number) => new Promise<void>((resolve) => setTimeout(resolve, ms))

const isRecord = (value: unknown): value is RemoteContent =>
  typeof value === 'object' && value !== null && !Array.isArray(value)
