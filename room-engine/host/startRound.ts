import type { Category } from '@/core/categories'
import type { PickedWord } from '@/core/contentPicker'
import { assignRoles } from '@/core/deal'
import { clampImposterCount } from '@/core/limits'
import { type PlayersByUid, ROOM_TTL_MS, type RoomMeta, type RoomSettings } from '@/core/onlineRoom'
import { pickRandom, type RandomSource } from '@/core/utilities'
import { SERVER_TIMESTAMP } from '@/platform/databaseClient'
import { reachServer } from '../connection/keepConnection'
import { roundStartUpdate } from '../protocol/nodes'
import { paths } from '../protocol/paths'
import type { RoomContext } from '../RoomContext'
import { canStartGame } from '../rules/players'
import { toGamePlayers } from '../rules/roles'
import { categoriesForRoom } from '../rules/settings'

/** Where the words of a round come from: the host's device. */
export interface RoomContent {
  pickWord(categories: readonly Category[]): Promise<PickedWord>
  getAvailableCategories(): readonly { readonly id: Category }[]
}

interface Dealer {
  readonly content: RoomContent
  readonly random: RandomSource
}

/**
 * Deals to whoever is there and closes the room for newcomers, in one change: a host whose page goes
 * before leaves the room as it was. Nothing happens when too few are left.
 */
export async function startRound(
  { room, store, database, serverClock }: RoomContext,
  { content, random }: Dealer,
  code: string,
  meta: RoomMeta,
  settings: RoomSettings = meta.settings,
): Promise<void> {
  const { selectedCategories } = store.getState().game
  const word = await content.pickWord(
    categoriesForRoom(selectedCategories, content.getAvailableCategories()),
  )
  // The word may have taken a while to come, and players have left since.
  await reachServer(database)
  const players = room.playersForHost
  if (!canStartGame(players)) return
  const round = {
    ...deal(players, word, meta.round + 1, settings, random),
    expiresAt: serverClock.now() + ROOM_TTL_MS,
    changedAt: SERVER_TIMESTAMP,
  }
  await database.update(paths.room(code), roundStartUpdate(round))
}

function deal(
  players: PlayersByUid,
  { word, hint }: PickedWord,
  round: number,
  settings: RoomSettings,
  random: RandomSource,
) {
  const dealtTo = toGamePlayers(players)
  const imposterCount = clampImposterCount(settings.imposterCount, dealtTo.length)
  const { players: assignedPlayers } = assignRoles(
    {
      players: dealtTo,
      imposterCount,
      secretWord: word,
      hint,
      hintsEnabled: settings.hintsEnabled,
      mysteryTwistEnabled: settings.mysteryTwistEnabled,
      mysteryTwistGamesPlayed: round,
    },
    random,
  )
  const startingPlayerUid = pickRandom(dealtTo, random)?.id ?? ''
  return { round, assignedPlayers, settings: { ...settings, imposterCount }, startingPlayerUid }
}
