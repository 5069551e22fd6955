import { useEffect, useState } from 'react'
import { GameStorage } from '@/core/deviceStorage'
import { resolveCrossPromo } from '@/core/experiments'
import { GameResult, hasWordOptions } from '@/core/modes'
import type { GamePlayer } from '@/core/players'
import { store } from '@/core/store'
import { mixpanelService } from '@/services/analytics/mixpanelService'
import { shouldShowCrossPromoSheet } from '../../prompts/crossPromo/crossPromo'
import type { Results } from './useResults'

const PROMO_DELAY_MS = 1200

/** The rounds that were counted, each by the players as they were dealt. */
const counted = new WeakSet<readonly GamePlayer[]>()

/** Counts and reports a round when its results are first seen, and says when apps may be promoted. */
export function useFinishedGame(results: Results) {
  const [isPromoOpen, setIsPromoOpen] = useState(false)

  // biome-ignore lint/correctness/useExhaustiveDependencies: a game is finished once.
  useEffect(() => {
    if (counted.has(results.players)) return
    counted.add(results.players)
    const event = describeGame(results)
    let isOpen = true
    let promoTimer: ReturnType<typeof setTimeout>

    const finish = async () => {
      const finishedGames = await GameStorage.incrementGameCount()
      if (finishedGames !== undefined) mixpanelService.setTotalGamesPlayed(finishedGames)
      mixpanelService.logEvent('game_results_viewed', event)
      if (finishedGames === undefined) return
      await resolveCrossPromo()
      if (!isOpen || !shouldShowCrossPromoSheet(finishedGames)) return
      promoTimer = setTimeout(() => setIsPromoOpen(true), PROMO_DELAY_MS)
    }
    void finish()
    return () => {
      isOpen = false
      clearTimeout(promoTimer)
    }
  }, [])

  return { isPromoOpen, closePromo: () => setIsPromoOpen(false) }
}

function describeGame({ gameResult, mysteryTwistType, secretWord }: Results) {
  const { gameSettings, selectedCategories } = store.getState().game
  const hasOptions = hasWordOptions(gameSettings.gameMode)
  return {
    game_mode: gameSettings.gameMode,
    imposters_count: gameSettings.imposterCount,
    hints_enabled: hasOptions && gameSettings.hintsEnabled,
    time_limit: gameSettings.gameDuration,
    categories: selectedCategories,
    imposters_won: gameResult === GameResult.ImpostersWin,
    mystery_twist_enabled: hasOptions && gameSettings.mysteryTwistEnabled,
    mystery_twist_type: mysteryTwistType ?? null,
    secret_word: secretWord,
  }
}
