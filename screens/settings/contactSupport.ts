import { preferredLocales } from '@/platform/locales'
import { settings } from '@/platform/settings'
import { mixpanelService } from '@/services/analytics/mixpanelService'
import { openContactPage, openUrl } from '@/services/links'
import { userIdService } from '@/services/userId'

/** Opens a mail to the makers that says whose installation it is about. */
export async function contactSupport(source: string) {
  mixpanelService.logEvent('contact_us_tapped', { source })
  if (!settings.supportAddress) return openContactPage()
  const userId = await userIdService.getUserId()
  const locale = preferredLocales()[0]?.languageTag || 'unknown'
  await openUrl(supportMail(userId, locale))
}

function supportMail(userId: string, locale: string): string {
  const body = `\n\n\n${'-'.repeat(26)}\nSupport ID: ${userId}_android_${locale}`
  return `mailto:${settings.supportAddress}?body=${encodeURIComponent(body)}`
}
