import { useMemo } from 'react'
import { useTranslation } from 'react-i18next'
import { computeGameOutcome } from '@/core/outcome'
import { useAppSelector } from '@/core/store'

/** The outcome of the local round in words and colors. */
export function useResults() {
  const { t } = useTranslation()
  const players = useAppSelector((state) => state.game.players)
  const currentSecretWord = useAppSelector((state) => state.game.currentSecretWord)
  const playersVotedFor = useAppSelector((state) => state.game.playersVotedFor)
  const mysteryTwistType = useAppSelector((state) => state.game.mysteryTwistType)
  const isQuestions = useAppSelector((state) => state.game.gameSettings.gameMode === 'questions')

  return useMemo(() => {
    const outcome = computeGameOutcome({ players, playersVotedFor, mysteryTwistType })
    return {
      gameResult: outcome.gameResult,
      gameResultTitle: t(outcome.titleKey),
      gameResultSubtitle: t(outcome.subtitleKey),
      players,
      imposterPlayers: outcome.imposterPlayers,
      secretWord: currentSecretWord || 'Unknown',
      imposterQuestion: isQuestions ? outcome.imposterPlayers[0]?.secretWord : undefined,
      background: outcome.background,
      isMysteryTwist: mysteryTwistType !== undefined,
      mysteryTwistType,
    }
  }, [t, players, currentSecretWord, playersVotedFor, mysteryTwistType, isQuestions])
}

export type Results = ReturnType<typeof useResults>
