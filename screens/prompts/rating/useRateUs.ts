import { useCallback } from 'react'
import { RateUsStorage } from '@/core/deviceStorage'
import { openStoreReview } from '@/services/links'

export function useRateUs(onClose?: () => void) {
  const handleRateUs = useCallback(async () => {
    await openStoreReview()
    onClose?.()
  }, [onClose])
  return { handleRateUs, markAsShown: RateUsStorage.markRateUsShown }
}
