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
import { firstToGo } from './giveWay'
import { type Pace, Paces } from './pace'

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
  /** Whose share of the space a new room takes. Without it none can be opened. */
  readonly address?: string
  /** Pays for what others are told. */
  readonly pace?: Pace
}

/** Keeps accepted writes; throws when it can't, and they are then not made. */
interface Journal {
  /** `address` comes with the first writes of a room. */
  append(code: string, writes: readonly Write[], address?: string): void
}

interface Room {
  readonly code: string
  value: Stored
  readonly scale: Scale
  /** What the value takes. */
  bytes: number
  /** Where it was opened from. */
  address: string
  readonly paces: Paces
  listenerCount: number
  /** Until then phones are expected that don't listen now: its first ones, or those that sleep. */
  expectedUntil: number
  /** By the listened path below the room. */
  readonly listeners: Map<string, { readonly path: Path; readonly who: Set<Listener> }>
}

/** The rooms opened from one address, and the space that they take together. */
interface Share {
  readonly holds: Set<Room>
  amount: number
}

/** Allowed writes in a room, and what they make of it. */
interface Plan {
  readonly code: string
  readonly writes: readonly Write[]
  readonly after: Stored
  readonly scale: Scale
  readonly address: string
}

const ROOMS = 'rooms'
/** The rest is for games: twenty players who draw a lot outgrow what their room has for itself. */
const FOR_NEW_ROOMS = 0.95

/**
 * All rooms. Everything in the database lies in `rooms/<code>`, and a write, its rules and its
 * listeners concern one room only: their cost doesn't grow with the number of rooms.
 */
export class Rooms {
  private readonly rooms = new Map<string, Room>()
  private bytes = 0
  /** What the rooms take, or may grow to at any time. */
  private space = 0
  private readonly shares = new Map<string, Share>()

  constructor(
    private readonly rules: AccessRules,
    private readonly journal: Journal,
    private readonly log: (message: string) => void,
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
    if (!room?.listenerCount) return undefined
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
    const plan = this.plan(writes, access)
    if (!plan) return false
    const isScarce = this.isHalfFull || !this.makeSpace(plan)
    const fitting = isScarce ? withoutOldDrawings(plan) : plan
    if (!this.makeSpace(fitting)) {
      if (fitting.scale.measure(fitting.after).bytes > limits.LARGEST_ROOM_BYTES) {
        throw new InvalidInput('The room is full')
      }
      this.log('The memory is full: rooms are refused, or can no longer grow')
      throw new InvalidInput('The server is full')
    }
    const size = this.commit(fitting)
    access.pace?.told(size)
    return true
  }

  /** Whether somebody may listen once more in a room. Half of it is for its players alone. */
  hasEarFor(uid: string | null, path: Path): boolean {
    const room = this.rooms.get(path[1] ?? '')
    if (!room) return true
    const all = [...room.listeners.values()].flatMap(({ who }) => [...who])
    const own = all.filter((listener) => listener.uid === uid)
    const most = limits.LISTENERS_PER_ROOM * (this.isPlayer(path, uid) ? 1 : 1 / 2)
    return own.length < limits.LISTENERS_PER_PLAYER && all.length < most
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
    if (room.listenerCount === 0) room.expectedUntil = performance.now() + limits.ROOM_IN_USE_MS
    if (entry.who.size === 0) room.listeners.delete(key)
    this.forgetIfUnused(code)
  }

  /**
   * Removes the rooms that nobody has renewed for long, or, while there is a lot in all of them, that
   * have just expired. Answers whether there were any. Where somebody listens a game goes on: it is the
   * clock that has jumped.
   */
  sweep(now: number): boolean {
    let hasRemoved = false
    for (const room of this.rooms.values()) {
      const expiresAt = expiryOf(room.value)
      if (expiresAt === null || room.listenerCount > 0) continue
      const mayGoEarly = this.isHalfFull && !isInUse(room)
      if (expiresAt + (mayGoEarly ? 0 : limits.EXPIRED_ROOM_KEPT_MS) >= now) continue
      this.remove(room)
      hasRemoved = true
    }
    return hasRemoved
  }

  private get isHalfFull(): boolean {
    return this.space > limits.ALL_ROOMS_BYTES / 2
  }

  *stored(): Iterable<Pick<Room, 'code' | 'value' | 'address'>> {
    for (const room of this.rooms.values()) if (room.value !== null) yield room
  }

  /**
   * Makes writes that a file has kept; older files don't name the address. Answers which rooms had to go
   * for it. None of them was one in which people played, unless the file is from a larger computer.
   */
  restore(code: string, writes: readonly Write[], address = code): string[] {
    const room = this.open(code)
    if (room.value === null) room.address = address
    this.change(room, applyWrites(room.value, writes))
    this.forgetIfUnused(code)
    const left: string[] = []
    while (this.bytes > limits.ALL_ROOMS_BYTES || room.bytes > limits.LARGEST_ROOM_BYTES) {
      const largest = [...this.rooms.values()].reduce((a, b) => (b.bytes > a.bytes ? b : a))
      const old = oldDrawings(largest.value)
      if (old.length > 0) this.change(largest, applyWrites(largest.value, old))
      else {
        this.change(largest, null)
        this.forgetIfUnused(largest.code)
        left.push(largest.code)
      }
    }
    return left
  }

