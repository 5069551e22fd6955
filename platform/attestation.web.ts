import type * as AppCheck from 'firebase/app-check'
import type { AttestationProvider } from './attestation'
import { settings } from './settings'

/** What vouches for the page at a hosted database. */
export const storeAttestation = (appCheck: typeof AppCheck): AttestationProvider | null =>
  settings.attestationSiteKey
    ? new appCheck.ReCaptchaEnterpriseProvider(settings.attestationSiteKey)
    : null
