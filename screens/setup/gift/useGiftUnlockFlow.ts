/*
 * Takes the player from a closed gift to the stored unlock. Asking for a review or skipping both
 * end in congratulate, which opens the gift: a skip runs it at once, a review on the next return
 * to the app. Continuing then stores the unlock, reports it and closes. The refs carry facts
 * between handlers without a render, while isOpened is state because callers draw from it.
 */
import { useEffect, useRef, useState } from 'react'
import { MysteryTwistStorage } from '@/core/deviceStorage'
import type { MysteryTwistVariant } from '@/core/experiments'
import { onAppStateChange } from '@/platform/appState'
import { mixpanelService } from '@/services/analytics/mixpanelService'
import { openStoreReview } from '@/services/links'
import { HapticFeedbackType, useVibration } from '@/services/vibration'
import { useLatest } from '@/ui-kit/useLatest'

const SOURCE = 'mystery_twist_gift'

interface GiftUnlockFlow {
  readonly visible: boolean
  readonly variant: MysteryTwistVariant
  /** Moves on from the gift to the congratulations. */
  readonly showCongrats: () => void
  readonly onUnlocked: () => void
  readonly close: () => void
}

/** From the gift to the unlocked twist. A review is asked for, never required. */
export function useGiftUnlockFlow(flow: GiftUnlockFlow) {
  const { visible, variant, onUnlocked, close } = flow
  const { triggerVibration } = useVibration()
  const [isOpened, setIsOpened] = useState(false)
  const hasRated = useRef(false)
  const awaitsReturn = useRef(false)
  const isUnlocking = useRef(false)

  useEffect(() => {
    if (!visible) return
    // A new showing starts closed and unrated, even if the hook stayed mounted since the last one.
    setIsOpened(false)
    hasRated.current = false
    isUnlocking.current = false
    mixpanelService.logEvent('rate_us_shown', { source: SOURCE })
  }, [visible])

  // Read through a ref, because the listener below subscribes once and would otherwise keep the
  // first render's showCongrats.
  const congratulate = useLatest(() => {
    setIsOpened(true)
    triggerVibration(HapticFeedbackType.Success)
    flow.showCongrats()
  })

  useEffect(
    () =>
      onAppStateChange((state) => {
        // Ordinary returns to the foreground are ignored. Clearing the flag first lets one trip to
        // the store congratulate once.
        if (state !== 'active' || !awaitsReturn.current) return
        awaitsReturn.current = false
        congratulate.current()
      }),
    [],
  )

  return {
    /** The gift is open: what was offered with it no longer counts. */
    isOpened,
    handleReviewUs: () => {
      hasRated.current = true
      mixpanelService.logEvent('rate_us_action', { source: SOURCE, action: 'rate' })
      awaitsReturn.current = true
      void openStoreReview()
    },
    handleSkip: () => {
      if (isOpened) return
      mixpanelService.logEvent('rate_us_action', { source: SOURCE, action: 'skip' })
      // Whoever comes back from the store later has been congratulated already.
      awaitsReturn.current = false
      congratulate.current()
    },
    handleContinue: async () => {
      // A ref changes at once, so a second tap during the storage write is stopped before any
      // render.
      if (isUnlocking.current) return
      isUnlocking.current = true
      triggerVibration(HapticFeedbackType.Medium)
      // Awaited, so that the event, onUnlocked and close follow only a write that succeeded.
      await MysteryTwistStorage.setUnlocked()
      mixpanelService.logEvent('mystery_twist_unlocked', {
        source: SOURCE,
        rated: hasRated.current,
        mystery_variant: variant,
      })
      onUnlocked()
      close()
    },
  }
}