  private plan(writes: readonly Write[], access: Writer): Plan | null {
    const code = writes[0]?.path[1]
    if (code === undefined || !writes.every(({ path }) => isInRoom(path))) return null
    if (writes.some(({ path }) => path[1] !== code)) throw new InvalidInput('More than one room')
    const room = this.rooms.get(code)
    const before = room?.value ?? null
    const scale = room?.scale ?? new Scale()
    const address = before === null ? access.address : room?.address
    if (address === undefined) return null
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
    return allowed ? { code, writes: inRoom, after, scale, address } : null
  }

  /**
   * Whether there is space for what the room becomes. For a new one others may go. One that grows needs
   * more around it the larger it is, so that a few can't keep their neighbours from opening theirs.
   */
  private makeSpace({ code, after, scale, address }: Plan): boolean {
    const before = this.rooms.get(code)?.bytes ?? 0
    const { bytes } = scale.measure(after)
    const growth = spaceFor(bytes) - spaceFor(before)
    if (growth <= 0) return true
    if (bytes > limits.LARGEST_ROOM_BYTES) return false
    const share = this.shares.get(address)
    const held = () => share?.amount ?? 0
    const free = (most: number) => most - this.space - growth
    if (before > 0) {
      return held() * (bytes / limits.LARGE_ROOM_BYTES) <= free(limits.ALL_ROOMS_BYTES)
    }
    while (held() > free(limits.ALL_ROOMS_BYTES * FOR_NEW_ROOMS)) {
      const toGo = firstToGo(this.shares.values(), share, isInUse)
      if (!toGo) return false
      this.remove(toGo)
    }
    return true
  }

  private remove({ code, scale, address }: Room) {
    this.commit({ code, scale, address, writes: [{ path: [], value: null }], after: null })
  }

  /** Answers how much has changed, in bytes. */
  private commit({ code, writes, after, scale, address }: Plan): number {
    const before = this.rooms.get(code)?.value ?? null
    const changed = writes.filter(({ path }) => valueAt(before, path) !== valueAt(after, path))
    if (changed.length === 0) return 0
    this.journal.append(code, changed, before === null ? address : undefined)
    const room = this.open(code, scale)
    room.address = address
    this.change(room, after)
    for (const { path, who } of room.listeners.values()) {
      const change = changeAt(path, changed, before, after)
      if (!change) continue
      const inDatabase = { ...change, path: [ROOMS, code, ...change.path] }
      const listened = [ROOMS, code, ...path]
      for (const listener of who) listener.changed(listened, inDatabase)
    }
    this.forgetIfUnused(code)
    return changed.reduce((sum, { value }) => sum + scale.measure(value).bytes, 0)
  }

  private change(room: Room, value: Stored) {
    const bytes = value === null ? 0 : room.scale.measure(value).bytes
    const growth = spaceFor(bytes) - spaceFor(room.bytes)
    const share = this.shares.get(room.address) ?? { holds: new Set(), amount: 0 }
    this.shares.set(room.address, share)
    share.amount += growth
    this.space += growth
    this.bytes += bytes - room.bytes
    room.bytes = bytes
    room.value = value
    if (value === null) share.holds.delete(room)
    else share.holds.add(room)
    if (share.holds.size === 0) this.shares.delete(room.address)
  }

  private open(code: string, scale = new Scale()): Room {
    let room = this.rooms.get(code)
    if (!room) {
      room = {
        code,
        value: null,
        scale,
        bytes: 0,
        address: '',
        paces: new Paces(),
        listenerCount: 0,
        expectedUntil: performance.now() + limits.RETURN_AFTER_RESTART_MS,
        listeners: new Map(),
      }
      this.rooms.set(code, room)
    }
    return room
  }

  private forgetIfUnused(code: string) {
    const room = this.rooms.get(code)
    if (room?.value === null && room.listeners.size === 0) this.rooms.delete(code)
  }
}

const isInUse = ({ listenerCount, expectedUntil }: Room) =>
  listenerCount > 0 || performance.now() < expectedUntil

/** What a room of that size takes from all others: its own space in any case. */
const spaceFor = (bytes: number) => (bytes === 0 ? 0 : Math.max(bytes, limits.ROOM_BYTES))

const playersIn = (room: Stored) =>
  Object.values(valueAt(room, ['players']) ?? {}).filter(isThere).length

const isThere = (player: Stored) => child(player, 'name') !== null && child(player, 'left') !== true

/** Nobody looks at the drawings of earlier rounds any more. They go when space is scarce. */
function oldDrawings(room: Stored): Write[] {
  const round = valueAt(room, ['phase', 'roundKey'])
  return Object.keys(valueAt(room, ['drawing']) ?? {})
    .filter((key) => key !== round)
    .map((key) => ({ path: ['drawing', key], value: null }))
}

function withoutOldDrawings(plan: Plan): Plan {
  const old = oldDrawings(plan.after)
  return { ...plan, writes: [...plan.writes, ...old], after: applyWrites(plan.after, old) }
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
