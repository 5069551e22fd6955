import { InvalidInput } from '../json'
import { limits } from '../limits'

/** Small, since each tells a phone on a slow connection that the server is there. */
const PIECE_CHARS = 4096
const MOST_FRAMES = Math.ceil(limits.MESSAGE_CHARS / limits.FRAME_CHARS)

/** Long messages travel as a frame with the number of pieces, then the pieces. */
export function toFrames(message: string): string[] {
  if (message.length <= limits.FRAME_CHARS) return [message]
  const pieces: string[] = []
  for (let start = 0; start < message.length; ) {
    let end = start + PIECE_CHARS
    // A character outside the basic plane takes two places and must not be torn apart.
    if (/[\uD800-\uDBFF]/.test(message.charAt(end - 1))) end -= 1
    pieces.push(message.slice(start, end))
    start = end
  }
  return [String(pieces.length), ...pieces]
}

export class FrameReader {
  private missing = 0
  private pieces: string[] = []
  /** Of the message that isn't complete. */
  heldChars = 0

  /** The message that this frame completes, if it does. */
  read(frame: string): string | null {
    if (this.missing > 0) {
      this.pieces.push(frame)
      this.heldChars += frame.length
      if (this.heldChars > limits.MESSAGE_CHARS) throw new InvalidInput('Message too long')
      this.missing -= 1
      if (this.missing > 0) return null
      const message = this.pieces.join('')
      this.pieces = []
      this.heldChars = 0
      return message
    }
    if (!/^\d{1,6}$/.test(frame)) return frame
    // "0" only keeps the connection alive.
    this.missing = Number(frame)
    if (this.missing > MOST_FRAMES) throw new InvalidInput('Message too long')
    return null
  }
}
