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
  CONNECTIONS: 10_000,
  CONNECTIONS_PER_ADDRESS: 4000,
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
  HELD_BYTES: 128 * 1024 * 1024,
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
   * Requests for rooms that don't exist: there are a million codes, and a player mistypes one now and
   * then. So many at once from an address, then as many as come back. Half of them is for the first
   * ones of each phone, so that one that guesses keeps nobody else from joining.
   */
  FIRST_WRONG_CODES: 5,
  WRONG_CODES_PER_ADDRESS: 4000,
  WRONG_CODES_PER_ADDRESS_AND_SECOND: 10,

  // Data
  PATH_DEPTH: 32,
  /** And of a key. */
  PATH_CHARS: 1000,
  /** The end of a round writes some dozen. */
  PATHS_PER_UPDATE: 1000,
  /** A value takes its time by these rather than by its length; a whole round has some hundred. */
  ENTRIES_PER_VALUE: 20_000,
  /** A write copies the nodes that it lies in. */
  ENTRIES_PER_NODE: 500,
  LISTENERS_PER_CONNECTION: 100,
  /** Twenty players have two hundred. Half of them is for the players alone. */
  LISTENERS_PER_ROOM: 1000,
  DISCONNECT_CHARS_PER_CONNECTION: 4096,
  ROOMS: 20_000,
  ROOMS_PER_ADDRESS: 5000,
  /** A room keeps the drawings of the whole evening: several million characters. */
  ROOM_CHARS: 32_000_000,
  ALL_ROOMS_CHARS: 300_000_000,
  /** In the rooms that were opened from one address. Half of it is for small rooms alone. */
  CHARS_PER_ADDRESS: 200_000_000,
  SMALL_ROOM_CHARS: 1_000_000,

  // Waiting
  /** How long phones have to come back after a restart before they count as disconnected. */
  RETURN_AFTER_RESTART_MS: 30_000,
  SWEEP_INTERVAL_MS: 10 * 60_000,
  /** How long a room is kept past its `expiresAt`. */
  EXPIRED_ROOM_KEPT_MS: 24 * 60 * 60_000,

  // Plain requests
  REQUEST_HEADERS_MS: 10_000,
  REQUEST_MS: 15_000,
  /** How long a download may stand still: phones go through tunnels. */
  STANDSTILL_MS: 120_000,
  REQUEST_BODY_BYTES: 16_384,
} as const
