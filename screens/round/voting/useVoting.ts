import { useCallback, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { finishVoting, useAppDispatch, useAppSelector } from '@/core/store'
import { type Ballot, canToggle, toggle } from './ballot'

/** The group's one ballot: as many suspects as there are imposters. */
export function useVoting(onVoted: () => void) {
  const { t } = useTranslation()
  const dispatch = useAppDispatch()
  const players = useAppSelector((state) => state.game.players)
  const requiredVoteCount = useAppSelector((state) => state.game.gameSettings.imposterCount) || 1
  const [selectedPlayers, setSelectedPlayers] = useState<Ballot>([])
  const remainingVotes = requiredVoteCount - selectedPlayers.length
  const canSubmitVote = remainingVotes === 0

  const togglePlayerSelection = useCallback(
    (id: string) => setSelectedPlayers((ballot) => toggle(ballot, id, requiredVoteCount)),
    [requiredVoteCount],
  )

  return {
    players,
    selectedPlayers,
    requiredVoteCount,
    remainingVotes,
    canSubmitVote,
    votingTitle: t(requiredVoteCount > 1 ? 'voting.title_multiple' : 'voting.title'),
    votingInstructionText: t(canSubmitVote ? 'voting.ready' : 'voting.subtitle'),
    canToggle: (id: string) => canToggle(selectedPlayers, id, requiredVoteCount),
    togglePlayerSelection,
    castVote: () => {
      if (!canSubmitVote) return
      dispatch(finishVoting(selectedPlayers))
      onVoted()
    },
  }
}

export type Voting = ReturnType<typeof useVoting>
