import type * as AppCheck from 'firebase/app-check'

export type AttestationProvider = AppCheck.AppCheckOptions['provider']

/**
 * What vouches for the app at a hosted database. On a phone that is its store, through native
 * modules that the app doesn't carry: there only a development build's debug token does.
 */
export const storeAttestation = (_appCheck: typeof AppCheck): AttestationProvider | null => null
