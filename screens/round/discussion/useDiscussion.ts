import { useFocusEffect, useIsFocused } from 'expo-router'
import { useCallback, useEffect, useRef, useState } from 'react'
import type { GameMode } from '@/core/modes'
import { useKeepAwake } from '@/platform/keepAwake'
import { mixpanelService } from '@/services/analytics/mixpanelService'
import { navigateToVoting, restartGameFlow } from '@/services/navigation'
import { useLatest } from '@/ui-kit/useLatest'
import { useOnce } from '@/ui-kit/useOnce'
import { useGameTimer } from './useGameTimer'

/** The group sees that the time is up before the ballot comes. */
const TIME_UP_MS = 600

export type Discussion = ReturnType<typeof useDiscussion>

/**
 * What a discussion is in every mode: a countdown that ends in the vote, and the ways to stop it, to
 * vote early, to read the rules and to leave.
 */
export function useDiscussion(
  mode: GameMode,
  describeVoting?: () => Readonly<Record<string, unknown>>,
) {
  const timer = useGameTimer()
  const { timeRemaining, isRunning, isPaused, showTimeUp } = timer
  const { startTimer, pauseTimer, resumeTimer } = timer
  const [sheet, setSheet] = useState<'exit' | 'help' | null>(null)
  const [isPausedByHelp, setIsPausedByHelp] = useState(false)
  const [isVoteOffered, setIsVoteOffered] = useState(false)
  const once = useOnce()
  useKeepAwake()
  // biome-ignore lint/correctness/useExhaustiveDependencies: the talk begins once
  useEffect(startTimer, [])
  // To the ballot there is another way than "Vote": the browser's forward button.
  const isFocused = useIsFocused()
  useEffect(() => {
    if (!isFocused) pauseTimer()
  }, [isFocused, pauseTimer])

  // Behind a ballot that is still coming in, the screen stays as it was.
  const isStopped = useRef(false)
  if (isFocused) isStopped.current = isPaused && !isPausedByHelp

  const logAction = (action: 'pause' | 'resume' | 'leave') =>
    mixpanelService.logEvent('game_action', {
      action,
      game_mode: mode,
      time_remaining: timeRemaining,
    })

  const openVoting = (entry: 'timeout' | 'early_vote') =>
    once.run(() => {
      mixpanelService.logEvent('voting_started', {
        game_mode: mode,
        entry,
        time_remaining: timeRemaining,
        ...describeVoting?.(),
      })
      setSheet(null)
      navigateToVoting()
    })

  const latest = useLatest({ showTimeUp, openVoting })

  // Whoever comes back from the ballot after the end looks once more, and then votes when they like.
  useFocusEffect(useCallback(() => setIsVoteOffered(latest.current.showTimeUp), []))

  useEffect(() => {
    if (!showTimeUp || isVoteOffered || !isFocused) return
    // What is still open would lie over the ballot.
    setSheet(null)
    const timeout = setTimeout(() => latest.current.openVoting('timeout'), TIME_UP_MS)
    return () => clearTimeout(timeout)
  }, [showTimeUp, isVoteOffered, isFocused])

  const actions = useStableActions({
    togglePause() {
      logAction(isPaused ? 'resume' : 'pause')
      if (isPaused) resumeTimer()
      else pauseTimer()
    },
    vote: () => openVoting(showTimeUp ? 'timeout' : 'early_vote'),
    openHelp() {
      setIsPausedByHelp(isRunning && !isPaused)
      pauseTimer()
      setSheet('help')
    },
    closeHelp() {
      setSheet(null)
      if (isPausedByHelp) resumeTimer()
      setIsPausedByHelp(false)
    },
    askToLeave: () => setSheet('exit'),
    stay: () => setSheet(null),
    leave: () =>
      once.run(() => {
        logAction('leave')
        setSheet(null)
        restartGameFlow()
      }),
  })

  return {
    ...timer,
    ...actions,
    mode,
    sheet,
    /** Stopped by the group, not by the rules that somebody reads. */
    isStopped: isStopped.current,
    isVoteOffered,
  }
}

/** The same functions for good, so that controls needn't be rendered with every second that passes. */
function useStableActions<Name extends string>(
  actions: Readonly<Record<Name, () => void>>,
): Readonly<Record<Name, () => void>> {
  const latest = useLatest(actions)
  const [stable] = useState(() => {
    const names = Object.keys(actions) as Name[]
    const calls = names.map((name) => [name, () => latest.current[name]()])
    return Object.fromEntries(calls) as Record<Name, () => void>
  })
  return stable
}
