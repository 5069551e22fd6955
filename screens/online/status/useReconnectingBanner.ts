import { useEffect, useRef, useState } from 'react'
import type { PhaseName } from '@/core/onlineRoom'
import { isInBackground, onAppStateChange } from '@/platform/appState'
import { mixpanelService } from '@/services/analytics/mixpanelService'
import { useLatest } from '@/ui-kit/useLatest'

const PATIENCE_MS = 3000
/** A phone that has just been unlocked needs longer to find its network. */
const PATIENCE_AFTER_RESUME_MS = 5000
const JUST_RESUMED_MS = 5000

interface ShownOutage {
  readonly startedAt: number
  readonly shownAt: number
  readonly afterResume: boolean
}

const secondsSince = (time: number) => Math.round((Date.now() - time) / 1000)

/** Whether this device has been without its room for so long that the player should know. */
export function useReconnectingBanner(reconnecting: boolean, phase: PhaseName | null): boolean {
  const [isForeground, setIsForeground] = useState(() => !isInBackground())
  const [isShown, setIsShown] = useState(false)
  const resumedAt = useRef(0)
  const shownOutage = useRef<ShownOutage | null>(null)
  const latestPhase = useLatest(phase)

  useEffect(
    () =>
      onAppStateChange((state) => {
        if (state === 'active') resumedAt.current = Date.now()
        if (state === 'background') shownOutage.current = null
        setIsForeground(state === 'active')
      }),
    [],
  )

  const isWaiting = reconnecting && isForeground
  useEffect(() => {
    if (!isWaiting) return undefined
    const startedAt = Date.now()
    const afterResume = startedAt - resumedAt.current < JUST_RESUMED_MS
    const patience = setTimeout(
      () => {
        shownOutage.current = { startedAt, shownAt: Date.now(), afterResume }
        setIsShown(true)
        mixpanelService.logEvent('online_reconnecting_shown', {
          phase: latestPhase.current,
          after_resume: afterResume,
        })
      },
      afterResume ? PATIENCE_AFTER_RESUME_MS : PATIENCE_MS,
    )
    return () => {
      clearTimeout(patience)
      setIsShown(false)
    }
  }, [isWaiting])

  useEffect(() => {
    if (reconnecting) return
    const outage = shownOutage.current
    shownOutage.current = null
    if (!outage) return
    mixpanelService.logEvent('online_reconnected', {
      duration_s: secondsSince(outage.shownAt),
      outage_s: secondsSince(outage.startedAt),
      after_resume: outage.afterResume,
      phase: latestPhase.current,
    })
  }, [reconnecting])

  return isShown
}
