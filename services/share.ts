import { toErrorMessage } from '@/core/utilities'
import { findHomeAddress, homeAddress } from '@/platform/homeAddress'
import { settings } from '@/platform/settings'
import { type ShareResult, shareText } from '@/platform/share'
import { mixpanelService } from './analytics/mixpanelService'
import { showAlert } from './dialogs'
import i18n from './language/i18n'

/** Where the system has no way to share, the text is copied and the player told so. */
export async function shareLink(message: string, link: string): Promise<ShareResult> {
  const result = await shareText(`${message}\n\n${link}`)
  if (result.target === 'clipboard') showAlert(i18n.t('online.code_copied'))
  return result
}

export async function shareApp(source: string) {
  mixpanelService.logEvent('share_tapped', { source })
  try {
    if (!settings.shareUrl) await findHomeAddress()
    const link = settings.shareUrl || homeAddress()
    const { shared, target } = await shareLink(i18n.t('share.message'), link)
    if (!shared) return
    mixpanelService.logEvent('share_completed', { source, share_to: target ?? 'unknown' })
  } catch (error) {
    mixpanelService.logEvent('share_failed', { source, error: toErrorMessage(error) })
  }
}
