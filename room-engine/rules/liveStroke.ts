import {
  type DrawingLive,
  type DrawingPath,
  type LiveCurrent,
  MAX_PATH_SVG_LENGTH,
  MAX_TURN_PATHS,
} from '@/core/onlineRoom'

/** A growing stroke sends only its new chunks and what follows the last of them. */
export const LIVE_CHUNK_LENGTH = 500

/** What the drawer has sent of the stroke under the finger. */
export interface LiveSendState {
  readonly sentChunks: number
  readonly sentSvg: string
}

export const initialLiveSendState: LiveSendState = { sentChunks: 0, sentSvg: '' }

interface LiveWrite {
  /** The stroke doesn't continue the text sent before: it replaces it. */
  readonly reset: boolean
  readonly newChunks: Readonly<Record<string, string>>
  readonly tail: string
  readonly color: string
  readonly width: number
}

/** What to send of a stroke that is now `svg`, or none when all of it was sent. */
export function encodeLiveWrite(
  sent: LiveSendState,
  svg: string,
  color: string,
  width: number,
): { readonly write: LiveWrite; readonly state: LiveSendState } | null {
  if (svg === sent.sentSvg) return null
  const reset = sent.sentSvg === '' || !svg.startsWith(sent.sentSvg)
  const chunkCount = Math.floor(svg.length / LIVE_CHUNK_LENGTH)
  const newChunks: Record<string, string> = {}
  for (let chunk = reset ? 0 : sent.sentChunks; chunk < chunkCount; chunk++) {
    newChunks[chunk] = svg.slice(chunk * LIVE_CHUNK_LENGTH, (chunk + 1) * LIVE_CHUNK_LENGTH)
  }
  const tail = svg.slice(chunkCount * LIVE_CHUNK_LENGTH)
  return {
    write: { reset, newChunks, tail, color, width },
    state: { sentChunks: chunkCount, sentSvg: svg },
  }
}

const WHOLE_NUMBER = /^\d+$/

/** The text of the stroke that is being drawn. */
export function joinLiveCurrent({ chunks, tail }: LiveCurrent): string {
  const indexes = Object.keys(chunks)
    .filter((key) => WHOLE_NUMBER.test(key))
    .sort((one, other) => Number(one) - Number(other))
  return indexes.map((index) => chunks[index]).join('') + tail
}

/** The finger that drew the last line is gone: it is finished as it stands. */
export function finishedLines({ paths, current }: DrawingLive): readonly DrawingPath[] {
  const last = current && {
    svg: joinLiveCurrent(current),
    color: current.color,
    width: current.width,
  }
  return [...paths, ...(last ? [last] : [])]
    .filter(({ svg }) => svg.length <= MAX_PATH_SVG_LENGTH)
    .slice(0, MAX_TURN_PATHS)
}
