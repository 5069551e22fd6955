import { getCharacterTheme } from '@/core/characters'
import { cutText } from '@/core/graphemes'
import { MAX_NAME_LENGTH } from '@/core/limits'
import type { MysteryTwistType } from '@/core/modes'
import {
  type DrawingPath,
  ONLINE_PROTOCOL,
  type PhaseName,
  type PlayersByUid,
  type RoomSettings,
} from '@/core/onlineRoom'
import { computeGameOutcome } from '@/core/outcome'
import type { GamePlayer } from '@/core/players'
import { sortedPlayers } from '../rules/players'
import { buildRoleFanout, toGamePlayer } from '../rules/roles'
import { inferMysteryTwist, tallyVotes, type VotesByVoter } from '../rules/votes'
import { parsePrivateRoles } from './parsers'
import { roomKeys } from './paths'

// What a device writes into a room. `ServerTime` is a number or the placeholder for which the
// database puts in its own clock.
type ServerTime = number | object

const uidSet = (uids: readonly string[]) => Object.fromEntries(uids.map((uid) => [uid, true]))

export function phaseNode(name: PhaseName, round: number, changedAt: ServerTime, endsAt?: number) {
  const phase = { name, round, roundKey: String(round), changedAt }
  return endsAt === undefined ? phase : { ...phase, endsAt }
}

export function newPlayerNode(name: string, appVersion: string, joinedAt: ServerTime) {
  return {
    name: cutText(name.trim(), MAX_NAME_LENGTH),
    appVersion,
    joinedAt,
    characterImageName: '',
    characterColor: '',
    connected: true,
    lastSeen: joinedAt,
  }
}

interface NewRoom {
  readonly hostUid: string
  readonly hostName: string
  readonly appVersion: string
  readonly settings: RoomSettings
  readonly language: string
  readonly expiresAt: number
  readonly createdAt: ServerTime
}

export function newRoomNode(room: NewRoom) {
  const { hostUid, settings, language, expiresAt, createdAt } = room
  return {
    meta: {
      createdAt,
      expiresAt,
      hostUid,
      status: 'open',
      protocol: ONLINE_PROTOCOL,
      language,
      round: -1,
      settings,
    },
    players: { [hostUid]: newPlayerNode(room.hostName, room.appVersion, createdAt) },
    phase: phaseNode('lobby', 0, createdAt),
  }
}

/** For a player whom the host sends away: their own device then ends the room. */
export const removedPlayerUpdate = { left: true, removed: true, connected: false } as const

/** Stands where the time would. It marks strokes that the drawer's own phone may still replace. */
export const HANDED_IN_BY_HOST = 0

export function turnStrokesNode(uid: string, paths: readonly DrawingPath[], at: number) {
  return { uid, paths, at }
}

export function reopenRoomUpdate(round: number, expiresAt: number, changedAt: ServerTime) {
  return {
    'meta/status': 'open',
    'meta/expiresAt': expiresAt,
    phase: phaseNode('lobby', round, changedAt),
  }
}

interface RoundStart {
  readonly round: number
  readonly assignedPlayers: readonly GamePlayer[]
  readonly settings: RoomSettings
  readonly startingPlayerUid: string
  readonly expiresAt: number
  readonly changedAt: ServerTime
}

/** One update deals the whole round; a role goes to its player's private node and nowhere else. */
export function roundStartUpdate(start: RoundStart): Record<string, unknown> {
  const { round, assignedPlayers, settings, startingPlayerUid, expiresAt, changedAt } = start
  const update: Record<string, unknown> = {
    'meta/status': 'inProgress',
    'meta/expiresAt': expiresAt,
    'meta/round': round,
    'meta/settings': settings,
    [roomKeys.startingPlayerUid(round)]: startingPlayerUid,
    [roomKeys.participantUids(round)]: uidSet(assignedPlayers.map(({ id }) => id)),
    phase: phaseNode('roleReveal', round, changedAt),
  }
  for (const [uid, role] of Object.entries(buildRoleFanout(assignedPlayers))) {
    update[roomKeys.privateRole(uid, round)] = role
  }
  for (const { id, characterImageName } of assignedPlayers) {
    update[roomKeys.playerCharacterImage(id)] = characterImageName
    update[roomKeys.playerCharacterColor(id)] = getCharacterTheme(characterImageName).colorHex
  }
  return update
}

interface DealtPlayers {
  readonly players: readonly GamePlayer[]
  /** Empty when nobody was dealt a word. */
  readonly secretWord: string
}

/** Who holds which role in a round, as the host reads it back when the vote is over. */
export function dealtPlayers(
  privateNode: unknown,
  players: PlayersByUid,
  round: number,
): DealtPlayers {
  const roles = parsePrivateRoles(privateNode, round)
  const dealt = sortedPlayers(players).flatMap((player) => {
    const role = roles[player.uid]
    return role ? [{ player, role }] : []
  })
  return {
    players: dealt.map(({ player, role }) => toGamePlayer(player, role.isImposter)),
    secretWord: dealt.find(({ role }) => role.secretWord)?.role.secretWord ?? '',
  }
}

interface FinishedVote extends DealtPlayers {
  readonly votes: VotesByVoter
  readonly imposterCount: number
}

export function roundResultsNode({ players, secretWord, votes, imposterCount }: FinishedVote) {
  const votedOut = tallyVotes(votes, imposterCount)
  const mysteryTwistType: MysteryTwistType | undefined = inferMysteryTwist(players)
  const { gameResult, imposterPlayers } = computeGameOutcome({
    players,
    playersVotedFor: votedOut,
    mysteryTwistType,
  })
  const results = {
    outcome: gameResult,
    imposterUids: uidSet(imposterPlayers.map(({ id }) => id)),
    secretWord,
    votedOutUids: uidSet(votedOut),
  }
  return mysteryTwistType ? { ...results, mysteryTwistType } : results
}
