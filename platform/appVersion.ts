import { nativeApplicationVersion } from 'expo-application'

/** The installed version, as the store shows it; empty in a browser. */
export const appVersion = nativeApplicationVersion ?? ''
