import { fonts } from '@/core/palette'

/** Paytone One has Latin letters only; these faces, cut to the same height, stand in for it. */
const FACES: Record<string, string> = {
  el: 'PlovixTitle-GreekCyrillic',
  ru: 'PlovixTitle-GreekCyrillic',
  uk: 'PlovixTitle-GreekCyrillic',
  be: 'PlovixTitle-GreekCyrillic',
  th: 'PlovixTitle-Thai',
  ar: 'PlovixTitle-Arabic',
}

export function titleFaceFor(language: string): string {
  return FACES[language] ?? fonts.title
}
