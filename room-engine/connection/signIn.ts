import type { Auth } from '@/platform/databaseClient'
import type { LogOnlineError } from './onlineErrors'

/** Gives this device its user id, and notices when it gets another one. */
export function createSignIn(auth: Auth, logOnlineError: LogOnlineError): () => Promise<string> {
  let isListening = false
  let lastUid: string | null = null

  return function ensureSignedIn() {
    if (!isListening) {
      isListening = true
      // Where it fails the sign-in goes on: whether it is needed is the database's decision.
      auth.attest().catch((error) => logOnlineError('app_check', error))
      auth.onUserChanged((uid) => {
        if (lastUid && uid && uid !== lastUid) {
          logOnlineError('auth_user_changed', 'anonymous uid replaced')
        }
        lastUid = uid ?? lastUid
      })
    }
    return auth.signInAnonymously()
  }
}
