import {
  applyWrites,
  child,
  InvalidInput,
  type Path,
  Scale,
  type Stored,
  valueAt,
  type Write,
} from '../json'
import { limits } from '../limits'
import { type Access, type AccessRules, withRoom } from '../rules/accessRules'
import { type Pace, Paces } from './pace'
import { oldDrawings, type Space, type Tenant } from './space'

/** What a write means at a listened path: a new value at or below it, or several below it at once. */
export type Change =
  | { readonly path: Path; readonly value: Stored }
  | { readonly path: Path; readonly values: readonly Write[] }

export interface Listener {
  readonly uid: string | null
  /** `path` is the listened one; all who listen there get the same `change` object. */
  changed(path: Path, change: Change): void
}

export interface Writer extends Access {
  /** Whom the space of a new room counts for. Without it none can be opened. */
  readonly address?: string
  /** Pays for what others are told. */
  readonly pace?: Pace
}

/** Keeps accepted writes; throws when it can't, and they are then not made. */
interface Journal {
  /** `address` comes with the first writes of a room. */
  append(code: string, writes: readonly Write[], address?: string): void
}

interface Room extends Tenant {
  readonly code: string
  readonly paces: Paces
  /** By the listened path below the room. */
  readonly listeners: Map<string, { readonly path: Path; readonly who: Set<Listener> }>
}

/** Allowed writes in a room, and what they make of it. */
interface Plan {
  readonly room: Room
  readonly writes: readonly Write[]
  readonly after: Stored
}

const ROOMS = 'rooms'

/**
 * All rooms. Everything in the database lies in `rooms/<code>`, and a write, its rules and its
 * listeners concern one room only: their cost doesn't grow with the number of rooms.
 */
export class Rooms {
  private readonly rooms = new Map<string, Room>()

  constructor(
    private readonly rules: AccessRules,
    private readonly journal: Journal,
    private readonly space: Space<Room>,
  ) {}

  readonly read = (path: Path): Stored => {
    const [top, code, ...inRoom] = path
    if (top !== ROOMS || code === undefined) return null
    return valueAt(this.rooms.get(code)?.value ?? null, inRoom)
  }

  /** The size of what lies there. */
  bytesAt(path: Path): number {
    return this.rooms.get(path[1] ?? '')?.scale.measure(this.read(path)).bytes ?? 0
  }

  canRead(path: Path, access: Access): boolean {
    return isInRoom(path) && this.rules.canRead(path, this.read, access)
  }

  // About the room that a path leads into.
  hasRoom = (path: Path) => this.read(path.slice(0, 2)) !== null

  /** Who has left, or was sent away, is none any more. */
  isPlayer = (path: Path, uid: string | null) =>
    uid !== null && isThere(this.read([...path.slice(0, 2), 'players', uid]))

  /** By which pace somebody may make changes there, while anybody listens. */
  paceAt(path: Path, { uid, address = '' }: Writer): Pace | undefined {
    const room = this.rooms.get(path[1] ?? '')
    if (!room?.listeners.size) return undefined
    if (uid === null || !this.isPlayer(path, uid)) return room.paces.newcomers(address)
    // Nobody but the drawer may write there.
    if (path[2] === 'drawing' && path[4] === 'live') return room.paces.drawer(uid)
    const isHost = valueAt(room.value, ['meta', 'hostUid']) === uid
    return isHost ? room.paces.host() : room.paces.guest(uid)
  }

  /** Whether the rules let all these writes happen as one change. */
  canWrite(writes: readonly Write[], access: Writer): boolean {
    return this.plan(writes, access) !== null
  }

  /**
   * Makes all writes as one change; answers false, and changes nothing, when the rules forbid one. Where
   * something else is in the way it throws, with a reason for the client.
   */
  write(writes: readonly Write[], access: Writer): boolean {
    const asked = this.plan(writes, access)
    if (!asked) return false
    const { room } = asked
    if (room.value === null) room.address = access.address ?? ''
    const isScarce = this.space.isHalfFull() || !this.space.isEnoughFor(room, asked.after)
    const plan = isScarce ? withoutOldDrawings(asked) : asked
    const { after } = plan
    while (!this.space.isEnoughFor(room, after)) this.remove(this.space.toEvictFor(room, after))
    const size = this.commit(plan)
    access.pace?.told(size)
    return true
  }

  /** Whether somebody may listen once more in a room. Half of it is for its players alone. */
  isBelowListenerLimit(uid: string | null, path: Path): boolean {
    const room = this.rooms.get(path[1] ?? '')
    if (!room) return true
    const all = [...room.listeners.values()].flatMap(({ who }) => [...who])
    const own = all.filter((listener) => listener.uid === uid)
    const most = limits.LISTENERS_PER_ROOM * (this.isPlayer(path, uid) ? 1 : 1 / 2)
    return own.length < limits.LISTENERS_PER_PLAYER && all.length < most
  }

