import type { ResourceLanguage } from 'i18next'
import type { LanguageCode } from '@/core/languages'

/** The text tables that load when their language is first used. A language without one shows English. */
export const textTables: Partial<
  Record<LanguageCode, () => Promise<{ readonly default: ResourceLanguage }>>
> = {
  es: () => import('@/content/texts/es.json'),
  ca: () => import('@/content/texts/ca.json'),
  'pt-BR': () => import('@/content/texts/pt-BR.json'),
  'pt-PT': () => import('@/content/texts/pt-PT.json'),
  it: () => import('@/content/texts/it.json'),
  de: () => import('@/content/texts/de.json'),
  pl: () => import('@/content/texts/pl.json'),
  cs: () => import('@/content/texts/cs.json'),
  hr: () => import('@/content/texts/hr.json'),
  fr: () => import('@/content/texts/fr.json'),
  tr: () => import('@/content/texts/tr.json'),
  nl: () => import('@/content/texts/nl.json'),
  sv: () => import('@/content/texts/sv.json'),
  da: () => import('@/content/texts/da.json'),
  nb: () => import('@/content/texts/nb.json'),
  fi: () => import('@/content/texts/fi.json'),
  el: () => import('@/content/texts/el.json'),
  ro: () => import('@/content/texts/ro.json'),
  ms: () => import('@/content/texts/ms.json'),
  th: () => import('@/content/texts/th.json'),
  id: () => import('@/content/texts/id.json'),
  ru: () => import('@/content/texts/ru.json'),
  uk: () => import('@/content/texts/uk.json'),
  be: () => import('@/content/texts/be.json'),
  ar: () => import('@/content/texts/ar.json'),
}
