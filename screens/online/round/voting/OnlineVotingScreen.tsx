import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { BOTTOM_SCRIM_GRADIENT, colors } from '@/core/palette'
import { useAppSelector } from '@/core/store'
import { useKeepAwake } from '@/platform/keepAwake'
import { isHostAway, isSittingOut, roundRoster } from '@/room-engine/rules/players'
import { TimerHeader } from '@/screens/round/shared/TimerHeader'
import { AppScreen } from '@/ui-kit'
import { BottomActionBar, BottomActionSlot, BottomScrim } from '@/ui-kit/BottomActionBar'
import { UsersAltIcon } from '@/ui-kit/icons'
import { TouchThrough } from '@/ui-kit/TouchThrough'
import { useAnnounced } from '@/ui-kit/useAnnounced'
import { useLeaveRoom } from '../../actions/useLeaveRoom'
import { useSyncedCountdown } from '../../actions/useSyncedCountdown'
import { LeaveRoomButton } from '../../pieces/LeaveRoomButton'
import { swapIn, swapOut } from '../../pieces/swap'
import { ProgressPill } from '../../players/ProgressPill'
import { type BallotProps, voteProgress, votingTotalSeconds } from './ballot'
import { ClassicBallot } from './ClassicBallot'
import { DrawingBallot } from './DrawingBallot'
import { useVote } from './useVote'
import { VoteCountdownChip } from './VoteCountdownChip'

export function OnlineVotingScreen() {
  const { t } = useTranslation()
  useKeepAwake()
  const { requestLeave, leaveModal } = useLeaveRoom('voting')
  const room = useAppSelector((state) => state.room)
  const { players, round, meta, myUid, drawingStrokes } = room
  const vote = useVote()
  const { voted, total } = voteProgress(players, round)
  const isDrawingBallot =
    meta?.settings.gameMode === 'drawing' &&
    Object.values(drawingStrokes).some(({ paths }) => paths.length > 0)
  const ballot: BallotProps = {
    title: t((meta?.settings.imposterCount ?? 1) > 1 ? 'voting.title_multiple' : 'voting.title'),
    roster: roundRoster(players, round),
    myUid,
    hostUid: meta?.hostUid,
    selectedUid: vote.selectedUid,
    sitsOut: isSittingOut(round, myUid),
    onToggle: vote.canVote ? vote.toggle : undefined,
  }

  return (
    <AppScreen background="dark">
      {isDrawingBallot ? (
        <DrawingBallot {...ballot} strokes={drawingStrokes} />
      ) : (
        <ClassicBallot {...ballot} />
      )}
      {vote.canVote ? (
        <TouchThrough exiting={swapOut} style={styles.bar}>
          <BottomActionBar
            visible
            title={t('online.submit_vote')}
            disabled={vote.isSubmitDisabled}
            onPress={() => vote.submit(isDrawingBallot)}
            trailingIcon={<VotingCountdown />}
          />
        </TouchThrough>
      ) : (
        <>
          <BottomScrim gradient={BOTTOM_SCRIM_GRADIENT} />
          <BottomActionSlot entering={swapIn}>
            <View style={styles.pillGround}>
              <ProgressPill
                icon={UsersAltIcon}
                label={
                  voted === total && isHostAway(meta, players)
                    ? t('online.waiting_for_players', { count: 1 })
                    : t('online.players_voted', { voted, total })
                }
              />
            </View>
          </BottomActionSlot>
        </>
      )}
      <TimerHeader>
        <LeaveRoomButton onPress={requestLeave} />
      </TimerHeader>
      {leaveModal}
    </AppScreen>
  )
}

const LAST_SECONDS = 10
const SECONDS = { style: 'unit', unit: 'second', unitDisplay: 'long' } as const

/** Draws again every second, and nothing else with it. */
function VotingCountdown() {
  const { t, i18n } = useTranslation()
  const phase = useAppSelector((state) => state.room.phase)
  const mode = useAppSelector((state) => state.room.meta?.settings.gameMode ?? 'classic')
  const { timeRemaining } = useSyncedCountdown(phase?.endsAt)
  useAnnounced(
    timeRemaining === LAST_SECONDS &&
      `${t('online.submit_vote')}: ${LAST_SECONDS.toLocaleString(i18n.language, SECONDS)}`,
  )
  return (
    <VoteCountdownChip secondsLeft={timeRemaining} totalSeconds={votingTotalSeconds(phase, mode)} />
  )
}

const styles = StyleSheet.create({
  bar: { position: 'absolute', inset: 0 },
  // Else names would show through the pill.
  pillGround: { borderRadius: 40, backgroundColor: colors.violet975 },
})
