import type { Auth } from '@/platform/databaseClient'
import type { RoomContext } from '../RoomContext'
import type { AdmissionError } from '../rules/admission'
import { createSignIn } from './signIn'
import { waitForConnection, withTimeout } from './waiting'

/** Limit of the sign-in and, separately, of reaching the database. */
const ENTER_WAIT_MS = 20_000

type NetworkCause = 'sign_in_timeout' | 'connect_timeout' | 'exception'

export type EnterResult =
  | { readonly ok: true; readonly rejoined: boolean; readonly connectMs: number }
  | { readonly ok: false; readonly error: AdmissionError }
  | { readonly ok: false; readonly error: 'network'; readonly networkCause: NetworkCause }

/** What creating or joining a room comes to, once the database is reached. */
type EntryOutcome =
  | { readonly ok: true; readonly rejoined: boolean }
  | { readonly ok: false; readonly error: AdmissionError }

type EntryKind = 'create' | 'join'
type EntrySteps = (uid: string) => Promise<EntryOutcome>

/** The way into a room: signs in, reaches the database, and answers with a result in every case. */
export class Entrance {
  readonly ensureSignedIn: () => Promise<string>
  private lastEntry: Promise<unknown> = Promise.resolve()

  constructor(
    private readonly context: RoomContext,
    auth: Auth,
  ) {
    this.ensureSignedIn = createSignIn(auth, context.logOnlineError)
  }

  /** One entry at a time: a second one starts when the first has its result. */
  enter(kind: EntryKind, steps: EntrySteps): Promise<EnterResult> {
    const entry = this.lastEntry.then(() => this.attempt(kind, steps))
    this.lastEntry = entry
    return entry
  }

  private async attempt(kind: EntryKind, steps: EntrySteps): Promise<EnterResult> {
    const { clock, database, serverClock } = this.context
    const releaseClock = serverClock.hold()
    const startedAt = clock.now()
    try {
      const [uid, isConnected] = await Promise.all([
        withTimeout(clock, this.ensureSignedIn(), ENTER_WAIT_MS, null),
        waitForConnection(clock, database, ENTER_WAIT_MS),
      ])
      if (uid === null) return this.failed(kind, 'sign_in_timeout')
      if (!isConnected) return this.failed(kind, 'connect_timeout')
      const connectMs = clock.now() - startedAt
      const outcome = await steps(uid)
      return outcome.ok ? { ...outcome, connectMs } : outcome
    } catch (error) {
      return this.failed(kind, 'exception', error)
    } finally {
      releaseClock()
    }
  }

  private failed(kind: EntryKind, networkCause: NetworkCause, error: unknown = networkCause) {
    this.context.logOnlineError(`${kind}_room`, error)
    return { ok: false, error: 'network', networkCause } as const
  }
}
