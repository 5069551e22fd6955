import { Linking } from 'react-native'
import { expo } from '@/app.json'
import { homeAddress } from '@/platform/homeAddress'
import { settings } from '@/platform/settings'
import { openInStoreApp } from '@/platform/storeApp'

const APPLICATION_ID = expo.android.package
const STORE_WEB_PAGE = `https://play.google.com/store/apps/details?id=${APPLICATION_ID}`

/** Nothing happens when the system can't open it. */
export async function openUrl(url: string) {
  if (!url) return
  try {
    await Linking.openURL(url)
  } catch {}
}

/** A release that names no pages of its own has those that the browser version brings along. */
export const openPrivacyPolicy = () =>
  openUrl(settings.privacyPolicyUrl || `${homeAddress()}privacy.html`)

export const openTermsOfUse = () => openUrl(settings.termsOfUseUrl || `${homeAddress()}terms.html`)

/** Tells whom to ask where no support address is set. */
export const openContactPage = () => openUrl(`${homeAddress()}privacy.html#contact`)

export async function openStorePage() {
  if (settings.storePageUrl) return openUrl(settings.storePageUrl)
  try {
    await openInStoreApp(APPLICATION_ID)
  } catch {
    await openUrl(STORE_WEB_PAGE)
  }
}

export const openStoreReview = openStorePage
