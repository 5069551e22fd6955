import '@/platform/pluralRules'
import { createInstance } from 'i18next'
import { initReactI18next } from 'react-i18next'
import en from '@/content/texts/en.json'
import { DEFAULT_LANGUAGE, type LanguageCode } from '@/core/languages'
import { textTables } from './tables'

const NAMESPACE = 'translation'

/** Holds the texts of every language used so far; what a language lacks shows in English. */
export const engine = createInstance()

engine.use(initReactI18next).init({
  resources: { en: { [NAMESPACE]: en } },
  lng: DEFAULT_LANGUAGE,
  fallbackLng: DEFAULT_LANGUAGE,
  interpolation: { escapeValue: false },
  // A table that arrives late redraws the screens that have been showing English until then.
  react: { useSuspense: false, bindI18nStore: 'added' },
  initAsync: false,
})

export async function loadLanguageResources(code: LanguageCode): Promise<void> {
  if (engine.hasResourceBundle(code, NAMESPACE)) return
  const table = await textTables[code]?.()
  if (table) engine.addResourceBundle(code, NAMESPACE, table.default)
}
