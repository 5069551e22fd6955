import { Linking } from 'react-native'

/** Opens an app's page in the store's own app; rejects where there is none. */
export async function openInStoreApp(applicationId: string): Promise<void> {
  await Linking.openURL(`market://details?id=${applicationId}`)
}
