import { pickQuestion, pickWord } from '@/core/contentPicker'
import { MonetizationStorage, MysteryTwistStorage } from '@/core/deviceStorage'
import { hasWordOptions } from '@/core/modes'
import { startGame, startQuestionsGame, store } from '@/core/store'
import { fetchRoundPictures } from '@/screens/round/shared/roundPictures'
import { mixpanelService } from '@/services/analytics/mixpanelService'

/** Picks what the next round is about and deals it. Rejects when there is nothing to pick or deal. */
export async function startLocalGame() {
  const gameNumber = MonetizationStorage.incrementGamesStarted()
  const { gameSettings, selectedCategories, players } = store.getState().game
  const { gameMode, imposterCount, gameDuration } = gameSettings
  const hasOptions = hasWordOptions(gameMode)
  const mysteryTwistEnabled = hasOptions && gameSettings.mysteryTwistEnabled

  if (hasOptions) {
    store.dispatch(startGame(await pickWord(selectedCategories)))
    if (mysteryTwistEnabled) void MysteryTwistStorage.incrementGamesPlayed()
  } else {
    store.dispatch(startQuestionsGame(await pickQuestion(selectedCategories)))
    MonetizationStorage.incrementQuestionsGamesStarted()
  }

  const { mysteryTwistType, currentSecretWord, players: dealt } = store.getState().game
  // In the order in which the phone goes round.
  void fetchRoundPictures(dealt)
  mixpanelService.logEvent('game_started', {
    game_number: gameNumber,
    game_mode: gameMode,
    players_count: players.length,
    imposters_count: imposterCount,
    hints_enabled: hasOptions && gameSettings.hintsEnabled,
    time_limit: gameDuration,
    categories: selectedCategories,
    mystery_twist_enabled: mysteryTwistEnabled,
    mystery_twist_type: mysteryTwistType ?? null,
    secret_word: currentSecretWord,
  })
}
