import { VOTE_CARD_RATIO } from '@/ui-kit/PlayerVoteCard'

export const COLUMNS = 2
export const GAP = 16
/** How much of its column a card fills at least that keeps its shape. */
const NARROWEST_SHARE = 0.85
/** Enough for a face and a name; a tablet's wide cards are higher, or they would be mere stripes. */
const LOWEST = { height: 76, share: 0.4 }

interface Room {
  readonly width: number
  readonly height: number
}

interface CardSize {
  readonly width: number
  /** Of a card that is lower than its usual shape. */
  readonly height?: number
}

/** How large the cards are so that as many suspects as possible stand whole in the room for them. */
export function cardSize(suspects: number, room: Room): CardSize {
  const column = (room.width - GAP) / COLUMNS
  const heightOf = (rows: number) => (room.height - (Math.ceil(rows) - 1) * GAP) / rows
  const height = heightOf(Math.ceil(suspects / COLUMNS))
  const lowest = Math.max(LOWEST.height, column * LOWEST.share)
  const width = Math.min(column, height * VOTE_CARD_RATIO)
  if (width >= column * NARROWEST_SHARE) return { width }
  if (height >= lowest) return { width: column, height }
  // Half a row tells that there are more.
  const rows = Math.floor((room.height + GAP) / (lowest + GAP) - 0.5) + 0.5
  return { width: column, height: Math.max(lowest, heightOf(Math.max(1, rows))) }
}
