import { router } from 'expo-router'
import { Keyboard } from 'react-native'
import type { GameMode } from '@/core/modes'
import { submitAnswer, useAppDispatch, useAppSelector } from '@/core/store'
import { mixpanelService } from '@/services/analytics/mixpanelService'
import {
  navigateToDrawing,
  navigateToGameTimer,
  navigateToQuestionsDiscussion,
} from '@/services/navigation'
import { useBackKey } from '@/ui-kit/useBackKey'
import { useOnce } from '@/ui-kit/useOnce'

const OPEN_DISCUSSION: Record<GameMode, () => void> = {
  classic: navigateToGameTimer,
  drawing: navigateToDrawing,
  questions: navigateToQuestionsDiscussion,
}

/** Where the phone goes from the player at this place of the roster. */
export function useRoleReveal(index: number) {
  const dispatch = useAppDispatch()
  const once = useOnce()
  const players = useAppSelector((state) => state.game.players)
  const mode = useAppSelector((state) => state.game.gameSettings.gameMode)
  const isLast = index === players.length - 1

  const goBack = () => router.dismissTo('/game-config')
  useBackKey(goBack)

  const advance = () => {
    if (!isLast) {
      router.push(`/role-reveal/${index + 1}`)
      return
    }
    mixpanelService.logEvent('discussion_started', { game_mode: mode })
    router.dismissTo('/game-config')
    OPEN_DISCUSSION[mode]()
  }

  return {
    mode,
    player: players[index],
    next: players[index + 1],
    goBack,
    advance: () => once.run(advance),
    answer: (answer: string) =>
      once.run(() => {
        Keyboard.dismiss()
        const player = players[index]
        if (player) dispatch(submitAnswer({ playerId: player.id, answer }))
        advance()
      }),
  }
}
