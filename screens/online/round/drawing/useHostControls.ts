import { secondsRemaining } from '@/core/countdown'
import type { DrawingTurn } from '@/core/onlineRoom'
import { nowServer, roomService } from '@/room-engine'
import { mixpanelService } from '@/services/analytics/mixpanelService'
import { useRoomAction } from '../../actions/useRoomAction'

/** What the host can do with everybody's drawing. */
export function useHostControls({ index, endsAt, pausedAt }: DrawingTurn) {
  const { run, pending } = useRoomAction()
  const isPaused = pausedAt !== undefined
  return {
    pending,
    togglePause() {
      mixpanelService.logEvent(isPaused ? 'online_drawing_resumed' : 'online_drawing_paused', {
        time_remaining: secondsRemaining(endsAt, pausedAt, nowServer()),
        turn_index: index,
      })
      run('pause_drawing', () =>
        isPaused ? roomService.resumeDrawingTurn() : roomService.pauseDrawingTurn(),
      )
    },
    endDrawing: () => run('end_drawing', () => roomService.startVoting()),
  }
}
