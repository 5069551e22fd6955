import { limits } from '../limits'
import { type Access, type AccessRules, withRoom } from '../rules/accessRules'
import {
  applyWrites,
  type Extent,
  type Path,
  Scale,
  type Stored,
  valueAt,
  type Write,
} from './json'

/** What a write means at a listened path: a new value at or below it, or several below it at once. */
export type Change =
  | { readonly path: Path; readonly value: Stored }
  | { readonly path: Path; readonly values: readonly Write[] }

export interface Listener {
  /** `path` is the listened one; all who listen there get the same `change` object. */
  changed(path: Path, change: Change): void
}

export interface Writer extends Access {
  /** Whose share of the space a new room takes. Without it none can be opened. */
  readonly address?: string
}

/** Keeps accepted writes; throws when it can't, and they are then not made. */
interface Journal {
  append(code: string, writes: readonly Write[]): void
}

interface Room {
  value: Stored
  readonly scale: Scale
  /** Where it was opened from; unknown for a room from before a restart. */
  address?: string
  listenerCount: number
  /** By the listened path below the room. */
  readonly listeners: Map<string, { readonly path: Path; readonly who: Set<Listener> }>
}

/** What the rooms opened from one address take together. */
interface Share {
  readonly rooms: number
  readonly chars: number
}
const NOTHING: Share = { rooms: 0, chars: 0 }

/** Allowed writes in a room, and what they make of it. */
interface Plan {
  readonly code: string
  readonly writes: readonly Write[]
  readonly after: Stored
  readonly scale: Scale
  readonly address?: string
}

const ROOMS = 'rooms'

/**
 * All rooms. Everything in the database lies in `rooms/<code>`, and a write, its rules and its
 * listeners concern one room only: their cost doesn't grow with the number of rooms.
 */
export class Rooms {
  private readonly rooms = new Map<string, Room>()
  /** How many of them hold something; the others are only listened to. */
  private occupied = 0
  private chars = 0
  private readonly shares = new Map<string, Share>()

  constructor(
    private readonly rules: AccessRules,
    private readonly journal: Journal,
    stored: ReadonlyMap<string, Stored>,
  ) {
    for (const [code, value] of stored) {
      const room = this.open(code)
      room.value = value
      this.chars += room.scale.measure(value).chars
    }
    this.occupied = stored.size
  }

  readonly read = (path: Path): Stored => {
    const [top, code, ...inRoom] = path
    if (top !== ROOMS || code === undefined) return null
    return valueAt(this.rooms.get(code)?.value ?? null, inRoom)
  }

  /** The size of what lies there, in characters. */
  charsAt(path: Path): number {
    return this.rooms.get(path[1] ?? '')?.scale.measure(this.read(path)).chars ?? 0
  }

  canRead(path: Path, access: Access): boolean {
    return isInRoom(path) && this.rules.canRead(path, this.read, access)
  }

  // About the room that a path leads into.
  hasRoom = (path: Path) => this.read(path.slice(0, 2)) !== null

  isPlayer = (path: Path, uid: string | null) =>
    uid !== null && this.read([...path.slice(0, 2), 'players', uid]) !== null

  listenersIn = ([, code = '']: Path) => this.rooms.get(code)?.listenerCount ?? 0

  /** Whether the rules let all these writes happen as one change. */
  canWrite(writes: readonly Write[], access: Writer): boolean {
    return this.plan(writes, access) !== null
  }

  /** Makes all writes as one change; answers false, and changes nothing, when one isn't allowed. */
  write(writes: readonly Write[], access: Writer): boolean {
    const plan = this.plan(writes, access)
    if (!plan) return false
    this.commit(plan)
    return true
  }

  listen(path: Path, listener: Listener) {
    const [, code = '', ...inRoom] = path
    const room = this.open(code)
    const key = inRoom.join('/')
    const entry = room.listeners.get(key) ?? { path: inRoom, who: new Set() }
    room.listeners.set(key, entry)
    room.listenerCount += Number(!entry.who.has(listener))
    entry.who.add(listener)
  }

  unlisten(path: Path, listener: Listener) {
    const [, code = '', ...inRoom] = path
    const key = inRoom.join('/')
    const room = this.rooms.get(code)
    const entry = room?.listeners.get(key)
    if (!room || !entry?.who.delete(listener)) return
    room.listenerCount -= 1
    if (entry.who.size === 0) room.listeners.delete(key)
    this.forgetIfUnused(code)
  }

