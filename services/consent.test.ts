import { consentForm } from '@/platform/consentForm'
import { installAttribution } from '@/platform/installAttribution'
import { setPlatformConsent } from '@/platform/platformAnalytics'
import { applyAdjustSharingState } from './attribution'
import { adsConsentService, applyFirebaseConsent } from './consent'

jest.mock('@/platform/platformAnalytics', () => ({ setPlatformConsent: jest.fn(async () => {}) }))
const share = jest.spyOn(installAttribution, 'sharePartnerData').mockReturnValue()
const forget = jest.spyOn(installAttribution, 'forgetDevice').mockReturnValue()

async function answer(gdprApplies: boolean, purposes: string) {
  jest.spyOn(consentForm, 'gdprApplies').mockResolvedValue(gdprApplies)
  jest.spyOn(consentForm, 'purposeConsents').mockResolvedValue(purposes)
  await adsConsentService.gatherConsent()
}

test.each([
  // GDPR, purposes: storage, attribution, advertising, tracking
  [false, '', true, true, true, true],
  [true, '1000000', true, false, false, false],
  [true, '1001000', true, false, true, true],
  [true, '1000001', true, true, false, true],
  [true, '0001001', false, false, false, false],
  [true, '111', true, false, false, false],
])(
  'GDPR %s with purposes "%s" allows exactly what was granted',
  async (gdpr, purposes, ...allowed) => {
    await answer(gdpr, purposes)
    const { hasStorageConsent, hasAttributionConsent, hasAdvertisingConsent, hasTrackingConsent } =
      adsConsentService
    expect([
      hasStorageConsent,
      hasAttributionConsent,
      hasAdvertisingConsent,
      hasTrackingConsent,
    ]).toEqual(allowed)
  },
)

test('do-not-sell ends the sharing, and the two services hear of it in their own words', async () => {
  await answer(false, '')
  applyAdjustSharingState(true)
  applyFirebaseConsent(true)
  expect(share).toHaveBeenLastCalledWith({
    enabled: false,
    partner: 'google_dma',
    options: { eea: '0', ad_user_data: '1', ad_personalization: '1' },
  })
  expect(setPlatformConsent).toHaveBeenLastCalledWith({
    analytics_storage: true,
    ad_storage: true,
    ad_user_data: false,
    ad_personalization: false,
  })
})

test('withdrawn consent asks once to be forgotten, before anything else is said', async () => {
  await answer(false, '')
  applyAdjustSharingState(false)
  expect(forget).not.toHaveBeenCalled()
  jest.spyOn(consentForm, 'gather').mockRejectedValueOnce(new Error('no answer'))
  await adsConsentService.gatherConsent()
  share.mockClear()
  applyAdjustSharingState(false)
  applyAdjustSharingState(false)
  expect(forget).toHaveBeenCalledTimes(1)
  expect(forget.mock.invocationCallOrder[0]).toBeLessThan(share.mock.invocationCallOrder[0] ?? 0)
})
