import type { FirebaseApp } from 'firebase/app'
import type * as FirebaseAppCheck from 'firebase/app-check'

export interface Attestation {
  readonly debugToken: string
  /** None where nothing can vouch for the app. */
  provider(appCheck: typeof FirebaseAppCheck): FirebaseAppCheck.AppCheckOptions['provider'] | null
}

/** Must precede the first request: the package then proves every one. */
export async function startAttestation(app: FirebaseApp, { debugToken, provider }: Attestation) {
  const { appCheckPackage: appCheck } = await import('./firebasePackages')
  const refuse = () => Promise.reject(new Error('Only the debug token vouches for this app'))
  const vouching =
    provider(appCheck) ?? (debugToken ? new appCheck.CustomProvider({ getToken: refuse }) : null)
  if (!vouching) return undefined
  // The package looks for it under this name.
  if (debugToken) Object.assign(globalThis, { FIREBASE_APPCHECK_DEBUG_TOKEN: debugToken })
  const check = appCheck.initializeAppCheck(app, {
    provider: vouching,
    isTokenAutoRefreshEnabled: true,
  })
  return async () => {
    await appCheck.getToken(check)
  }
}
