import { useMemo } from 'react'
import type { GamePlayer } from '@/core/players'
import { useAppSelector } from '@/core/store'

interface AnswerEntry {
  readonly player: GamePlayer
  readonly answer: string
}

/** The answers in the order they were dealt, which gives away nothing about who sat where. */
export function orderAnswers(
  players: readonly GamePlayer[],
  answers: Readonly<Record<string, string>>,
  answerOrder: readonly string[],
): AnswerEntry[] {
  const byId = new Map(players.map((player) => [player.id, player]))
  return answerOrder.flatMap((id) => {
    const player = byId.get(id)
    return player ? [{ player, answer: answers[id] ?? '' }] : []
  })
}

export function useQuestionAnswers(): readonly AnswerEntry[] {
  const players = useAppSelector((state) => state.game.players)
  const answers = useAppSelector((state) => state.game.answers)
  const answerOrder = useAppSelector((state) => state.game.answerOrder)
  return useMemo(() => orderAnswers(players, answers, answerOrder), [players, answers, answerOrder])
}
