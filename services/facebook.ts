import { socialSdk } from '@/platform/socialSdk'
import { adsConsentService } from './consent'

export class FacebookService {
  async initialize() {
    try {
      const { hasAdvertisingConsent } = adsConsentService
      socialSdk.setAdvertiserIdCollection(hasAdvertisingConsent)
      await socialSdk.setAdvertiserTracking(hasAdvertisingConsent)
      socialSdk.start()
    } catch {
      // The game doesn't need it.
    }
  }
}

export const facebookService = new FacebookService()
