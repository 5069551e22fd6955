import { getLocales } from 'expo-localization'

interface PreferredLocale {
  readonly languageTag: string
  readonly languageCode: string
}

/** The device's languages, the preferred one first. */
export function preferredLocales(): PreferredLocale[] {
  return getLocales().map(({ languageTag }) => ({
    languageTag,
    // Android's own code for Indonesian is an old one; the tag has today's.
    languageCode: languageTag.split('-')[0] ?? '',
  }))
}

/** The region of the preferred language, such as "US". */
export const deviceRegion = () => getLocales()[0]?.regionCode ?? undefined
