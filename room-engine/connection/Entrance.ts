import type { Auth } from '@/platform/databaseClient'
import type { RoomContext } from '../RoomContext'
import type { AdmissionError } from '../rules/admission'
import { keepConnection, reachServer } from './keepConnection'
import { createSignIn } from './signIn'
import { withTimeout } from './waiting'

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
/** Null when another entry has led into a room meanwhile: that is where the player goes. */
type EntrySteps = (uid: string) => Promise<EntryOutcome | null>

/** A refusal comes from the database too. */
const reached = () => true

/** The way into a room: signs in, reaches the database, and answers with a result in every case. */
export class Entrance {
  readonly ensureSignedIn: () => Promise<string>
  private lastSteps: Promise<unknown> = Promise.resolve()

  constructor(
    private readonly context: RoomContext,
    auth: Auth,
  ) {
    this.ensureSignedIn = createSignIn(auth, context.logOnlineError)
  }

  /**
   * Every entry reaches the database for itself, and says so when it can't. Only the steps of a second
   * one wait for the first, whose sheet may be closed already.
   */
  async enter(kind: EntryKind, steps: EntrySteps): Promise<EnterResult | null> {
    const { clock, database, serverClock } = this.context
    const releaseClock = serverClock.hold()
    const letGoOfConnection = keepConnection(clock, database)
    const startedAt = clock.now()
    try {
      const [uid, isConnected] = await Promise.all([
        withTimeout(clock, this.ensureSignedIn(), ENTER_WAIT_MS, null),
        withTimeout(clock, reachServer(database).then(reached, reached), ENTER_WAIT_MS, false),
      ])
      if (uid === null) return this.failed(kind, 'sign_in_timeout')
      if (!isConnected) return this.failed(kind, 'connect_timeout')
      const connectMs = clock.now() - startedAt
      const outcome = await this.inTurn(() => steps(uid))
      return outcome?.ok ? { ...outcome, connectMs } : outcome
    } catch (error) {
      return this.failed(kind, 'exception', error)
    } finally {
      letGoOfConnection()
      releaseClock()
    }
  }

  private inTurn<Result>(steps: () => Promise<Result>): Promise<Result> {
    const result = this.lastSteps.then(steps)
    this.lastSteps = result.catch(() => {})
    return result
  }

  private failed(kind: EntryKind, networkCause: NetworkCause, error: unknown = networkCause) {
    this.context.logOnlineError(`${kind}_room`, error)
    return { ok: false, error: 'network', networkCause } as const
  }
}
