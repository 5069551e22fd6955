import type { AccessRules } from '../rules/accessRules'
import { ChangeLog } from './changeLog'
import { type Farewell, Farewells } from './farewells'
import { applyWrites, isMap, type Stored, type Write } from './json'
import { Rooms } from './rooms'

/** A line of the file: writes in a room, or what a session wants written when it ends. */
type Entry =
  | { readonly room: string; readonly writes: readonly Write[] }
  | { readonly session: string; readonly farewell: Farewell | null }

interface Options {
  readonly path: string
  readonly rules: AccessRules
  readonly clock: () => number
  readonly log: (message: string) => void
}

/** The database as its file left it, and kept in that file from now on. */
export function openDatabase({ path, rules, clock, log }: Options) {
  const stored = new Map<string, Stored>()
  const sessions = new Map<string, Farewell>()
  for (const entry of ChangeLog.read(path, log)) if (isEntry(entry)) replay(entry, stored, sessions)
  /** Sessions that the last run of the server left open. */
  const interrupted = [...sessions.keys()]

  function* contents(): Iterable<Entry> {
    for (const [session, farewell] of sessions) yield { session, farewell }
    for (const [room, value] of rooms.stored()) yield { room, writes: [{ path: [], value }] }
  }
  const file = new ChangeLog<Entry>(path, contents, log)
  const journal = {
    append: (room: string, writes: readonly Write[]) => file.append({ room, writes }),
  }
  const rooms = new Rooms(rules, journal, stored)
  const save = (session: string, farewell: Farewell | null) => file.append({ session, farewell })
  const farewells = new Farewells(rooms, sessions, save, clock)
  file.writeSnapshot()

  return {
    rooms,
    farewells,
    interrupted,
    /** Removes old rooms, from the file as well: it would otherwise keep what they held. */
    sweep() {
      if (rooms.sweep(clock())) file.rewrite()
    },
    close: () => file.close(),
  }
}

function replay(entry: Entry, rooms: Map<string, Stored>, sessions: Map<string, Farewell>) {
  if ('room' in entry) {
    const value = applyWrites(rooms.get(entry.room) ?? null, entry.writes)
    if (value === null) rooms.delete(entry.room)
    else rooms.set(entry.room, value)
  } else if (entry.farewell) sessions.set(entry.session, entry.farewell)
  else sessions.delete(entry.session)
}

const isEntry = (line: unknown): line is Entry =>
  isMap(line) && (Array.isArray(line.writes) || typeof line.session === 'string')
