import { VOTE_CARD_RATIO } from '@/ui-kit/PlayerVoteCard'

export const COLUMNS = 2
export const GAP = 16
/** How much of its column a card fills at least that keeps its shape. */
const NARROWEST_SHARE = 0.85
/** The lowest cards are so high by their width. Where even those do not fit, the wall scrolls. */
const LOW_SHARE = 0.45
/** On lower ones the badges would lie on the names: rather than that, the wall scrolls a little. */
const LOWEST = 68
/** Cards that scroll are about so high by their width. */
const SCROLLED_SHARE = 0.7
/** How much of the next row shows above the button, down to the chins, to tell that there are more. */
const PEEK = 0.35

interface Room {
  readonly width: number
  readonly height: number
}

interface CardSize {
  readonly width: number
  /** Of a card that is lower than its usual shape. */
  readonly height?: number
}

/** Where it can be, all suspects stand in the room above the main button, if need be on lower cards. */
export function cardSize(suspects: number, room: Room): CardSize {
  const column = (room.width - GAP) / COLUMNS
  const heightOf = (rows: number) => (room.height - (Math.ceil(rows) - 1) * GAP) / rows
  const height = heightOf(Math.ceil(suspects / COLUMNS))
  const width = Math.min(column, height * VOTE_CARD_RATIO)
  if (width >= column * NARROWEST_SHARE) return { width }
  const lowest = column * LOW_SHARE
  if (height >= lowest) return { width: column, height: Math.max(LOWEST, height) }
  const rows = Math.round((room.height + GAP) / (column * SCROLLED_SHARE + GAP) - 0.5)
  return { width: column, height: Math.max(lowest, heightOf(Math.max(1, rows) + PEEK)) }
}
