import type { PlayersByUid, RoomMeta, RoomPlayer, RoomRound, RoomSettings } from '@/core/onlineRoom'

// A room for tests of rules: whatever a case doesn't mention is ordinary.

export const settings = (changes: Partial<RoomSettings> = {}): RoomSettings => ({
  gameDuration: 120,
  imposterCount: 1,
  hintsEnabled: true,
  gameMode: 'classic',
  mysteryTwistEnabled: false,
  drawingRounds: 2,
  drawingTurnDuration: 20,
  ...changes,
})

export const meta = (changes: Partial<RoomMeta> = {}): RoomMeta => ({
  createdAt: 1,
  expiresAt: 5_400_000,
  hostUid: 'a',
  status: 'open',
  protocol: 1,
  language: 'en',
  round: 0,
  settings: settings(),
  requiresNewerApp: false,
  ...changes,
})

const player = (uid: string, joinedAt: number): RoomPlayer => ({
  uid,
  name: `Player ${uid}`,
  appVersion: '',
  joinedAt,
  characterImageName: `character of ${uid}`,
  characterColor: '#ffffff',
  connected: true,
  lastSeen: 1,
})

/** Players "a", "b", ... in the order of joining, with changes to some of them. */
export function players(
  uids: string | readonly string[],
  changes: Readonly<Record<string, Partial<RoomPlayer>>> = {},
): PlayersByUid {
  return Object.fromEntries(
    [...uids].map((uid, index) => [uid, { ...player(uid, index + 1), ...changes[uid] }]),
  )
}

export const uidSet = (uids: string) =>
  Object.fromEntries([...uids].map((uid) => [uid, true] as const))

export const round = (participants: string, changes: Partial<RoomRound> = {}): RoomRound => ({
  startingPlayerUid: '',
  participantUids: uidSet(participants),
  revealAcks: {},
  votedUids: {},
  ...changes,
})
