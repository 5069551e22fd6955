import { useCallback, useEffect, useState } from 'react'
import { COUNTDOWN_TICK_MS, formatClock, secondsUntil } from '@/core/countdown'
import { useAppSelector } from '@/core/store'
import { type GameClock, pauseClock, resumeClock, startClock } from './gameClock'

/** The countdown of a discussion on one phone. */
export function useGameTimer() {
  const duration = useAppSelector((state) => state.game.gameSettings.gameDuration)
  const startingPlayerName = useAppSelector((state) => state.game.startingPlayerName)
  const [clock, setClock] = useState<GameClock | null>(null)
  const [timeRemaining, setTimeRemaining] = useState(duration)
  const showTimeUp = timeRemaining === 0
  const isPaused = clock?.pausedAtMs !== undefined

  useEffect(() => {
    if (!clock || isPaused || showTimeUp) return
    const tick = () => setTimeRemaining(secondsUntil(clock.endsAtMs, Date.now()))
    const timer = setInterval(tick, COUNTDOWN_TICK_MS)
    return () => clearInterval(timer)
  }, [clock, isPaused, showTimeUp])

  const startTimer = useCallback(() => setClock(startClock(duration, Date.now())), [duration])
  const pauseTimer = useCallback(() => {
    // There is nothing left to pause once the time is up.
    if (!showTimeUp) setClock((before) => before && pauseClock(before, Date.now()))
  }, [showTimeUp])
  const resumeTimer = useCallback(
    () => setClock((before) => before && resumeClock(before, Date.now())),
    [],
  )

  return {
    duration,
    timeRemaining,
    isRunning: clock !== null && !showTimeUp,
    isPaused,
    showTimeUp,
    timeDisplayText: formatClock(timeRemaining),
    startingPlayerName,
    startTimer,
    pauseTimer,
    resumeTimer,
  }
}
