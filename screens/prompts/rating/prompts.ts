import { StoreReviewStorage } from '@/core/deviceStorage'
import { storeReview } from '@/platform/storeReview'
import { mixpanelService } from '@/services/analytics/mixpanelService'

// The moments at which the game may ask for something. Two of them ask for nothing so far.
export const runOnboardingEndPrompts = () => requestStoreReviewOnce('onboarding')

export async function runFirstTutorialClosePrompts() {}

export async function runMainMenuPrompts(_gameCount: number) {}

/** Asks for the store's review, once an installation. */
export async function requestStoreReviewOnce(source: string) {
  try {
    if (await StoreReviewStorage.hasRequestedStoreReview()) return
    if (!(await storeReview.canAsk())) return
    await storeReview.ask()
    await StoreReviewStorage.markStoreReviewRequested()
    mixpanelService.logEvent('store_review_requested', { source })
  } catch {
    // The store refused: the next occasion asks again.
  }
}
