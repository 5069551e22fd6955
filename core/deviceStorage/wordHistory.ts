import type { KeyValueStore } from '@/platform/keyValueStore'
import { orElse, StoredValue } from './storedValue'

/** What is remembered of each language and kind. */
const MAX_HISTORY_LENGTH = 500

type History = Readonly<Record<string, readonly string[]>>

/** Which words and questions this device has picked, oldest first. */
export function createWordHistory(store: KeyValueStore) {
  const value = new StoredValue(store, 'wordHistory')

  return {
    async getSeenWords(historyKey: string): Promise<readonly string[]> {
      const seen = value.read().then((text) => parseHistory(text)[historyKey])
      return (await orElse(seen, undefined)) ?? []
    },

    async recordWord(historyKey: string, contentKey: string): Promise<void> {
      const record = value.update((text) => {
        const history = parseHistory(text)
        const others = (history[historyKey] ?? []).filter((seen) => seen !== contentKey)
        const seen = [...others, contentKey].slice(-MAX_HISTORY_LENGTH)
        return JSON.stringify({ ...history, [historyKey]: seen })
      })
      await orElse(record, undefined)
    },
  }
}

export type WordHistory = ReturnType<typeof createWordHistory>

/** A history that can't be read any more counts as empty, so the next record starts it afresh. */
function parseHistory(text: string | null): History {
  try {
    const stored: unknown = JSON.parse(text ?? '{}')
    if (typeof stored !== 'object' || stored === null || Array.isArray(stored)) return {}
    return Object.fromEntries(
      Object.entries(stored).map(([key, seen]) => [
        key,
        Array.isArray(seen) ? seen.filter((entry) => typeof entry === 'string') : [],
      ]),
    )
  } catch {
    return {}
  }
}
