const REGIONAL_INDICATOR = /^[\u{1F1E6}-\u{1F1FF}]$/u
const ZERO_WIDTH_JOINER = '\u200D'
/** Marks (variation selectors are some), the zero-width joiner, skin tones and tags. */
const JOINER = /^(?:\p{M}|\u200D|[\u{1F3FB}-\u{1F3FF}]|[\u{E0020}-\u{E007F}])$/u

/**
 * The characters of a text as people count them: an emoji, a flag or an accented letter is one. Phones
 * have no `Intl.Segmenter`, and all must count alike.
 */
export function splitGraphemes(text: string): string[] {
  const graphemes: string[] = []
  let previous = ''
  /** Two regional indicators make a flag; a third one begins the next. */
  let isFlagFull = false
  for (const point of text) {
    const isRegional = REGIONAL_INDICATOR.test(point)
    const joinsPrevious =
      JOINER.test(point) ||
      previous === ZERO_WIDTH_JOINER ||
      (point === '\n' && previous === '\r') ||
      (isRegional && !isFlagFull && REGIONAL_INDICATOR.test(previous))
    const last = graphemes.length - 1
    if (last >= 0 && joinsPrevious) {
      graphemes[last] += point
      isFlagFull = isRegional
    } else {
      graphemes.push(point)
      isFlagFull = false
    }
    previous = point
  }
  return graphemes
}

export const countGraphemes = (text: string) => splitGraphemes(text).length

/** The text itself when it isn't longer than `max`. */
export function truncateGraphemes(text: string, max: number): string {
  const graphemes = splitGraphemes(text)
  return graphemes.length > max ? graphemes.slice(0, max).join('') : text
}

/** As much of the text as `maxLength` has room for, without cutting through an emoji. */
export function cutText(text: string, maxLength: number): string {
  // A family with all its skin tones may be longer than that: then some of its members.
  return joinWithin(splitGraphemes(text), maxLength) || joinWithin([...text], maxLength)
}

function joinWithin(pieces: readonly string[], maxLength: number): string {
  let joined = ''
  for (const piece of pieces) {
    if (joined.length + piece.length > maxLength) break
    joined += piece
  }
  return joined
}
