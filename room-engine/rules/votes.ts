import { MysteryTwistType } from '@/core/modes'
import type { PlayersByUid, RoomRound } from '@/core/onlineRoom'
import type { GamePlayer } from '@/core/players'
import { roundRoster } from './players'

/** Whom each voter voted for. */
export type VotesByVoter = Readonly<Record<string, string>>

/** Only those who play the round vote, and only for each other. */
export function countedVotes(
  votes: VotesByVoter,
  players: PlayersByUid,
  round: RoomRound | null,
): VotesByVoter {
  const roster = new Set(roundRoster(players, round).map(({ uid }) => uid))
  return Object.fromEntries(
    Object.entries(votes).filter(([voter, target]) => roster.has(voter) && roster.has(target)),
  )
}

/** The `seats` players with the most votes; a tie for the last seat spares everybody in it. */
export function tallyVotes(votes: VotesByVoter, seats: number): string[] {
  const counts = new Map<string, number>()
  for (const target of Object.values(votes)) counts.set(target, (counts.get(target) ?? 0) + 1)
  const ranked = [...counts].sort(([, one], [, other]) => other - one)
  const firstSpared = ranked[seats]?.[1] ?? 0
  return ranked
    .slice(0, seats)
    .filter(([, count]) => count > firstSpared)
    .map(([target]) => target)
}

/** An ordinary deal always has both imposters and others. */
export function inferMysteryTwist(dealt: readonly GamePlayer[]): MysteryTwistType | undefined {
  if (dealt.length === 0) return undefined
  if (dealt.every((player) => player.isImposter)) return MysteryTwistType.AllImposters
  if (!dealt.some((player) => player.isImposter)) return MysteryTwistType.NoImposters
  return undefined
}
