// What one phone may ask of the server. Ordinary play stays far below every one of these.
export const limits = {
  // Connections
  CONNECTIONS: 10_000,
  /** A phone that doesn't answer a ping until the next one counts as gone. */
  PING_INTERVAL_MS: 10_000,
  /**
   * A browser answers pings even while its page stands still; a page that runs speaks every 45 s.
   * After so many pings without a word its player counts as gone.
   */
  SILENT_PINGS: 10,
  /** Unsent data at which a phone is too slow to follow its room. */
  UNSENT_BYTES: 8 * 1024 * 1024,

  // Messages
  /** The client cuts longer messages into frames of this length; the server does the same. */
  FRAME_CHARS: 16_384,
  FRAME_BYTES: 4 * 16_384,
  MESSAGE_CHARS: 1_000_000,
  /** Sustained rate; a burst may hold ten seconds' worth. Every path of an update counts as one. */
  MESSAGES_PER_SECOND: 200,
  /** Sent and asked for. */
  CHARS_PER_SECOND: 400_000,

  // Data
  PATH_DEPTH: 32,
  KEY_CHARS: 256,
  /** A write copies the nodes that it lies in. */
  ENTRIES_PER_NODE: 500,
  LISTENERS_PER_CONNECTION: 100,
  DISCONNECT_CHARS_PER_CONNECTION: 4096,
  ROOMS: 20_000,
  /** A room keeps the drawings of the whole evening: several million characters. */
  ROOM_CHARS: 32_000_000,
  ALL_ROOMS_CHARS: 300_000_000,

  // Time
  /** How long phones have to come back after a restart before they count as disconnected. */
  RETURN_AFTER_RESTART_MS: 30_000,
  SWEEP_INTERVAL_MS: 10 * 60_000,
  /** How long a room is kept past its `expiresAt`. */
  EXPIRED_ROOM_KEPT_MS: 24 * 60 * 60_000,

  // Plain requests
  REQUEST_HEADERS_MS: 10_000,
  REQUEST_MS: 15_000,
  REQUEST_BODY_BYTES: 16_384,
} as const
