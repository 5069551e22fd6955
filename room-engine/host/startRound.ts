import type { Category } from '@/core/categories'
import type { PickedWord } from '@/core/contentPicker'
import { assignRoles } from '@/core/deal'
import { clampImposterCount } from '@/core/limits'
import { type PlayersByUid, ROOM_TTL_MS, type RoomMeta, type RoomSettings } from '@/core/onlineRoom'
import { pickRandom, type RandomSource } from '@/core/utilities'
import { SERVER_TIMESTAMP } from '@/platform/databaseClient'
import { roundStartUpdate } from '../protocol/nodes'
import { parsePlayers } from '../protocol/parsers'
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
 * Closes the room for newcomers, then deals to whoever is there. The room opens again when too few
 * are left, and when anything fails.
 */
export async function startRound(
  context: RoomContext,
  dealer: Dealer,
  code: string,
  meta: RoomMeta,
  settings: RoomSettings = meta.settings,
): Promise<void> {
  const { database, serverClock } = context
  const reopen = () => database.update(paths.meta(code), { status: 'open' })
  const expiresAt = serverClock.now() + ROOM_TTL_MS
  await database.update(paths.meta(code), { status: 'inProgress', expiresAt })
  try {
    const players = parsePlayers(await database.get(paths.players(code)))
    if (!canStartGame(players)) {
      await reopen()
      return
    }
    const round = await dealRound(context, dealer, meta.round + 1, players, settings)
    await database.update(paths.room(code), round)
  } catch (error) {
    // The caller hears of the first failure; this one has the same cause.
    reopen().catch(() => {})
    throw error
  }
}

/** The one update that starts the round on every device. */
async function dealRound(
  { store }: RoomContext,
  { content, random }: Dealer,
  round: number,
  players: PlayersByUid,
  settings: RoomSettings,
) {
  const dealtTo = toGamePlayers(players)
  const imposterCount = clampImposterCount(settings.imposterCount, dealtTo.length)
  const { selectedCategories } = store.getState().game
  const { word, hint } = await content.pickWord(
    categoriesForRoom(selectedCategories, content.getAvailableCategories()),
  )
  const deal = assignRoles(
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
  return roundStartUpdate({
    round,
    assignedPlayers: deal.players,
    settings: { ...settings, imposterCount },
    startingPlayerUid: pickRandom(dealtTo, random)?.id ?? '',
    changedAt: SERVER_TIMESTAMP,
  })
}
