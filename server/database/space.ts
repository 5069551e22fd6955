import { applyWrites, InvalidInput, type Scale, type Stored, valueAt, type Write } from '../json'
import { limits } from '../limits'
import { firstToEvict } from './eviction'

/** What decides about a room when space is scarce. */
export interface Tenant {
  value: Stored
  readonly scale: Scale
  /** What the value takes. */
  bytes: number
  /** Where it was opened from. */
  address: string
  readonly listeners: { readonly size: number }
  /** Until then phones are expected that don't listen now: its first ones, or those that sleep. */
  expectedUntil: number
}

/** The rest is for games: twenty players who draw a lot outgrow what their room has for itself. */
const FOR_NEW_ROOMS = 0.95

/** The memory for all rooms: who gets how much of it, and what may go when it is scarce. */
export class Space<Room extends Tenant> {
  private bytes = 0
  /** What the rooms take, or may grow to at any time. */
  private taken = 0
  /** The rooms opened from each address, and the space that they take together. */
  private readonly holders = new Map<string, { readonly holds: Set<Room>; amount: number }>()

  constructor(private readonly log: (message: string) => void) {}

  isHalfFull = () => this.taken > limits.ALL_ROOMS_BYTES / 2

  /** The only way in which a room gets another value, so that all are counted. */
  fill(room: Room, value: Stored) {
    const { bytes } = room.scale.measure(value)
    const growth = spaceFor(bytes) - spaceFor(room.bytes)
    const holder = this.holders.get(room.address) ?? { holds: new Set(), amount: 0 }
    this.holders.set(room.address, holder)
    holder.amount += growth
    this.taken += growth
    this.bytes += bytes - room.bytes
    room.bytes = bytes
    room.value = value
    if (value === null) holder.holds.delete(room)
    else holder.holds.add(room)
    if (holder.holds.size === 0) this.holders.delete(room.address)
  }

  /**
   * Whether there is space without any room going. One that grows needs more around it the larger it is,
   * so that a few can't keep their neighbours from opening theirs.
   */
  isEnoughFor(room: Room, after: Stored): boolean {
    const { bytes } = room.scale.measure(after)
    const growth = spaceFor(bytes) - spaceFor(room.bytes)
    if (growth <= 0) return true
    if (bytes > limits.LARGEST_ROOM_BYTES) return false
    const isNew = room.bytes === 0
    const most = limits.ALL_ROOMS_BYTES * (isNew ? FOR_NEW_ROOMS : 1)
    const held = this.holders.get(room.address)?.amount ?? 0
    return held * (isNew ? 1 : bytes / limits.LARGE_ROOM_BYTES) <= most - this.taken - growth
  }

  /** The room that goes for a new one. Throws when none may; for one that grows none ever does. */
  toEvictFor(room: Room, after: Stored): Room {
    if (room.scale.measure(after).bytes > limits.LARGEST_ROOM_BYTES) {
      throw new InvalidInput('The room is full')
    }
    const holder = this.holders.get(room.address)
    const evicted = room.bytes === 0 && firstToEvict(this.holders.values(), holder, isInUse)
    if (evicted) return evicted
    this.log('The memory is full: rooms are refused, or can no longer grow')
    throw new InvalidInput('The server is full')
  }

  /**
   * Whether nobody has renewed the room for long, or, while there is a lot in all of them, it has just
   * expired. Where somebody listens a game goes on: it is the clock that has jumped.
   */
  isOver(room: Room, now: number): boolean {
    const expiresAt = expiryOf(room.value)
    if (expiresAt === null || room.listeners.size > 0) return false
    const mayGoEarly = this.isHalfFull() && !isInUse(room)
    return expiresAt + (mayGoEarly ? 0 : limits.EXPIRED_ROOM_KEPT_MS) < now
  }

  /** For a file from a larger computer, after each `room` of it: answers which rooms were emptied. */
  shrinkFor(room: Room): Room[] {
    const emptied: Room[] = []
    while (this.bytes > limits.ALL_ROOMS_BYTES || room.bytes > limits.LARGEST_ROOM_BYTES) {
      const rooms = [...this.holders.values()].flatMap(({ holds }) => [...holds])
      const largest = rooms.reduce((a, b) => (b.bytes > a.bytes ? b : a))
      const old = oldDrawings(largest.value)
      this.fill(largest, old.length > 0 ? applyWrites(largest.value, old) : null)
      if (largest.value === null) emptied.push(largest)
    }
    return emptied
  }
}

/** What a room of that size takes from all others: its own space in any case. */
const spaceFor = (bytes: number) => (bytes === 0 ? 0 : Math.max(bytes, limits.ROOM_BYTES))

const isInUse = ({ listeners, expectedUntil }: Tenant) =>
  listeners.size > 0 || performance.now() < expectedUntil

/** Every room names the time when it may go; null for what is none. */
export function expiryOf(room: Stored): number | null {
  const expiresAt = valueAt(room, ['meta', 'expiresAt'])
  return typeof expiresAt === 'number' ? expiresAt : null
}

/** Nobody looks at the drawings of earlier rounds any more. They go when space is scarce. */
export function oldDrawings(room: Stored): Write[] {
  const round = valueAt(room, ['phase', 'roundKey'])
  return Object.keys(valueAt(room, ['drawing']) ?? {})
    .filter((key) => key !== round)
    .map((key) => ({ path: ['drawing', key], value: null }))
}
