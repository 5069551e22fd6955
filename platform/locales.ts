import { getLocales } from './deviceLocales'

interface PreferredLocale {
  readonly languageTag: string
  readonly languageCode: string
}

/** The device's languages, the preferred one first. */
export function preferredLocales(): PreferredLocale[] {
  return getLocales().map((locale) => {
    // Android adds what else the player prefers, such as the first day of the week: "pt-PT-u-fw-mon".
    const [languageTag = ''] = locale.languageTag.split('-u-')
    // Android's own code for Indonesian is an old one; the tag has today's.
    const [language = ''] = languageTag.split('-')
    // A browser may say "Norwegian" without telling which: nearly always it is Bokmål.
    return { languageTag, languageCode: language === 'no' ? 'nb' : language }
  })
}

/** The region of the preferred language, such as "US". */
export const deviceRegion = () => getLocales()[0]?.regionCode ?? undefined
