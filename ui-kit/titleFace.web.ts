import { fonts } from '@/core/palette'

/** The style sheet of the fonts gives one family a file for each script, so browsers choose by letter. */
export function titleFaceFor(_language: string): string {
  return fonts.title
}
