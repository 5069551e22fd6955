import { router } from 'expo-router'
import { OnboardingStorage } from '@/core/deviceStorage'
import { IN_APP_NAV } from '@/services/navigation'
import { forgetEarlierPages } from '@/ui-kit/forgetEarlierPages'

/** Ends the introduction for good and hands over to the players screen. */
export function useFinishOnboarding() {
  return async () => {
    await OnboardingStorage.markOnboardingComplete()
    // The router would replace only the last page of the introduction.
    forgetEarlierPages()
    router.replace({ pathname: '/setup', params: IN_APP_NAV })
  }
}
