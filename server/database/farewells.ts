import { limits } from '../limits'
import { InvalidInput, isMap, parsePath, parseValue } from './json'
import type { Rooms, Write } from './rooms'

/** What a phone asked the server to write for it when its connection ends, as it sent it. */
export interface Farewell {
  readonly uid: string | null
  readonly writes: Readonly<Record<string, FarewellWrite>>
}
type FarewellWrite = { readonly set: unknown } | { readonly update: Record<string, unknown> }

/** The on-disconnect writes of all sessions, by session id. */
export class Farewells {
  constructor(
    private readonly rooms: Rooms,
    private readonly sessions: Map<string, Farewell>,
    private readonly save: (session: string, farewell: Farewell | null) => void,
    private readonly clock: () => number,
  ) {}

  /** Answers false when the rules already forbid the write now. */
  register(session: string, uid: string | null, path: string, write: FarewellWrite): boolean {
    const writes = toWrites(path, write, this.clock())
    if (!this.rooms.canWrite(writes, { uid, now: this.clock() })) return false
    const earlier = this.sessions.get(session)?.writes ?? {}
    const same = earlier[path]
    const merged =
      same && 'update' in same && 'update' in write
        ? { update: { ...same.update, ...write.update } }
        : write
    const all = { ...earlier, [path]: merged }
    if (Object.keys(all).length > limits.DISCONNECT_WRITES_PER_CONNECTION) {
      throw new InvalidInput('Too many on-disconnect writes')
    }
    this.keep(session, { uid, writes: all })
    return true
  }

  /** Forgets the writes registered at `path` and below it. */
  cancel(session: string, path: string) {
    const farewell = this.sessions.get(session)
    if (!farewell) return
    const left = Object.entries(farewell.writes).filter(
      ([key]) => key !== path && !key.startsWith(`${path}/`),
    )
    this.keep(session, left.length > 0 ? { ...farewell, writes: Object.fromEntries(left) } : null)
  }

  /** The session is over: makes its writes, those that the rules still allow. */
  carryOut(session: string) {
    const farewell = this.sessions.get(session)
    if (!farewell) return
    this.keep(session, null)
    const now = this.clock()
    for (const [path, write] of Object.entries(farewell.writes)) {
      this.rooms.write(toWrites(path, write, now), { uid: farewell.uid, now })
    }
  }

  private keep(session: string, farewell: Farewell | null) {
    if (farewell) this.sessions.set(session, farewell)
    else this.sessions.delete(session)
    this.save(session, farewell)
  }
}

function toWrites(path: string, write: FarewellWrite, now: number): Write[] {
  return 'set' in write ? [parseSet(path, write.set, now)] : parseUpdate(path, write.update, now)
}

export const parseSet = (path: unknown, value: unknown, now: number): Write => ({
  path: parsePath(path),
  value: parseValue(value, now),
})

/** Several relative paths as one change. */
export function parseUpdate(path: unknown, values: unknown, now: number): Write[] {
  if (!isMap(values)) throw new InvalidInput('An update must be a map')
  const base = parsePath(path)
  return Object.entries(values).map(([key, value]) => ({
    path: [...base, ...parsePath(key)],
    value: parseValue(value, now),
  }))
}
