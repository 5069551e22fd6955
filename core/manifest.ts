import type { Category } from './categories'
import type { LanguageCode } from './languages'

export interface WordEntry {
  readonly word: string
  /** The imposters' clue. */
  readonly hint: string
}

export interface QuestionEntry {
  readonly question: string
  /** A similar question that the imposters get instead. */
  readonly imposterQuestion: string
}

export interface PackEntries {
  readonly words: WordEntry
  readonly questions: QuestionEntry
}
export type PackKind = keyof PackEntries

/** All packs of one kind in one language. */
export type PackTable<Entry> = Readonly<Record<Category, readonly Entry[]>>

type Loader<Entry> = () => Promise<PackTable<Entry>>

/** English is there for every language that lacks a kind. */
export interface PackLoaders<Entry> extends Readonly<Partial<Record<LanguageCode, Loader<Entry>>>> {
  readonly en: Loader<Entry>
}

export type Manifest = { readonly [Kind in PackKind]: PackLoaders<PackEntries[Kind]> }

/** Where the packs of a language are. Each `import()` is a download of its own in a browser. */
export const manifest: Manifest = {
  words: {
    en: () => import('@/content/packs/words/en'),
    es: () => import('@/content/packs/words/es'),
    ca: () => import('@/content/packs/words/ca'),
    'pt-BR': () => import('@/content/packs/words/pt-BR'),
    'pt-PT': () => import('@/content/packs/words/pt-PT'),
    it: () => import('@/content/packs/words/it'),
    de: () => import('@/content/packs/words/de'),
    pl: () => import('@/content/packs/words/pl'),
    cs: () => import('@/content/packs/words/cs'),
    hr: () => import('@/content/packs/words/hr'),
    fr: () => import('@/content/packs/words/fr'),
    tr: () => import('@/content/packs/words/tr'),
    nl: () => import('@/content/packs/words/nl'),
    sv: () => import('@/content/packs/words/sv'),
    da: () => import('@/content/packs/words/da'),
    nb: () => import('@/content/packs/words/nb'),
    fi: () => import('@/content/packs/words/fi'),
    el: () => import('@/content/packs/words/el'),
    ro: () => import('@/content/packs/words/ro'),
    ms: () => import('@/content/packs/words/ms'),
    th: () => import('@/content/packs/words/th'),
    id: () => import('@/content/packs/words/id'),
    ru: () => import('@/content/packs/words/ru'),
    uk: () => import('@/content/packs/words/uk'),
    be: () => import('@/content/packs/words/be'),
    ar: () => import('@/content/packs/words/ar'),
  },
  questions: {
    en: () => import('@/content/packs/questions/en'),
    es: () => import('@/content/packs/questions/es'),
    ca: () => import('@/content/packs/questions/ca'),
    'pt-BR': () => import('@/content/packs/questions/pt-BR'),
    'pt-PT': () => import('@/content/packs/questions/pt-PT'),
    it: () => import('@/content/packs/questions/it'),
    de: () => import('@/content/packs/questions/de'),
    pl: () => import('@/content/packs/questions/pl'),
    cs: () => import('@/content/packs/questions/cs'),
    hr: () => import('@/content/packs/questions/hr'),
    fr: () => import('@/content/packs/questions/fr'),
    tr: () => import('@/content/packs/questions/tr'),
    nl: () => import('@/content/packs/questions/nl'),
    sv: () => import('@/content/packs/questions/sv'),
    da: () => import('@/content/packs/questions/da'),
    nb: () => import('@/content/packs/questions/nb'),
    fi: () => import('@/content/packs/questions/fi'),
    el: () => import('@/content/packs/questions/el'),
    ro: () => import('@/content/packs/questions/ro'),
    ms: () => import('@/content/packs/questions/ms'),
    th: () => import('@/content/packs/questions/th'),
    id: () => import('@/content/packs/questions/id'),
    ru: () => import('@/content/packs/questions/ru'),
    uk: () => import('@/content/packs/questions/uk'),
    be: () => import('@/content/packs/questions/be'),
    ar: () => import('@/content/packs/questions/ar'),
  },
}
