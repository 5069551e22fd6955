import AsyncStorage from '@react-native-async-storage/async-storage'
import type * as FirebaseAuth from 'firebase/auth'

// The phone's build of the package has this function, its types leave it out.
declare module 'firebase/auth' {
  export function getReactNativePersistence(storage: typeof AsyncStorage): FirebaseAuth.Persistence
}

/** Keeps the anonymous account on the device. */
export const devicePersistence = (auth: typeof FirebaseAuth) =>
  auth.getReactNativePersistence(AsyncStorage)
