/** What a group sets for a round, on one phone as in a room. */
export interface RoundSettings {
  /** Discussion time in seconds. */
  readonly gameDuration: number
  readonly imposterCount: number
  readonly hintsEnabled: boolean
  readonly mysteryTwistEnabled: boolean
}
