import { limits } from './limits'

// Stored data: plain JSON without null, arrays and empty maps, as the hosted database keeps it.
// Values are never changed in place, so "before" and "after" of a write stand side by side for free.
type Json = string | number | boolean | JsonMap
interface JsonMap {
  readonly [key: string]: Json
}
export type Stored = Json | null
export type Path = readonly string[]

/** A path or value that the database can't hold; the message is for the client. */
export class InvalidInput extends Error {}

export const isMap = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null

export const child = (node: Stored, key: string): Stored =>
  isMap(node) && Object.hasOwn(node, key) ? (node[key] ?? null) : null

export const valueAt = (node: Stored, path: Path): Stored => path.reduce(child, node)

export interface Write {
  readonly path: Path
  readonly value: Stored
}

/** The tree after these writes: what changes is copied, once for all of them. */
export function applyWrites(tree: Stored, writes: readonly Write[]): Stored {
  const copies = new Set<unknown>()

  function replaceAt(node: Stored, path: Path, value: Stored): Stored {
    const [key, ...rest] = path
    if (key === undefined) return value
    const before = child(node, key)
    const after = replaceAt(before, rest, value)
    if (after === before) return node
    const isCopy = copies.has(node)
    const copy: Record<string, Json> = isMap(node) ? (isCopy ? node : { ...node }) : {}
    if (!isCopy) copies.add(copy)
    if (after !== null) copy[key] = after
    else {
      delete copy[key]
      // A map left without children disappears.
      if (Object.keys(copy).length === 0) return null
    }
    return copy
  }

  return writes.reduce((after, { path, value }) => replaceAt(after, path, value), tree)
}

export interface Extent {
  /** At most so much memory does the value take, and so much of the file. */
  readonly bytes: number
  /** Of the value itself, if it is a map. */
  readonly entries: number
  /** The most entries that one of its maps has. */
  readonly widest: number
}

const MAP_BYTES = 150
const ENTRY_BYTES = 130
/** Such text takes a byte a character. Other text takes up to two in memory, and up to six in the file. */
const PLAIN = /^[ !#-[\]-~]*$/
const BYTES_PER_ODD_CHAR = 6

const bytesOf = (text: string) => text.length * (PLAIN.test(text) ? 1 : BYTES_PER_ODD_CHAR)

/**
 * Measures the values of one room. Cheap after every write: what hasn't changed was measured before.
 * One for all rooms would stop the server whenever its table grew.
 */
export class Scale {
  private readonly measured = new WeakMap<JsonMap, Extent>()

  measure(value: Stored): Extent {
    if (typeof value !== 'object' || value === null) {
      return { bytes: typeof value === 'string' ? bytesOf(value) : 0, entries: 0, widest: 0 }
    }
    let extent = this.measured.get(value)
    if (!extent) {
      let bytes = MAP_BYTES
      let entries = 0
      let widestInside = 0
      for (const key in value) {
        const inner = this.measure(child(value, key))
        bytes += ENTRY_BYTES + bytesOf(key) + inner.bytes
        entries += 1
        widestInside = Math.max(widestInside, inner.widest)
      }
      extent = { bytes, entries, widest: Math.max(entries, widestInside) }
      this.measured.set(value, extent)
    }
    return extent
  }

  /** How many entries `applyWrites` would copy: those of all maps in which a write lies. */
  copiedEntries(tree: Stored, writes: readonly Write[]): number {
    const maps = new Set<Stored>()
    for (const { path } of writes) {
      let node = tree
      for (const key of path) {
        maps.add(node)
        node = child(node, key)
      }
    }
    let entries = 0
    for (const map of maps) entries += this.measure(map).entries
    return entries
  }
}

// biome-ignore lint/suspicious/noControlCharactersInRegex: they are what is refused
const FORBIDDEN_IN_KEY = /[.#$/[\]\u0000-\u001f\u007f]/

function checkKey(key: string) {
  if (key === '' || key.length > limits.PATH_CHARS || FORBIDDEN_IN_KEY.test(key)) {
    throw new InvalidInput('Invalid key')
  }
  // The one key that would change an object instead of filling it.
  if (key === '__proto__') throw new InvalidInput('Invalid key')
}

export function parsePath(text: unknown): Path {
  if (typeof text !== 'string') throw new InvalidInput('A path must be text')
  if (text.length > limits.PATH_CHARS) throw new InvalidInput('Path too long')
  const path = text.split('/').filter((key) => key !== '')
  if (path.length > limits.PATH_DEPTH) throw new InvalidInput('Path too deep')
  path.forEach(checkKey)
  return path
}

/** Turns what a client sent into stored data; `{".sv":"timestamp"}` becomes `now`. */
export function parseValue(value: unknown, now: number): Stored {
  let entries = 0

  function parse(part: unknown, depth: number): Stored {
    if (part === null || typeof part === 'string' || typeof part === 'boolean') return part
    if (typeof part === 'number' && Number.isFinite(part)) return part
    if (!isMap(part)) throw new InvalidInput('Invalid value')
    if (depth >= limits.PATH_DEPTH) throw new InvalidInput('Value too deep')
    const keys = Object.keys(part)
    if (part['.sv'] === 'timestamp' && keys.length === 1) return now
    entries += keys.length
    if (entries > limits.ENTRIES_PER_WRITE) throw new InvalidInput('Too many entries')
    const map: Record<string, Json> = {}
    for (const key of keys) {
      checkKey(key)
      const entry = parse(part[key], depth + 1)
      if (entry !== null) map[key] = entry
    }
    return Object.keys(map).length > 0 ? map : null
  }

  return parse(value, 0)
}
