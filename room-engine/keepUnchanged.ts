type Records = Readonly<Record<string, unknown>>

const isRecords = (value: unknown): value is Records => typeof value === 'object' && value !== null

/**
 * `next`, made of the parts of `previous` that are still the same. Every value from the database is
 * a fresh copy; a screen is drawn again only when what it shows has really changed.
 */
export function keepUnchanged<Value>(previous: Value, next: Value): Value
export function keepUnchanged(previous: unknown, next: unknown): unknown {
  if (!isRecords(previous) || !isRecords(next)) return next
  if (Array.isArray(previous) !== Array.isArray(next)) return next
  const keys = Object.keys(next)
  const merged = keys.map((key) => keepUnchanged(previous[key], next[key]))
  const isSame =
    keys.length === Object.keys(previous).length &&
    keys.every((key, index) => key in previous && previous[key] === merged[index])
  if (isSame) return previous
  return Array.isArray(next)
    ? merged
    : Object.fromEntries(keys.map((key, index) => [key, merged[index]]))
}
