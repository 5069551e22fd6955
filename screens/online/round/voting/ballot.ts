import type { GameMode } from '@/core/modes'
import {
  type PlayersByUid,
  type RoomPhase,
  type RoomPlayer,
  type RoomRound,
  type StrokesByTurn,
  votingDurationS,
} from '@/core/onlineRoom'
import { committedStrokes, type RemoteStroke } from '@/room-engine/rules/drawingTurns'
import { requiredRoundUids } from '@/room-engine/rules/players'

/** Of what this player can't choose: their own card, and all cards while they sit the round out. */
export const CLOSED_CARD_OPACITY = 0.5
/** How strongly the lines of those who aren't chosen still show. */
const FADED_OPACITY = 0.2

/** What both ballots are told, with faces or with the drawing. */
export interface BallotProps {
  title: string
  /** Who can be chosen, and this player too. */
  roster: readonly RoomPlayer[]
  myUid: string | null
  hostUid?: string
  selectedUid: string | null
  /** This player wasn't dealt into the round. */
  sitsOut: boolean
  /** Absent once this player has voted, or while they sit the round out. */
  onToggle?: (uid: string) => void
}

type BallotStroke = RemoteStroke & { readonly opacity: number }

/** How many of those whom the round waits for have voted. */
export function voteProgress(players: PlayersByUid, round: RoomRound | null) {
  const required = requiredRoundUids(players, round)
  const voted = required.filter((uid) => round?.votedUids[uid])
  return { voted: voted.length, total: required.length }
}

/** The whole length of the voting in seconds. */
export function votingTotalSeconds(phase: RoomPhase | null, mode: GameMode): number {
  if (!phase?.endsAt || phase.changedAt <= 0) return votingDurationS(mode)
  return Math.max(1, Math.round((phase.endsAt - phase.changedAt) / 1000))
}

/** The round's drawing; a chosen player's lines stand out from it. */
export function ballotStrokes(strokes: StrokesByTurn, selectedUid: string | null): BallotStroke[] {
  return committedStrokes(strokes).map((stroke) => ({
    ...stroke,
    opacity: selectedUid && stroke.uid !== selectedUid ? FADED_OPACITY : 1,
  }))
}