  listen(path: Path, listener: Listener) {
    const [, code = '', ...inRoom] = path
    const room = this.rooms.get(code) ?? newRoom(code)
    this.rooms.set(code, room)
    const key = inRoom.join('/')
    const entry = room.listeners.get(key) ?? { path: inRoom, who: new Set() }
    room.listeners.set(key, entry)
    entry.who.add(listener)
  }

  unlisten(path: Path, listener: Listener) {
    const [, code = '', ...inRoom] = path
    const key = inRoom.join('/')
    const room = this.rooms.get(code)
    const entry = room?.listeners.get(key)
    if (!room || !entry?.who.delete(listener)) return
    if (entry.who.size === 0) room.listeners.delete(key)
    if (room.listeners.size === 0) room.expectedUntil = performance.now() + limits.ROOM_IN_USE_MS
    this.forgetIfUnused(room)
  }

  /** Removes the rooms whose time is over. Answers whether there were any. */
  sweep(now: number): boolean {
    const count = this.rooms.size
    for (const room of this.rooms.values()) if (this.space.isOver(room, now)) this.remove(room)
    return this.rooms.size < count
  }

  *stored(): Iterable<Pick<Room, 'code' | 'value' | 'address'>> {
    for (const room of this.rooms.values()) if (room.value !== null) yield room
  }

  /**
   * Makes writes that a file has kept; older files don't name the address. Answers which rooms had to go
   * for it. None of them was one in which people played, unless the file is from a larger computer.
   */
  restore(code: string, writes: readonly Write[], address = code): string[] {
    const room = this.rooms.get(code) ?? newRoom(code)
    this.rooms.set(code, room)
    if (room.value === null) room.address = address
    this.space.fill(room, applyWrites(room.value, writes))
    const gone = this.space.shrinkFor(room)
    for (const unused of [room, ...gone]) this.forgetIfUnused(unused)
    return gone.map((emptied) => emptied.code)
  }

  private plan(writes: readonly Write[], access: Writer): Plan | null {
    const code = writes[0]?.path[1]
    if (code === undefined || !writes.every(({ path }) => isInRoom(path))) return null
    if (writes.some(({ path }) => path[1] !== code)) throw new InvalidInput('More than one room')
    const room = this.rooms.get(code) ?? newRoom(code)
    const { value: before, scale } = room
    if (before === null && access.address === undefined) return null
    const inRoom = writes.map(({ path, value }) => ({ path: path.slice(2), value }))
    // A single write lies in a few maps only.
    const copied = writes.length > 1 ? scale.copiedEntries(before, inRoom) : 0
    if (copied > limits.ENTRIES_PER_WRITE) throw new InvalidInput('Too many entries beside these')
    const after = applyWrites(before, inRoom)
    const { bytes, widest } = scale.measure(after)
    // Whoever makes a room smaller is always welcome.
    if (widest > limits.ENTRIES_PER_NODE && bytes > scale.measure(before).bytes) {
      throw new InvalidInput('Too many entries in one place')
    }
    const players = playersIn(after)
    if (players > limits.PLAYERS && players > playersIn(before)) {
      throw new InvalidInput('Too many players')
    }
    const read = withRoom(this.read, [ROOMS, code], after)
    const allowed = writes.every(({ path }) => this.rules.canWrite(path, this.read, read, access))
    return allowed ? { room, writes: inRoom, after } : null
  }

  private remove(room: Room) {
    this.commit({ room, writes: [{ path: [], value: null }], after: null })
  }

  /** Answers how much has changed, in bytes. */
  private commit({ room, writes, after }: Plan): number {
    const { code, value: before, scale } = room
    const changed = writes.filter(({ path }) => valueAt(before, path) !== valueAt(after, path))
    if (changed.length === 0) return 0
    this.journal.append(code, changed, before === null ? room.address : undefined)
    this.rooms.set(code, room)
    this.space.fill(room, after)
    for (const { path, who } of room.listeners.values()) {
      const change = changeAt(path, changed, before, after)
      if (!change) continue
      const inDatabase = { ...change, path: [ROOMS, code, ...change.path] }
      const listened = [ROOMS, code, ...path]
      for (const listener of who) listener.changed(listened, inDatabase)
    }
    this.forgetIfUnused(room)
    return changed.reduce((sum, { value }) => sum + scale.measure(value).bytes, 0)
  }

  private forgetIfUnused({ code, value, listeners }: Room) {
    if (value === null && listeners.size === 0) this.rooms.delete(code)
  }
}

const newRoom = (code: string): Room => ({
  code,
  value: null,
  scale: new Scale(),
  bytes: 0,
  address: '',
  paces: new Paces(),
  expectedUntil: performance.now() + limits.RETURN_AFTER_RESTART_MS,
  listeners: new Map(),
})

const playersIn = (room: Stored) =>
  Object.values(valueAt(room, ['players']) ?? {}).filter(isThere).length

const isThere = (player: Stored) => child(player, 'name') !== null && child(player, 'left') !== true

function withoutOldDrawings(plan: Plan): Plan {
  const old = oldDrawings(plan.after)
  return { ...plan, writes: [...plan.writes, ...old], after: applyWrites(plan.after, old) }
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
