import { fonts } from '@/core/palette'

/** Paytone One has Latin letters only; these faces, cut to the same height, stand in for it. */
const FACES: Record<string, string> = {
  el: 'RoundedMplus1c-Black',
  ru: 'RoundedMplus1c-Black',
  uk: 'RoundedMplus1c-Black',
  be: 'RoundedMplus1c-Black',
  th: 'Mitr-Bold',
  ar: 'BalooBhaijaan2-ExtraBold',
}

export function titleFaceFor(language: string): string {
  return FACES[language] ?? fonts.title
}
