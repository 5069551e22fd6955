import type { DrawingLive, DrawingPath } from '@/core/onlineRoom'
import { joinLiveCurrent } from '@/room-engine/rules/liveStroke'

/** What a watcher has seen of the current turn. */
export interface Watched {
  /** The line that is growing; empty while there is none. */
  readonly svg: string
  readonly length: number
  readonly finished: readonly DrawingPath[]
}

export const nothingWatched: Watched = { svg: '', length: 0, finished: [] }

/** The moving line on the canvas. Of its length, so much was part of it before. */
export interface LiveLine extends DrawingPath {
  readonly length: number
  readonly knownLength: number
}

export interface Sight {
  readonly watched: Watched
  /** Null when no line moves; absent when the one on the canvas stays as it is. */
  readonly line?: LiveLine | null
}

const END_POINT = /-?[\d.]+ -?[\d.]+$/

/** What the watcher sees next, now that the drawer has sent more. */
export function watch(
  before: Watched,
  live: DrawingLive,
  lengthOf: (svg: string) => number,
): Sight {
  const finished = keepSame(before.finished, live.paths)
  if (live.current) {
    const { color, width } = live.current
    const svg = joinLiveCurrent(live.current)
    if (svg === before.svg) return { watched: { ...before, finished } }
    const known = continuation(before, svg)
    const length = known
      ? before.length + lengthOf(`M${known.endPoint}${known.added}`)
      : lengthOf(svg)
    return {
      watched: { svg, length, finished },
      line: { svg, color, width, length, knownLength: known ? before.length : 0 },
    }
  }

  const watched = { ...nothingWatched, finished }
  const last = live.paths.at(-1)
  if (before.svg && last && live.paths.length > before.finished.length) {
    // The finished line stays whole where it grew, until the canvas shows it among the others.
    return { watched, line: { ...last, length: 0, knownLength: 0 } }
  }
  return { watched, line: null }
}

/** What was added to the line, and where; only that much has to be measured and to grow. */
function continuation(before: Watched, svg: string) {
  if (!before.svg || !svg.startsWith(before.svg)) return undefined
  const endPoint = END_POINT.exec(before.svg)?.[0]
  return endPoint && { endPoint, added: svg.slice(before.svg.length) }
}

/** Every message holds all finished lines; a canvas should be drawn anew only when they change. */
function keepSame(before: readonly DrawingPath[], next: readonly DrawingPath[]) {
  const isSame =
    before.length === next.length &&
    next.every(({ svg, color }, i) => before[i]?.svg === svg && before[i]?.color === color)
  return isSame ? before : next
}
