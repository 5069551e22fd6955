import { totalmem } from 'node:os'
import { getHeapStatistics } from 'node:v8'

const MB = 1_000_000
/** Of a computer, or a container in it. Nothing sets a limit to most. */
const machineBytes = Math.min(totalmem(), process.constrainedMemory() || totalmem())
/**
 * For all that the server keeps. The last quarter of Node's heap is for passing things, and a small
 * computer has less than its heap may grow to.
 */
const memoryBytes = Math.min(
  0.75 * getHeapStatistics().heap_size_limit,
  (machineBytes - 100 * MB) / 2,
)
const roomsBytes = Math.min(800 * MB, memoryBytes / 2)

// What the server can be asked for. Ordinary play stays far below every one of these. Those that count
// by address have room for a school whose classes all play behind the same one.
export const limits = {
  // Connections
  /** Web sockets, all together. One takes 40 kB, if it listens as often as it may. */
  CONNECTIONS: Math.min(10_000, Math.floor(memoryBytes / 150_000)),
  /** How long a connected phone has to sign in. The client does so at once; others only take a place. */
  SIGN_IN_MS: 10_000,
  /** How often phones are pinged. One that hasn't answered until the next ping counts as gone. */
  PING_INTERVAL_MS: 10_000,
  /**
   * After so many pings without a word from its page a player counts as gone. A browser answers pings even
   * while its page stands still; a page that runs speaks every 45 s.
   */
  SILENT_PINGS: 10,
  /** Unsent data at which a phone is too slow to follow its room; also the most it can ask for at once. */
  UNSENT_BYTES: 8 * 1024 * 1024,
  /** Unsent, half received and waiting data of all phones together: beyond it those with most of it go. */
  HELD_BYTES: Math.min(128 * 1024 * 1024, memoryBytes / 5),
  /** How long a phone has to confirm that it was sent away. */
  CLOSE_MS: 2000,

  // Messages
  /** The client cuts longer messages into frames of this length. */
  FRAME_CHARS: 16_384,
  /** A frame as it travels: a character takes up to four bytes. */
  FRAME_BYTES: 4 * 16_384,
  /** A message that comes in many frames. */
  MESSAGE_CHARS: 1_000_000,
  /** The pieces that a frame comes in: a few dozen at most. */
  PARTS_PER_FRAME: 256,
  /** Wrong room codes, and opened rooms, from an address at once. A player mistypes one now and then. */
  CODES_PER_ADDRESS: 1000,
  /** Wrong room codes, and opened rooms, from an address for long. There are a million codes to guess. */
  CODES_PER_ADDRESS_AND_SECOND: 20,

  // Changes in a room, for which all other phones there draw their screens anew
  /** Players who haven't left, as many as the app lets in. */
  PLAYERS: 20,
  /** Changes that a guest may make at once. To hand in a drawing, to vote and to come back are three. */
  CHANGES: 10,
  /** Changes that a guest may make for long. */
  CHANGES_PER_SECOND: 1,
  /** A longer change counts as several. The longest drawing has ten times as much. */
  BYTES_PER_CHANGE: 12_000,
  /** The host's phone may make as many changes as so many guests, since it answers all of them. */
  GUESTS_PER_HOST: 25,
  /** Players who join a room at once: all twenty, and twice more when they have left it together. */
  JOINS: 75,
  /** Players who join a room for long. Each may make changes, and may leave for another one at once. */
  JOINS_PER_SECOND: 4,
  /** Pieces of a line that a drawer may show at once, while it is drawn. */
  STROKES: 2500,
  /** Pieces of a line that a drawer may show for long. The fastest displays make 240, and each counts two. */
  STROKES_PER_SECOND: 500,
  /** A longer piece of a line counts as several. Weak connections have to carry them too. */
  BYTES_PER_STROKE: 250,

  // Data
  /** Keys in a path. A point of a drawing lies nine deep. */
  PATH_DEPTH: 10,
  /** The length of a path, and of each key in a value. */
  PATH_CHARS: 250,
  /** Places that one update writes. The start of a round with twenty players writes 67. */
  PATHS_PER_UPDATE: 128,
  /**
   * Entries in a written value, or in the maps that are copied because an update lies in them. They take
   * the time, rather than the length of a text. A whole round has some hundred.
   */
  ENTRIES_PER_WRITE: 20_000,
  /** Entries of a single map in a room. */
  ENTRIES_PER_NODE: 500,
  /** Places that one phone listens to. A player's has about ten. */
  LISTENERS_PER_CONNECTION: 20,
  /** Places in a room that one player listens to, with all phones and windows. Each has nine. */
  LISTENERS_PER_PLAYER: 100,
  /** Listeners in a room: enough for twenty players who have as many as they may. Strangers get half. */
  LISTENERS_PER_ROOM: 2000,
  /** What a phone may ask to be written when it goes. */
  DISCONNECT_CHARS_PER_CONNECTION: 1000,
  /** What the rooms take in memory, all together. */
  ALL_ROOMS_BYTES: roomsBytes,
  /** What every room has for itself, so that no other one keeps it from growing: a round of drawings. */
  ROOM_BYTES: 0.4 * MB,
  /** Beyond this a room only grows where there is far more free than its address holds. */
  LARGE_ROOM_BYTES: MB,
  /** A room that has grown as far as it may. It takes as long to save as others have to wait. */
  LARGEST_ROOM_BYTES: 8 * MB,
  /** How long nobody has to listen in a room before it may go for others, if there are too many. */
  ROOM_IN_USE_MS: 10 * 60_000,

  // Waiting
  /** How long phones have to come back after a restart before they count as disconnected. */
  RETURN_AFTER_RESTART_MS: 30_000,
  /** How often the server looks for rooms that have expired. */
  SWEEP_INTERVAL_MS: 10 * 60_000,
  /** How long a room is kept past its `expiresAt`, as long as there is space for twice as much. */
  EXPIRED_ROOM_KEPT_MS: 24 * 60 * 60_000,

  // Plain requests
  /** How long the head of a plain request may take to arrive. */
  REQUEST_HEADERS_MS: 10_000,
  /** How long a whole plain request may take to arrive. */
  REQUEST_MS: 15_000,
  /** How long a connection waits for its next request: on a slow connection a new one takes seconds. */
  IDLE_MS: 60_000,
  /** How long a download may stand still: phones go through tunnels. */
  STANDSTILL_MS: 120_000,
  /** The body of a plain request: a token to sign in with. */
  REQUEST_BODY_BYTES: 16_384,
  /** Plain requests in a row on one connection. Browsers and web servers wait for each answer. */
  UNANSWERED_REQUESTS: 4,
} as const
