import type { KeyValueStore } from '../keyValueStore'

/** A key-value store whose content a test can see, and whose reads and writes it can make fail. */
export function createMemoryStore(content: Record<string, string> = {}) {
  const failing = { reads: false, writes: false }
  const texts = new Map(Object.entries(content))
  const guard = (isFailing: boolean) => {
    if (isFailing) throw new Error('The storage is out of order')
  }
  const store: KeyValueStore = {
    async read(key) {
      guard(failing.reads)
      return texts.get(key) ?? null
    },
    async readMany(keys) {
      guard(failing.reads)
      return new Map([...texts].filter(([key]) => keys.includes(key)))
    },
    async write(key, value) {
      guard(failing.writes)
      texts.set(key, value)
    },
  }
  return { store, texts, failing }
}

/** Lets everything that is under way in memory come to its end. */
export const settle = () => new Promise<void>((resolve) => setImmediate(resolve))
