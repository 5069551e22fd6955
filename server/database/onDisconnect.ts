import { InvalidInput, isMap, type Path, parsePath, parseValue, type Write } from '../json'
import { limits } from '../limits'
import { NotSaved } from './changeLog'
import type { Rooms } from './rooms'

export type Request = { readonly set: unknown } | { readonly update: Record<string, unknown> }

/** What a phone asked the server to write when its connection ends, as it sent it, by path. */
export type SessionWrites = Readonly<Record<string, Request & { readonly uid: string | null }>>

/** The on-disconnect writes of all sessions, by session id. */
export class OnDisconnect {
  /**
   * The session that speaks for a player at a path: the one that registered last. So a player who
   * has come back on a new connection isn't marked absent when the old one is given up.
   */
  private readonly speakers = new Map<string, string>()
  /** Sessions that are over, and what they wanted written is not. */
  private readonly late = new Set<string>()

  constructor(
    private readonly rooms: Rooms,
    private readonly sessions: Map<string, SessionWrites>,
    private readonly save: (session: string, requests: SessionWrites | null) => void,
    private readonly clock: () => number,
  ) {
    for (const [session, requests] of sessions) {
      for (const [path, { uid }] of Object.entries(requests)) {
        this.speakers.set(speakerKey(uid, path), session)
      }
    }
  }

  /** Answers false when the rules already forbid the write now. */
  register(session: string, uid: string | null, path: string, request: Request): boolean {
    const now = this.clock()
    const writes = toWrites(path, request, now)
    const requests = this.sessions.get(session) ?? {}
    const earlier = requests[path]
    const merged =
      earlier?.uid === uid && 'update' in earlier && 'update' in request
        ? { update: { ...earlier.update, ...request.update } }
        : request
    const all = { ...requests, [path]: { ...merged, uid } }
    if (JSON.stringify(all).length > limits.DISCONNECT_CHARS_PER_CONNECTION) {
      throw new InvalidInput('Too much to write on disconnect')
    }
    // Together they must be an update too.
    toWrites(path, merged, now)
    if (!this.rooms.canWrite(writes, { uid, now })) return false
    this.keep(session, all)
    if (earlier) this.endSpeaking(session, earlier.uid, path)
    this.speakers.set(speakerKey(uid, path), session)
    return true
  }

  /** Forgets what was registered at `path` and below it. */
  cancel(session: string, path: string) {
    const others: Record<string, SessionWrites[string]> = {}
    for (const [key, request] of Object.entries(this.sessions.get(session) ?? {})) {
      if (key === path || key.startsWith(`${path}/`)) this.endSpeaking(session, request.uid, key)
      else others[key] = request
    }
    this.keep(session, others)
  }

  /**
   * The session is over: makes its writes, those that the rules still allow, one a step. What can't be
   * saved is made later, or after a restart, and so is what comes from somebody who is too quick.
   */
  *carryOut(session: string): Generator<void> {
    const requests = this.sessions.get(session)
    if (!requests) return
    try {
      for (const [path, request] of Object.entries(requests)) {
        if (this.speakers.get(speakerKey(request.uid, path)) !== session) continue
        if (!this.write(path, request)) {
          this.late.add(session)
          return
        }
        yield
        // The phone is back already, and its new connection has done the rest.
        if (this.sessions.get(session) !== requests) return
      }
      this.keep(session, {})
    } catch (error) {
      if (!(error instanceof NotSaved)) throw error
      this.late.add(session)
      return
    }
    this.late.delete(session)
    for (const [path, { uid }] of Object.entries(requests)) this.endSpeaking(session, uid, path)
  }

  /** Answers false when it is too early. */
  private write(path: string, request: SessionWrites[string]): boolean {
    const access = { uid: request.uid, now: this.clock() }
    const pace = this.rooms.paceAt(parsePath(path), access)
    if (pace && pace.overdrawnMs() > 0) return false
    try {
      this.rooms.write(toWrites(path, request, access.now), { ...access, pace })
    } catch (error) {
      // The room has no space for it. Nobody is there to hear so.
      if (!(error instanceof InvalidInput)) throw error
    }
    return true
  }

  /** For those that couldn't be made when they were due. */
  *carryOutRest(): Generator<void> {
    for (const session of this.late) yield* this.carryOut(session)
  }

  private endSpeaking(session: string, uid: string | null, path: string) {
    const key = speakerKey(uid, path)
    if (this.speakers.get(key) === session) this.speakers.delete(key)
  }

  private keep(session: string, requests: SessionWrites) {
    const isEmpty = Object.keys(requests).length === 0
    if (isEmpty && !this.sessions.has(session)) return
    this.save(session, isEmpty ? null : requests)
    if (isEmpty) this.sessions.delete(session)
    else this.sessions.set(session, requests)
  }
}

/** Whether a line of the file holds something that can be carried out. */
export function isSessionWrites(value: unknown): value is SessionWrites {
  if (!isMap(value)) return false
  try {
    for (const [path, request] of Object.entries(value)) {
      if (!isMap(request) || !(typeof request.uid === 'string' || request.uid === null))
        return false
      toWrites(path, request, 0)
    }
    return true
  } catch {
    return false
  }
}

const speakerKey = (uid: string | null, path: string) => `${uid} ${path}`

function toWrites(at: string, request: { set?: unknown; update?: unknown }, now: number): Write[] {
  const path = parsePath(at)
  return 'set' in request
    ? [{ path, value: parseValue(request.set, now) }]
    : parseUpdate(path, request.update, now)
}

/** Several paths below `base` as one change. */
export function parseUpdate(base: Path, values: unknown, now: number): Write[] {
  if (!isMap(values)) throw new InvalidInput('An update must be a map')
  const keys = Object.keys(values)
  if (keys.length > limits.PATHS_PER_UPDATE) throw new InvalidInput('Too many paths')
  const paths = keys.map(parsePath)
  checkApart(paths)
  return Object.values(values).map((value, index) => ({
    path: [...base, ...(paths[index] ?? [])],
    value: parseValue(value, now),
  }))
}

/** Which of two writes to one place counts would be a guess, and each costs a look at all of it. */
function checkApart(paths: readonly Path[]) {
  if (paths.length < 2) return
  const written = new Set(paths.map((path) => path.join('/')))
  const isWithinAnother = (path: Path) =>
    path.some((_, length) => written.has(path.slice(0, length).join('/')))
  if (written.size < paths.length || paths.some(isWithinAnother)) {
    throw new InvalidInput('One path of an update contains another')
  }
}
