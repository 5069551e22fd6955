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

type Loader<Entry> = () => Promise<{ readonly default: PackTable<Entry> }>

/** English is there for every language that lacks a kind. */
export interface PackLoaders<Entry> extends Readonly<Partial<Record<LanguageCode, Loader<Entry>>>> {
  readonly en: Loader<Entry>
}

export type Manifest = { readonly [Kind in PackKind]: PackLoaders<PackEntries[Kind]> }

/** Where the packs of a language are. Each `import()` is a download of its own in a browser. */
export const manifest: Manifest = {
  words: {
    en: () => import('@/content/packs/words/en.json'),
    es: () => import('@/content/packs/words/es.json'),
    ca: () => import('@/content/packs/words/ca.json'),
    'pt-BR': () => import('@/content/packs/words/pt-BR.json'),
    'pt-PT': () => import('@/content/packs/words/pt-PT.json'),
    it: () => import('@/content/packs/words/it.json'),
    de: () => import('@/content/packs/words/de.json'),
    pl: () => import('@/content/packs/words/pl.json'),
    cs: () => import('@/content/packs/words/cs.json'),
    hr: () => import('@/content/packs/words/hr.json'),
    fr: () => import('@/content/packs/words/fr.json'),
    tr: () => import('@/content/packs/words/tr.json'),
    nl: () => import('@/content/packs/words/nl.json'),
    sv: () => import('@/content/packs/words/sv.json'),
    da: () => import('@/content/packs/words/da.json'),
    nb: () => import('@/content/packs/words/nb.json'),
    fi: () => import('@/content/packs/words/fi.json'),
    el: () => import('@/content/packs/words/el.json'),
    ro: () => import('@/content/packs/words/ro.json'),
    ms: () => import('@/content/packs/words/ms.json'),
    th: () => import('@/content/packs/words/th.json'),
    id: () => import('@/content/packs/words/id.json'),
    ru: () => import('@/content/packs/words/ru.json'),
    uk: () => import('@/content/packs/words/uk.json'),
    be: () => import('@/content/packs/words/be.json'),
    ar: () => import('@/content/packs/words/ar.json'),
  },
  questions: {
    en: () => import('@/content/packs/questions/en.json'),
    es: () => import('@/content/packs/questions/es.json'),
    ca: () => import('@/content/packs/questions/ca.json'),
    'pt-BR': () => import('@/content/packs/questions/pt-BR.json'),
    'pt-PT': () => import('@/content/packs/questions/pt-PT.json'),
    it: () => import('@/content/packs/questions/it.json'),
    de: () => import('@/content/packs/questions/de.json'),
    pl: () => import('@/content/packs/questions/pl.json'),
    cs: () => import('@/content/packs/questions/cs.json'),
    hr: () => import('@/content/packs/questions/hr.json'),
    fr: () => import('@/content/packs/questions/fr.json'),
    tr: () => import('@/content/packs/questions/tr.json'),
    nl: () => import('@/content/packs/questions/nl.json'),
    sv: () => import('@/content/packs/questions/sv.json'),
    da: () => import('@/content/packs/questions/da.json'),
    nb: () => import('@/content/packs/questions/nb.json'),
    fi: () => import('@/content/packs/questions/fi.json'),
    el: () => import('@/content/packs/questions/el.json'),
    ro: () => import('@/content/packs/questions/ro.json'),
    ms: () => import('@/content/packs/questions/ms.json'),
    th: () => import('@/content/packs/questions/th.json'),
    id: () => import('@/content/packs/questions/id.json'),
    ru: () => import('@/content/packs/questions/ru.json'),
    uk: () => import('@/content/packs/questions/uk.json'),
    be: () => import('@/content/packs/questions/be.json'),
    ar: () => import('@/content/packs/questions/ar.json'),
  },
}
