import { fonts } from '@/core/palette'

/** The families that stand in for others in a language. */
export type Faces = Readonly<Record<string, string>>

/** Montserrat has Cyrillic letters, but no others than Latin ones beside them. */
const everyBold = (family: string): Faces => ({
  [fonts.title]: family,
  [fonts.extraBold]: family,
  [fonts.bold]: family,
})

/** Paytone One has Latin letters only; these faces, cut to the same height, stand in for it. */
const CYRILLIC: Faces = { [fonts.title]: 'RoundedMplus1c-Black' }
const FACES: Readonly<Record<string, Faces>> = {
  ru: CYRILLIC,
  uk: CYRILLIC,
  be: CYRILLIC,
  el: everyBold('RoundedMplus1c-Black'),
  th: everyBold('Mitr-Bold'),
  ar: everyBold('BalooBhaijaan2-ExtraBold'),
}
const LATIN: Faces = {}

export function facesFor(language: string): Faces {
  return FACES[language] ?? LATIN
}
