import { isWithin } from '@/platform/isWithin'
import { Category } from './categories'
import { WordHistoryStorage } from './deviceStorage'
import type { WordHistory } from './deviceStorage/wordHistory'
import { getCurrentLanguage, type LanguageCode } from './languages'
import {
  type Manifest,
  manifest,
  type PackEntries,
  type PackKind,
  type PackLoaders,
  type PackTable,
  type QuestionEntry,
} from './manifest'
import { pickRandom, type RandomSource } from './utilities'

export interface PickedWord {
  readonly word: string
  readonly hint: string
}

/** How long a round waits for its words before the players may try again. Loading goes on meanwhile. */
const PACKS_AWAITED_MS = 10_000

interface Sources {
  readonly manifest: Manifest
  readonly history: WordHistory
  readonly language: () => LanguageCode
  readonly random?: RandomSource
}

type Tables = { readonly [Kind in PackKind]: Map<LanguageCode, PackTable<PackEntries[Kind]>> }

export function createContentPicker({ manifest, history, language, random }: Sources) {
  const tables: Tables = { words: new Map(), questions: new Map() }

  /** Brings a language's packs into memory; a language that lacks the kind plays in English. */
  async function loadPacks<Kind extends PackKind>(kind: Kind, code: LanguageCode): Promise<void> {
    if (tables[kind].has(code)) return
    const loaders: PackLoaders<PackEntries[Kind]> = manifest[kind]
    const load = loaders[code] ?? loaders.en
    tables[kind].set(code, (await load()).default)
  }

  /** Everything that one round can be drawn from. The packs must have been loaded. */
  function getPool<Kind extends PackKind>(
    kind: Kind,
    categories: readonly Category[],
    code: LanguageCode,
  ): PackEntries[Kind][] {
    const table = tables[kind].get(code)
    if (!table) throw new Error(`The ${kind} in "${code}" are not loaded`)
    const chosen = new Set(categories)
    if (chosen.has(Category.ForFriends)) chosen.add(Category.PartyTime)
    return [...chosen].flatMap((category) => table[category])
  }

  async function pick<Kind extends PackKind>(
    kind: Kind,
    categories: readonly Category[],
    historyPrefix: string,
    contentKey: (entry: PackEntries[Kind]) => string,
  ): Promise<PackEntries[Kind]> {
    const code = language()
    const historyKey = historyPrefix + code
    const loading = loadPacks(kind, code).then(() => true)
    const [seen, isLoaded] = await Promise.all([
      history.getSeenWords(historyKey),
      isWithin(PACKS_AWAITED_MS, loading),
    ])
    if (!isLoaded) throw new Error('The packs are not here yet')
    const pool = getPool(kind, categories, code)
    const entry = pickRandom(notRecentlySeen(pool, seen, contentKey), random)
    if (!entry) throw new Error(`The chosen categories hold no ${kind} in "${code}"`)
    void history.recordWord(historyKey, contentKey(entry))
    return entry
  }

  return {
    loadPacks,
    getPool,

    async pickWord(categories: readonly Category[]): Promise<PickedWord> {
      if (categories.length === 0) throw new Error('Cannot pick word: no categories provided')
      const { word, hint } = await pick('words', categories, '', (entry) => entry.word)
      return { word, hint }
    },

    async pickQuestion(categories: readonly Category[]): Promise<QuestionEntry> {
      if (categories.length === 0) throw new Error('Cannot pick question: no categories provided')
      return pick('questions', categories, 'questions:', (entry) => entry.question)
    },
  }
}

/** The fresh entries; when all were seen, those seen longest ago. Never empty for a filled pool. */
export function notRecentlySeen<Entry>(
  pool: readonly Entry[],
  seen: readonly string[],
  contentKey: (entry: Entry) => string,
): Entry[] {
  const seenKeys = new Set(seen)
  const fresh = pool.filter((entry) => !seenKeys.has(contentKey(entry)))
  if (fresh.length > 0) return fresh

  const poolKeys = new Set(pool.map(contentKey))
  const seenInPool = seen.filter((key) => poolKeys.has(key))
  const recent = new Set(seenInPool.slice(Math.ceil(seenInPool.length / 2)))
  return pool.filter((entry) => !recent.has(contentKey(entry)))
}

export const { loadPacks, getPool, pickWord, pickQuestion } = createContentPicker({
  manifest,
  history: WordHistoryStorage,
  language: getCurrentLanguage,
})
