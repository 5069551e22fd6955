import type { Faces } from './faces'

const NONE: Faces = {}

/** The style sheet of the fonts gives one family a file for each script, so browsers choose by letter. */
export function facesFor(_language: string): Faces {
  return NONE
}
