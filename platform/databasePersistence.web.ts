import type * as FirebaseAuth from 'firebase/auth'

/** Keeps the anonymous account in the browser. */
export const devicePersistence = (auth: typeof FirebaseAuth) => auth.browserLocalPersistence
