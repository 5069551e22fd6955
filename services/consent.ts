import { toErrorMessage } from '@/core/utilities'
import { consentForm } from '@/platform/consentForm'
import { setPlatformConsent } from '@/platform/platformAnalytics'
import { mixpanelService } from './analytics/mixpanelService'

/** Purposes of the Transparency and Consent Framework. */
const STORE_ON_DEVICE = 1
const PERSONALISE_ADVERTISING = 4
const MEASURE_ADVERTISING = 7

/** What the player allows, asked anew at every start; until then, nothing. */
export class AdsConsentService {
  private _isResolved = false
  private _gdprApplies = false
  private _hasStorageConsent = false
  private _hasAttributionConsent = false
  private _hasAdvertisingConsent = false

  get isResolved() {
    return this._isResolved
  }

  get gdprApplies() {
    return this._gdprApplies
  }

  get hasStorageConsent() {
    return this._hasStorageConsent
  }

  get hasAttributionConsent() {
    return this._hasAttributionConsent
  }

  get hasAdvertisingConsent() {
    return this._hasAdvertisingConsent
  }

  get hasTrackingConsent() {
    return this._hasAttributionConsent || this._hasAdvertisingConsent
  }

  async gatherConsent() {
    try {
      await consentForm.gather()
      await this.syncStateFromUmp()
    } catch (error) {
      this._gdprApplies = true
      this._hasStorageConsent = false
      this._hasAttributionConsent = false
      this._hasAdvertisingConsent = false
      mixpanelService.logEvent('ads_consent_gather_failed', { error: toErrorMessage(error) })
    }
  }

  private async syncStateFromUmp() {
    const [gdprApplies, purposes] = await Promise.all([
      consentForm.gdprApplies(),
      consentForm.purposeConsents(),
    ])
    const allows = (...needed: number[]) =>
      !gdprApplies || needed.every((purpose) => purposes[purpose - 1] === '1')
    this._isResolved = true
    this._gdprApplies = gdprApplies
    this._hasStorageConsent = allows(STORE_ON_DEVICE)
    this._hasAttributionConsent = allows(STORE_ON_DEVICE, MEASURE_ADVERTISING)
    this._hasAdvertisingConsent = allows(STORE_ON_DEVICE, PERSONALISE_ADVERTISING)
  }
}

export const adsConsentService = new AdsConsentService()

export function applyFirebaseConsent(doNotSell: boolean) {
  const { isResolved, hasStorageConsent, hasAttributionConsent, hasAdvertisingConsent } =
    adsConsentService
  if (!isResolved) return
  setPlatformConsent({
    analytics_storage: hasStorageConsent,
    ad_storage: hasStorageConsent,
    ad_user_data: hasAttributionConsent && !doNotSell,
    ad_personalization: hasAdvertisingConsent && !doNotSell,
    // The platform keeps what it was told last.
  }).catch(() => {})
}
