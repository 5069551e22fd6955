import { MysteryTwistStorage } from '@/core/deviceStorage'
import { createPlayers } from '@/core/players'
import { setPlayers, setSelectedCategories, store, updateGameSettings } from '@/core/store'
import { mixpanelService } from '@/services/analytics/mixpanelService'
import { getFirstImposterCount } from './gameConfig'
import { startLocalGame } from './startLocalGame'

const saved = {
  gameDuration: 120,
  hintsEnabled: true,
  mysteryTwistEnabled: true,
  imposterCount: 4,
}

test.each([
  [3, false, 1],
  [6, false, 2],
  [10, false, 3],
  [20, false, 5],
  [12, true, 4],
  [5, true, 2],
])('%i players, number chosen by the group: %s: %i imposters', (players, isCustom, expected) => {
  const settings = { ...saved, hasCustomImposterCount: isCustom }
  expect(getFirstImposterCount(settings, players)).toBe(expected)
})

describe('starting a round', () => {
  const logEvent = jest.spyOn(mixpanelService, 'logEvent')

  const countTwistGame = jest.spyOn(MysteryTwistStorage, 'incrementGamesPlayed')

  beforeEach(() => {
    jest.clearAllMocks()
    store.dispatch(setPlayers(createPlayers(['Mia', 'Jonas', 'Priya'])))
    store.dispatch(setSelectedCategories(['food']))
    store.dispatch(updateGameSettings({ ...saved, imposterCount: 1 }))
  })

  test.each([
    ['classic', true, 1],
    ['questions', false, 0],
  ] as const)('in %s mode hints and twist count: %s', async (gameMode, hasOptions, twistGames) => {
    store.dispatch(updateGameSettings({ gameMode }))
    await startLocalGame()

    const { players, currentSecretWord } = store.getState().game
    expect(players.every((player) => player.secretWord || player.isImposter)).toBe(true)
    expect(logEvent).toHaveBeenCalledWith(
      'game_started',
      expect.objectContaining({
        game_mode: gameMode,
        players_count: 3,
        categories: ['food'],
        hints_enabled: hasOptions,
        mystery_twist_enabled: hasOptions,
        secret_word: currentSecretWord,
      }),
    )
    expect(countTwistGame).toHaveBeenCalledTimes(twistGames)
  })

  test('without a word nothing is dealt or reported, and the caller hears of it', async () => {
    store.dispatch(setSelectedCategories([]))
    await expect(startLocalGame()).rejects.toThrow('no categories provided')
    expect(logEvent).not.toHaveBeenCalled()
  })
})
