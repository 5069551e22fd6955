import { useState } from 'react'
import { secondsUntil } from '@/core/countdown'
import { useAppSelector } from '@/core/store'
import { nowServer, roomService } from '@/room-engine'
import { isSittingOut } from '@/room-engine/rules/players'
import { mixpanelService } from '@/services/analytics/mixpanelService'
import { useRoomAction } from '../../actions/useRoomAction'

/** This player's one vote: a choice that stays on their phone until they submit it. */
export function useVote() {
  const { myUid, round, phase, meta, myRole } = useAppSelector((state) => state.room)
  const { run, pending, offline } = useRoomAction()
  const phaseRound = phase?.round
  const [choice, setChoice] = useState<{ uid: string | null; phaseRound?: number }>({ uid: null })
  const selectedUid = choice.phaseRound === phaseRound ? choice.uid : null
  const canVote = !(myUid && round?.votedUids[myUid]) && !isSittingOut(round, myUid)

  return {
    selectedUid,
    canVote,
    isSubmitDisabled: !selectedUid || pending || offline,
    toggle: (uid: string) => setChoice({ uid: uid === selectedUid ? null : uid, phaseRound }),
    async submit(isDrawingBallot: boolean) {
      if (!selectedUid) return
      const result = await run('submit_vote', () => roomService.submitVote(selectedUid))
      if (result !== 'done') return
      mixpanelService.logEvent('online_vote_submitted', {
        game_mode: meta?.settings.gameMode ?? 'classic',
        is_drawing_ballot: isDrawingBallot,
        is_imposter: myRole?.isImposter ?? null,
        time_remaining: phase?.endsAt ? secondsUntil(phase.endsAt, nowServer()) : 0,
      })
    },
  }
}
