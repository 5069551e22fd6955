import { useTranslation } from 'react-i18next'
import { useAppSelector } from '@/core/store'
import { useKeepAwake } from '@/platform/keepAwake'
import { roomService } from '@/room-engine'
import { StartingPlayerHeader } from '@/screens/round/shared/discussion/StartingPlayerHeader'
import {
  TimerBottom,
  TimerCenter,
  TimerScreen,
} from '@/screens/round/shared/discussion/TimerScreen'
import { TimerHeader } from '@/screens/round/shared/TimerHeader'
import { mixpanelService } from '@/services/analytics/mixpanelService'
import { AppScreen, PauseIcon, ProgressOverlay, TimerActions, TimerDisplay } from '@/ui-kit'
import { useLeaveRoom } from '../../actions/useLeaveRoom'
import { useRoomAction } from '../../actions/useRoomAction'
import { useSyncedCountdown } from '../../actions/useSyncedCountdown'
import { LeaveRoomButton } from '../../pieces/LeaveRoomButton'
import { RoomLoading } from '../../pieces/RoomLoading'
import { swapIn, swapOut } from '../../pieces/swap'
import { ProgressPill } from '../../players/ProgressPill'
import { HelpButton } from '../HelpButton'

/** Everybody talks under the same clock; the host alone can stop it or end the talk. */
export function OnlineGameTimerScreen() {
  const { requestLeave, leaveModal } = useLeaveRoom('discussion')
  const { phase, round, players, meta, isHost } = useAppSelector((state) => state.room)
  const { timeRemaining, timeDisplayText, showTimeUp } = useSyncedCountdown(
    phase?.endsAt,
    phase?.pausedAt,
  )
  useKeepAwake()
  if (!phase?.endsAt || !round) {
    return (
      <RoomLoading background="dark" onLeave={requestLeave}>
        {leaveModal}
      </RoomLoading>
    )
  }

  const isPaused = phase.pausedAt !== undefined
  const nameOf = (uid?: string) => (uid && players[uid]?.name) || ''
  return (
    <AppScreen background="dark">
      <ProgressOverlay isPaused={isPaused} timeRemaining={timeRemaining} />
      <TimerScreen>
        <TimerHeader>
          <LeaveRoomButton onPress={requestLeave} />
          <HelpButton mode="classic" />
        </TimerHeader>
        <StartingPlayerHeader name={nameOf(round.startingPlayerUid)} visible={!showTimeUp} />
        <TimerCenter>
          <TimerDisplay timeText={timeDisplayText} />
        </TimerCenter>
        {isHost && !showTimeUp && (
          <HostControls isPaused={isPaused} timeRemaining={timeRemaining} />
        )}
        {!isHost && isPaused && !showTimeUp && <PausedBy name={nameOf(meta?.hostUid)} />}
      </TimerScreen>
      {leaveModal}
    </AppScreen>
  )
}

function HostControls({ isPaused, timeRemaining }: { isPaused: boolean; timeRemaining: number }) {
  const { run, pending } = useRoomAction()

  function togglePause() {
    const event = isPaused ? 'online_discussion_resumed' : 'online_discussion_paused'
    mixpanelService.logEvent(event, { time_remaining: timeRemaining })
    run('pause_discussion', () =>
      isPaused ? roomService.resumeDiscussion() : roomService.pauseDiscussion(),
    )
  }
  return (
    <TimerBottom>
      <TimerActions
        isPaused={isPaused}
        onTogglePause={togglePause}
        onVote={() => run('start_voting', () => roomService.startVoting())}
        disabled={pending}
      />
    </TimerBottom>
  )
}

function PausedBy({ name }: { name: string }) {
  const { t } = useTranslation()
  return (
    <TimerBottom entering={swapIn} exiting={swapOut}>
      <ProgressPill icon={PauseIcon} label={t('online.paused_by', { name })} />
    </TimerBottom>
  )
}