  /**
   * Removes the rooms that nobody has renewed for long; answers whether there were any. Where
   * somebody listens a game goes on: it is the clock that has jumped.
   */
  sweep(now: number): boolean {
    let hasRemoved = false
    for (const [code, { value, scale, address, listeners }] of this.rooms) {
      const expiresAt = expiryOf(value)
      if (expiresAt === null || expiresAt + limits.EXPIRED_ROOM_KEPT_MS >= now) continue
      if (listeners.size > 0) continue
      this.commit({ code, writes: [{ path: [], value: null }], after: null, scale, address })
      hasRemoved = true
    }
    return hasRemoved
  }

  *stored(): Iterable<[string, Stored]> {
    for (const [code, { value }] of this.rooms) if (value !== null) yield [code, value]
  }

  private plan(writes: readonly Write[], access: Writer): Plan | null {
    const code = writes[0]?.path[1]
    if (code === undefined || !writes.every(({ path }) => isInRoom(path) && path[1] === code)) {
      return null
    }
    const room = this.rooms.get(code)
    const before = room?.value ?? null
    const scale = room?.scale ?? new Scale()
    const address = before === null ? access.address : room?.address
    const inRoom = writes.map(({ path, value }) => ({ path: path.slice(2), value }))
    const after = applyWrites(before, inRoom)
    const share = this.shares.get(address ?? '') ?? NOTHING
    const mayOpen =
      address !== undefined &&
      this.occupied < limits.ROOMS &&
      share.rooms < limits.ROOMS_PER_ADDRESS
    if (before === null && !mayOpen) return null
    if (!this.hasSpaceFor(scale.measure(after), scale.measure(before), share)) return null
    const read = withRoom(this.read, [ROOMS, code], after)
    const allowed = writes.every(({ path }) => this.rules.canWrite(path, this.read, read, access))
    return allowed ? { code, writes: inRoom, after, scale, address } : null
  }

  /** Whoever makes a room smaller is always welcome. */
  private hasSpaceFor({ chars, widest }: Extent, before: Extent, share: Share): boolean {
    const growth = chars - before.chars
    if (growth <= 0) return true
    const forThisSize = chars <= limits.SMALL_ROOM_CHARS ? 1 : 1 / 2
    return (
      chars <= limits.ROOM_CHARS &&
      widest <= limits.ENTRIES_PER_NODE &&
      this.chars + growth <= limits.ALL_ROOMS_CHARS &&
      share.chars + growth <= limits.CHARS_PER_ADDRESS * forThisSize
    )
  }

  private commit({ code, writes, after, scale, address }: Plan) {
    this.journal.append(code, writes)
    const room = this.open(code, scale)
    const before = room.value
    room.value = after
    room.address = address
    const rooms = Number(after !== null) - Number(before !== null)
    const chars = scale.measure(after).chars - scale.measure(before).chars
    this.occupied += rooms
    this.chars += chars
    if (address !== undefined) this.account(address, rooms, chars)
    for (const { path, who } of room.listeners.values()) {
      const change = changeAt(path, writes, before, after)
      if (!change) continue
      const inDatabase = { ...change, path: [ROOMS, code, ...change.path] }
      const listened = [ROOMS, code, ...path]
      for (const listener of who) listener.changed(listened, inDatabase)
    }
    this.forgetIfUnused(code)
  }

  private account(address: string, rooms: number, chars: number) {
    const share = this.shares.get(address) ?? NOTHING
    const after = { rooms: share.rooms + rooms, chars: share.chars + chars }
    if (after.rooms > 0) this.shares.set(address, after)
    else this.shares.delete(address)
  }

  private open(code: string, scale = new Scale()): Room {
    let room = this.rooms.get(code)
    if (!room) {
      room = { value: null, scale, listenerCount: 0, listeners: new Map() }
      this.rooms.set(code, room)
    }
    return room
  }

  private forgetIfUnused(code: string) {
    const room = this.rooms.get(code)
    if (room?.value === null && room.listeners.size === 0) this.rooms.delete(code)
  }
}

/** Every room names the time when it may go; null for what is none. */
export function expiryOf(room: Stored): number | null {
  const expiresAt = valueAt(room, ['meta', 'expiresAt'])
  return typeof expiresAt === 'number' ? expiresAt : null
}

const isInRoom = (path: Path) => path[0] === ROOMS && path.length >= 2

const startsWith = (path: Path, start: Path) => start.every((key, index) => path[index] === key)

/** What `writes` change for somebody who listens at `path`, if anything. */
function changeAt(
  path: Path,
  writes: readonly Write[],
  before: Stored,
  after: Stored,
): Change | null {
  if (writes.some((write) => startsWith(path, write.path))) {
    const value = valueAt(after, path)
    return value === valueAt(before, path) ? null : { path, value }
  }
  const below = writes.filter((write) => startsWith(write.path, path))
  const [only] = below
  if (below.length <= 1) return only ?? null
  return {
    path,
    values: below.map((write) => ({ path: write.path.slice(path.length), value: write.value })),
  }
}
