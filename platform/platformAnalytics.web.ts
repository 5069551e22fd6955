import type { ConsentTypes } from './platformAnalytics'

declare global {
  interface Window {
    gtag?: (command: 'consent', action: 'update', types: Record<string, string>) => void
  }
}

/** Reaches the tag that a host may have put into the page; the game itself brings none. */
export async function setPlatformConsent(consent: ConsentTypes): Promise<void> {
  const types = Object.entries(consent).map(([type, granted]) => [
    type,
    granted ? 'granted' : 'denied',
  ])
  window.gtag?.('consent', 'update', Object.fromEntries(types))
}
