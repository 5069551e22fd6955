import { useEffect, useState } from 'react'
import { MysteryTwistStorage } from '@/core/deviceStorage'
import {
  getMysteryTwistVariant,
  resolveMysteryTwistVariant,
  subscribeMysteryTwistVariant,
} from '@/core/experiments'
import { setMysteryTwistGamesPlayed, store, useAppDispatch } from '@/core/store'
import { mixpanelService } from '@/services/analytics/mixpanelService'

/** Whether the twist is still a gift (unknown at first), and how the gift looks. */
export function useMysteryTwist(isOnline: boolean) {
  const dispatch = useAppDispatch()
  const [isUnlocked, setIsUnlocked] = useState<boolean>()
  const [variant, setVariant] = useState(getMysteryTwistVariant)

  useEffect(() => {
    MysteryTwistStorage.isUnlocked().then((unlocked) => {
      setIsUnlocked(unlocked)
      const { mysteryTwistEnabled } = store.getState().game.gameSettings
      mixpanelService.logEvent(
        'game_setup_viewed',
        unlocked
          ? { mystery_card_state: 'unlocked', mystery_twist_enabled: mysteryTwistEnabled }
          : { mystery_card_state: 'locked' },
      )
    })
    if (isOnline) return
    MysteryTwistStorage.getGamesPlayed().then((count) =>
      dispatch(setMysteryTwistGamesPlayed(count)),
    )
  }, [isOnline, dispatch])

  useEffect(() => {
    void resolveMysteryTwistVariant()
    return subscribeMysteryTwistVariant(() => setVariant(getMysteryTwistVariant()))
  }, [])

  return { isUnlocked, variant, markUnlocked: () => setIsUnlocked(true) }
}
