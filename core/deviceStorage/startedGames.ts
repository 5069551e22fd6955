import type { KeyValueStore } from '@/platform/keyValueStore'
import { orElse, parseCount } from './storedValue'

const GAMES_KEY = 'gamesStarted'
const QUESTIONS_GAMES_KEY = 'questionsGamesStarted'

/** Counters that a screen reads without waiting, so they live in memory and are written through. */
export function createStartedGames(store: KeyValueStore) {
  const counts = { [GAMES_KEY]: 0, [QUESTIONS_GAMES_KEY]: 0 }
  type Key = keyof typeof counts

  // Games that start before the stored counts have loaded are added to them.
  const loading = store.readMany([GAMES_KEY, QUESTIONS_GAMES_KEY]).then((stored) => {
    counts[GAMES_KEY] += parseCount(stored.get(GAMES_KEY))
    counts[QUESTIONS_GAMES_KEY] += parseCount(stored.get(QUESTIONS_GAMES_KEY))
  })
  void orElse(loading, undefined)

  function increment(key: Key): number {
    counts[key] += 1
    // Without the stored count there is nothing to add to: writing would lose it.
    void orElse(
      loading.then(() => store.write(key, String(counts[key]))),
      undefined,
    )
    return counts[key]
  }

  return {
    getGamesStartedSync: () => counts[GAMES_KEY],
    getQuestionsGamesStartedSync: () => counts[QUESTIONS_GAMES_KEY],
    incrementGamesStarted: () => increment(GAMES_KEY),
    incrementQuestionsGamesStarted: () => increment(QUESTIONS_GAMES_KEY),
  }
}
