import { isMap, type Write } from '../json'
import type { AccessRules } from '../rules/accessRules'
import { throttle } from '../throttle'
import { ChangeLog, NotSaved } from './changeLog'
import { isSessionWrites, OnDisconnect, type SessionWrites } from './onDisconnect'
import { Rooms } from './rooms'
import { expiryOf, Space } from './space'

/**
 * A line of the file: writes in a room, the first ones with the address that opened it, or what a
 * session wants written on disconnect, which files call its farewell.
 */
type Entry =
  | { readonly room: string; readonly writes: readonly Write[]; readonly address?: string }
  | { readonly session: string; readonly farewell: SessionWrites | null }

interface Options {
  readonly path: string
  readonly rules: AccessRules
  readonly clock: () => number
  readonly log: (message: string) => void
}

/** The database as its file left it, and kept in that file from now on. */
export function openDatabase({ path, rules, clock, log }: Options) {
  function* contents(): Iterable<Entry> {
    for (const [session, farewell] of sessions) yield { session, farewell }
    for (const { code, value, address } of rooms.stored()) {
      yield { room: code, writes: [{ path: [], value }], address }
    }
  }
  const file = new ChangeLog<Entry>(path, { isEntry, contents }, log)
  const journal = {
    append: (room: string, writes: readonly Write[], address?: string) =>
      file.append({ room, writes, address }),
  }
  const rooms = new Rooms(rules, journal, new Space(throttle(log)))
  const sessions = new Map<string, SessionWrites>()
  const tooMuch = new Set<string>()
  file.open((entry) => {
    if ('room' in entry) {
      for (const code of rooms.restore(entry.room, entry.writes, entry.address)) tooMuch.add(code)
    } else if (entry.farewell) sessions.set(entry.session, entry.farewell)
    else sessions.delete(entry.session)
  })
  if (tooMuch.size > 0)
    log(`${path}: ${tooMuch.size} rooms are left out, there is no memory for them`)
  for (const { code, value } of rooms.stored()) {
    if (expiryOf(value) !== null) continue
    // What is left of a room whose first line was damaged. Nobody could use it, or its code.
    rooms.restore(code, [{ path: [], value: null }])
    if (!tooMuch.has(code)) log(`${path}: the rest of room ${code} is left out`)
  }
  /** Sessions that the last run of the server left open. */
  const interrupted = [...sessions.keys()]

  const save = (session: string, farewell: SessionWrites | null) =>
    file.append({ session, farewell })
  const onDisconnect = new OnDisconnect(rooms, sessions, save, clock)
  file.writeSnapshot()

  return {
    rooms,
    onDisconnect,
    interrupted,
    /** Removes old rooms, from the file as well: it would otherwise keep what they held. */
    sweep() {
      try {
        if (rooms.sweep(clock())) file.rewrite()
      } catch (error) {
        // The next sweep will find them again.
        if (!(error instanceof NotSaved)) throw error
      }
    },
    close: () => file.close(),
  }
}

function isEntry(line: unknown): line is Entry {
  if (!isMap(line)) return false
  if (typeof line.room === 'string') {
    const isFrom = line.address === undefined || typeof line.address === 'string'
    return isFrom && Array.isArray(line.writes) && line.writes.every(isWrite)
  }
  return (
    typeof line.session === 'string' && (line.farewell === null || isSessionWrites(line.farewell))
  )
}

const isWrite = (write: unknown): boolean =>
  isMap(write) &&
  write.value !== undefined &&
  Array.isArray(write.path) &&
  write.path.every((key) => typeof key === 'string')
