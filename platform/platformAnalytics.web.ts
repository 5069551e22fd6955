import type { ConsentTypes } from './platformAnalytics'

declare global {
  interface Window {
    gtag?: (command: 'consent', action: 'update', types: Record<string, string>) => void
  }
}

/**
 * Passes the consent to the analytics tag that a host may have added to the page. The game has none.
 */
export async function setPlatformConsent(consent: ConsentTypes): Promise<void> {
  const types = Object.entries(consent).map(([type, granted]) => [
    type,
    granted ? 'granted' : 'denied',
  ])
  window.gtag?.('consent', 'update', Object.fromEntries(types))
}
