/**
 * Detection tries them in this order, so Portuguese from any other country becomes the Brazilian one.
 */
export const SUPPORTED_LANGUAGES = [
  { code: 'en', name: 'English', nativeName: 'English', isRTL: false },
  { code: 'es', name: 'Spanish', nativeName: 'Español', isRTL: false },
  { code: 'ca', name: 'Catalan', nativeName: 'Català', isRTL: false },
  { code: 'pt-BR', name: 'Portuguese (Brazil)', nativeName: 'Português (Brasil)', isRTL: false },
  {
    code: 'pt-PT',
    name: 'Portuguese (Portugal)',
    nativeName: 'Português (Portugal)',
    isRTL: false,
  },
  { code: 'it', name: 'Italian', nativeName: 'Italiano', isRTL: false },
  { code: 'de', name: 'German', nativeName: 'Deutsch', isRTL: false },
  { code: 'pl', name: 'Polish', nativeName: 'Polski', isRTL: false },
  { code: 'cs', name: 'Czech', nativeName: 'Čeština', isRTL: false },
  { code: 'hr', name: 'Croatian', nativeName: 'Hrvatski', isRTL: false },
  { code: 'fr', name: 'French', nativeName: 'Français', isRTL: false },
  { code: 'tr', name: 'Turkish', nativeName: 'Türkçe', isRTL: false },
  { code: 'nl', name: 'Dutch', nativeName: 'Nederlands', isRTL: false },
  { code: 'sv', name: 'Swedish', nativeName: 'Svenska', isRTL: false },
  { code: 'da', name: 'Danish', nativeName: 'Dansk', isRTL: false },
  { code: 'nb', name: 'Norwegian', nativeName: 'Norsk', isRTL: false },
  { code: 'fi', name: 'Finnish', nativeName: 'Suomi', isRTL: false },
  { code: 'el', name: 'Greek', nativeName: 'Ελληνικά', isRTL: false },
  { code: 'ro', name: 'Romanian', nativeName: 'Română', isRTL: false },
  { code: 'ms', name: 'Malay', nativeName: 'Bahasa Melayu', isRTL: false },
  { code: 'th', name: 'Thai', nativeName: 'ไทย', isRTL: false },
  { code: 'id', name: 'Indonesian', nativeName: 'Bahasa Indonesia', isRTL: false },
  { code: 'ru', name: 'Russian', nativeName: 'Русский', isRTL: false },
  { code: 'uk', name: 'Ukrainian', nativeName: 'Українська', isRTL: false },
  { code: 'be', name: 'Belarusian', nativeName: 'Беларуская', isRTL: false },
  { code: 'ar', name: 'Arabic', nativeName: 'العربية', isRTL: true },
] as const

export type LanguageCode = (typeof SUPPORTED_LANGUAGES)[number]['code']

export interface SupportedLanguage {
  readonly code: LanguageCode
  readonly name: string
  readonly nativeName: string
  readonly isRTL: boolean
}

export const DEFAULT_LANGUAGE: LanguageCode = 'en'

const languagesByCode: ReadonlyMap<string, SupportedLanguage> = new Map(
  SUPPORTED_LANGUAGES.map((language) => [language.code, language]),
)

export const LANGUAGE_MAP = Object.fromEntries(languagesByCode) as Readonly<
  Record<LanguageCode, SupportedLanguage>
>

export function isSupportedLanguage(code: string): code is LanguageCode {
  return languagesByCode.has(code)
}

let currentLanguage: LanguageCode = DEFAULT_LANGUAGE

/** The language of the interface, and so of the words and questions. */
export const getCurrentLanguage = () => currentLanguage

/** For the language service only, which decides on the language and tells its listeners. */
export function setCurrentLanguage(code: LanguageCode) {
  currentLanguage = code
}
