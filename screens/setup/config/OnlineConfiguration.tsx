import { useLocalSearchParams } from 'expo-router'
import { useState } from 'react'
import { useTranslation } from 'react-i18next'
import { OnboardingStorage } from '@/core/deviceStorage'
import { clampImposterCount, MIN_PLAYERS } from '@/core/limits'
import { isOnlineGameMode } from '@/core/modes'
import { DEFAULT_DRAWING_ROUNDS, DRAWING_TURN_S } from '@/core/onlineRoom'
import { store, useAppSelector } from '@/core/store'
import { roomService } from '@/room-engine'
import { activePlayers, canStartGame } from '@/room-engine/rules/players'
import { defaultRoomSettings } from '@/room-engine/rules/settings'
import { mixpanelService } from '@/services/analytics/mixpanelService'
import { useOnce } from '@/ui-kit/useOnce'
import { useReturnToLobbyBelowMinimum } from '../../online/actions/useReturnToLobbyBelowMinimum'
import { useRoomAction } from '../../online/actions/useRoomAction'
import { finishOnlineGameSetup, waitForRoundStart } from '../../online/flow/onlineNavigation'
import { ConfigurationPage } from './ConfigurationPage'
import { useSavedSettings } from './useSavedSettings'

/** Lets the host of an online room set up its next round and start it. */
export function OnlineConfiguration() {
  const { t } = useTranslation()
  useReturnToLobbyBelowMinimum(true)
  const { run, pending } = useRoomAction()
  const once = useOnce()
  const params = useLocalSearchParams<{ mode?: string }>()
  const players = useAppSelector((state) => state.room.players)
  const roomSettings = useAppSelector((state) => state.room.meta?.settings)
  const playerCount = activePlayers(players).length
  const mode = isOnlineGameMode(params.mode) ? params.mode : (roomSettings?.gameMode ?? 'classic')
  const saved = useSavedSettings(playerCount)
  const [rounds, setRounds] = useState(roomSettings?.drawingRounds ?? DEFAULT_DRAWING_ROUNDS)
  const [turnDuration, setTurnDuration] = useState(
    roomSettings?.drawingTurnDuration ?? DRAWING_TURN_S,
  )

  const start = async () => {
    saved.persist()
    const settings = {
      ...defaultRoomSettings(saved.settings),
      imposterCount: clampImposterCount(
        saved.settings.imposterCount,
        Math.max(playerCount, MIN_PLAYERS),
      ),
      gameMode: mode,
      drawingRounds: rounds,
      drawingTurnDuration: turnDuration,
    }
    const properties = {
      players_count: playerCount,
      imposters_count: settings.imposterCount,
      time_limit: settings.gameDuration,
      hints_enabled: settings.hintsEnabled,
      game_mode: mode,
      mystery_twist_enabled: settings.mysteryTwistEnabled,
      drawing_rounds: rounds,
      drawing_turn_duration: turnDuration,
      categories: store.getState().game.selectedCategories,
    }
    const result = await run('start_game', async () => {
      await roomService.startGame(settings)
      mixpanelService.logEvent('online_game_started', properties)
      void OnboardingStorage.markOnboardingComplete()
      // Until the round is here, another press would start and report it again.
      await waitForRoundStart()
    })
    if (result !== 'skipped') finishOnlineGameSetup()
  }

  return (
    <ConfigurationPage
      isOnline
      mode={mode}
      playerCount={playerCount}
      saved={saved}
      once={once}
      drawing={
        mode === 'drawing'
          ? {
              rounds,
              onRoundsChange: setRounds,
              turnDuration,
              onTurnDurationChange: setTurnDuration,
            }
          : undefined
      }
      action={{
        title: t('online.start_game'),
        disabled: pending || !canStartGame(players),
        loading: pending,
        onPress: start,
      }}
    />
  )
}
