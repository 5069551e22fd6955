import { totalmem } from 'node:os'
import { getHeapStatistics } from 'node:v8'

const MB = 1_000_000
/** Of a computer, or a container in it. Nothing sets a limit to most. */
const machineBytes = Math.min(totalmem(), process.constrainedMemory() || totalmem())
/** For all that the server keeps: as much as Node takes, but half of a small computer at most. */
const memoryBytes = Math.min(getHeapStatistics().heap_size_limit, machineBytes / 2)
const roomsBytes = memoryBytes / 3

// What the server can be asked for. Ordinary play stays far below every one of these. Those that count
// by address have room for a school whose classes all play behind the same one.
export const limits = {
  // Time
  /**
   * What all that a phone has the server do may take: so much at once, then as much as comes back.
   * Drawing for twenty others takes a few milliseconds a second.
   */
  TIME_MS: 1000,
  TIME_PER_SECOND_MS: 100,

  // Connections
  /** Each takes some 20 kB. */
  CONNECTIONS: Math.min(10_000, Math.floor(memoryBytes / 60_000)),
  /** The client signs in as soon as it is connected; whoever doesn't only takes a place. */
  SIGN_IN_MS: 10_000,
  /** A phone that doesn't answer a ping until the next one counts as gone. */
  PING_INTERVAL_MS: 10_000,
  /**
   * A browser answers pings even while its page stands still; a page that runs speaks every 45 s.
   * After so many pings without a word its player counts as gone.
   */
  SILENT_PINGS: 10,
  /** Unsent data at which a phone is too slow to follow its room; also the most it can ask for at once. */
  UNSENT_BYTES: 8 * 1024 * 1024,
  /** Unsent, half received and waiting data of all phones together: beyond it those with most of it go. */
  HELD_BYTES: Math.min(128 * 1024 * 1024, memoryBytes / 4),
  /** How long a phone has to confirm that it was sent away. */
  CLOSE_MS: 2000,

  // Messages
  /** The client cuts longer messages into frames of this length; the server does the same. */
  FRAME_CHARS: 16_384,
  FRAME_BYTES: 4 * 16_384,
  MESSAGE_CHARS: 1_000_000,
  /** A frame comes in a few dozen pieces at most. */
  PARTS_PER_FRAME: 256,
  /**
   * Wrong room codes and opened rooms: so many at once from an address, then as many as come back.
   * There are a million codes, and a player mistypes one now and then.
   */
  CODES_PER_ADDRESS: 1000,
  CODES_PER_ADDRESS_AND_SECOND: 20,
  /**
   * Changes that a guest makes the other phones in a room take in: so many at once, then as many as come
   * back each second. Whoever hands in a drawing, votes and comes back from a tunnel makes three.
   */
  CHANGES: 10,
  CHANGES_PER_SECOND: 1,
  /** A longer change counts as several. The largest drawing has 120,000. */
  BYTES_PER_CHANGE: 12_000,
  /** The host's phone may make as many changes as so many guests. */
  GUESTS_PER_HOST: 10,
  /** Pieces of a line that others see while it is drawn: one whenever the display shows a new picture. */
  STROKES: 2000,
  STROKES_PER_SECOND: 400,
  BYTES_PER_STROKE: 500,

  // Data
  /** A point of a drawing lies nine deep. */
  PATH_DEPTH: 10,
  /** And of a key. */
  PATH_CHARS: 250,
  /** The start of a round with twenty players writes 67. */
  PATHS_PER_UPDATE: 128,
  /**
   * In a value, and in the maps that a write copies because it lies in them. They take the time rather
   * than the length of a text; a whole round has some hundred.
   */
  ENTRIES_PER_WRITE: 20_000,
  ENTRIES_PER_NODE: 500,
  /** A player has about ten. */
  LISTENERS_PER_CONNECTION: 30,
  /** Twenty players have two hundred. Half of them is for the players alone. */
  LISTENERS_PER_ROOM: 1000,
  DISCONNECT_CHARS_PER_CONNECTION: 1000,
  ALL_ROOMS_BYTES: roomsBytes,
  /**
   * What every room has for itself, so that no other one can keep it from growing: an evening with six
   * players, or a round in which twenty draw.
   */
  ROOM_BYTES: Math.min(0.8 * MB, roomsBytes / 80),
  LARGEST_ROOM_BYTES: Math.min(32 * MB, roomsBytes / 4),
  /** How long nobody has to listen in a room before it may go for others, if there are too many. */
  ROOM_IN_USE_MS: 10 * 60_000,

  // Waiting
  /** How long phones have to come back after a restart before they count as disconnected. */
  RETURN_AFTER_RESTART_MS: 30_000,
  SWEEP_INTERVAL_MS: 10 * 60_000,
  /** How long a room is kept past its `expiresAt`, as long as there is space for twice as much. */
  EXPIRED_ROOM_KEPT_MS: 24 * 60 * 60_000,

  // Plain requests
  REQUEST_HEADERS_MS: 10_000,
  REQUEST_MS: 15_000,
  /** How long a download may stand still: phones go through tunnels. */
  STANDSTILL_MS: 120_000,
  REQUEST_BODY_BYTES: 16_384,
  /** On one connection. Browsers and web servers wait for an answer before they ask again. */
  UNANSWERED_REQUESTS: 4,
} as const
