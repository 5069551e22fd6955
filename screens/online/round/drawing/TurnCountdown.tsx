import { DRAWING_TURN_S, type DrawingTurn } from '@/core/onlineRoom'
import { useAppSelector } from '@/core/store'
import { drawingProgress } from '@/room-engine/rules/drawingTurns'
import { useSyncedCountdown } from '../../actions/useSyncedCountdown'
import { DrawingTurnBanner } from './DrawingTurnBanner'

/** With so many seconds left the countdown turns red. */
const LOW_TIME_S = 5

/** The banner of the current turn. It is drawn again every second, and nothing else with it. */
export function TurnCountdown({ turn, isMyTurn }: { turn: DrawingTurn; isMyTurn: boolean }) {
  const drawer = useAppSelector((state) => state.room.players[turn.uid])
  const order = useAppSelector((state) => state.room.drawingOrder)
  const totalSeconds = useAppSelector((state) => state.room.meta?.settings.drawingTurnDuration)
  const { timeRemaining } = useSyncedCountdown(turn.endsAt, turn.pausedAt)
  return (
    <DrawingTurnBanner
      drawerName={drawer?.name ?? ''}
      drawerCharacterImageName={drawer?.characterImageName ?? ''}
      isMyTurn={isMyTurn}
      secondsRemaining={timeRemaining}
      totalSeconds={totalSeconds ?? DRAWING_TURN_S}
      {...drawingProgress(order, turn.index)}
      alert={timeRemaining <= LOW_TIME_S}
    />
  )
}
