import { useEffect } from 'react'
import { OnlineStorage } from '@/core/deviceStorage'
import { GameResult } from '@/core/modes'
import { type RoomSliceState, store } from '@/core/store'
import { isSittingOut } from '@/room-engine/rules/players'
import { mixpanelService } from '@/services/analytics/mixpanelService'
import { useLatest } from '@/ui-kit/useLatest'
import type { OnlineResults } from './onlineResults'

type ViewedResults = Omit<OnlineResults, 'titleKey' | 'subtitleKey'>

/** Counts a round on this device, once, and reports how it ended. */
export function useFinishedRound(results: ViewedResults) {
  const latest = useLatest(results)
  const { ready, roundNumber } = results

  useEffect(() => {
    if (!ready) return
    const { room } = store.getState()
    const viewed = viewedProperties(latest.current, room)
    OnlineStorage.countRound(`${room.code} ${room.meta?.createdAt} ${roundNumber}`).then(
      (isNew) => isNew && mixpanelService.logEvent('online_game_results_viewed', viewed),
    )
  }, [ready, roundNumber])
}

const viewedProperties = (results: ViewedResults, { isHost, myUid, round }: RoomSliceState) => ({
  imposters_won: results.gameResult === GameResult.ImpostersWin,
  round_number: results.roundNumber,
  is_host: isHost,
  secret_word: results.secretWord,
  players_count: results.players.length,
  imposters_count: results.imposterPlayers.length,
  mystery_twist_type: results.mysteryTwistType ?? null,
  no_one_voted_out: results.votedOutUids.length === 0,
  // After a reload the results may be there before this player's own role.
  is_imposter: isSittingOut(round, myUid)
    ? null
    : results.imposterPlayers.some(({ id }) => id === myUid),
  voted_out: myUid !== null && results.votedOutUids.includes(myUid),
})
