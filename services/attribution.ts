import { installAttribution } from '@/platform/installAttribution'
import { settings } from '@/platform/settings'
import { adsConsentService } from './consent'

const PARTNER = 'google_dma'

let appliedConsent: boolean | undefined
let heldLink: string | undefined
let deferredLinkListener: ((url: string) => void) | undefined

/** Attribution is never a reason for the game to fail. */
function quietly(step: () => void) {
  try {
    step()
  } catch {}
}

export function initAdjust() {
  quietly(() =>
    installAttribution.start({
      appToken: settings.attributionToken,
      environment: 'production',
      onDeferredLink: deferredDeeplinkReceived,
    }),
  )
}

export function endFirstSessionDelay() {
  quietly(() => installAttribution.endFirstSessionDelay())
}

export function applyAdjustSharingState(doNotSell: boolean) {
  const { gdprApplies, hasStorageConsent, hasAttributionConsent, hasAdvertisingConsent } =
    adsConsentService
  const isWithdrawn = appliedConsent === true && !hasAttributionConsent
  appliedConsent = hasAttributionConsent
  quietly(() => {
    if (isWithdrawn) installAttribution.forgetDevice()
    installAttribution.sharePartnerData({
      enabled: hasAttributionConsent && !doNotSell,
      partner: PARTNER,
      options: {
        eea: flag(gdprApplies),
        ad_user_data: flag(hasStorageConsent),
        ad_personalization: flag(hasAdvertisingConsent),
      },
    })
  })
}

function flag(value: boolean) {
  return value ? '1' : '0'
}

/** An invite link that was opened, so that the click is counted. */
export function trackInviteLinkClick(url: string) {
  quietly(() => installAttribution.trackOpenedLink(url))
}

/** A link that led to the install waits here until start-up listens for it. */
export function deferredDeeplinkReceived(url: string) {
  if (deferredLinkListener) deferredLinkListener(url)
  else heldLink = url
}

export function onDeferredDeeplink(listener: (url: string) => void) {
  deferredLinkListener = listener
  const url = heldLink
  heldLink = undefined
  if (url !== undefined) listener(url)
}
