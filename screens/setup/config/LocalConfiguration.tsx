import { useNavigation } from 'expo-router'
import { useState } from 'react'
import { useTranslation } from 'react-i18next'
import { DrawingTutorialStorage } from '@/core/deviceStorage'
import type { GameMode } from '@/core/modes'
import { useAppSelector } from '@/core/store'
import { showAlert } from '@/services/dialogs'
import { navigateToDrawingTutorial, navigateToRoleReveal } from '@/services/navigation'
import { useOnce } from '@/ui-kit/useOnce'
import { ConfigurationPage } from './ConfigurationPage'
import { startLocalGame } from './startLocalGame'
import { useSavedSettings } from './useSavedSettings'

/** Sets up and deals a round for a group that shares this phone. */
export function LocalConfiguration() {
  const { t } = useTranslation()
  const navigation = useNavigation()
  const once = useOnce()
  /** Its own guard: one may go back while the word still loads. */
  const back = useOnce()
  const mode = useAppSelector((state) => state.game.gameSettings.gameMode)
  const playerCount = useAppSelector((state) => state.game.players.length)
  const saved = useSavedSettings(playerCount)
  const [isDealing, setIsDealing] = useState(false)

  const play = async () => {
    saved.persist()
    setIsDealing(true)
    try {
      await startLocalGame()
      const openRound = await chooseOpening(mode)
      // Whoever went back meanwhile stays where they are.
      if (navigation.isFocused()) openRound()
    } catch {
      showAlert(t('online.error_action_failed'))
      once.release()
    } finally {
      setIsDealing(false)
    }
  }

  return (
    <ConfigurationPage
      mode={mode}
      playerCount={playerCount}
      saved={saved}
      once={back}
      action={{ title: t('common.continue'), loading: isDealing, onPress: () => once.run(play) }}
    />
  )
}

/** Before the first drawing game the group learns how it goes. */
async function chooseOpening(mode: GameMode) {
  const needsTutorial = mode === 'drawing' && !(await DrawingTutorialStorage.hasShown())
  return needsTutorial ? navigateToDrawingTutorial : navigateToRoleReveal
}
