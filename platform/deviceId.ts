import { getAndroidId, getIosIdForVendorAsync } from 'expo-application'
import { Platform } from 'react-native'

export async function deviceId(): Promise<string | null> {
  return Platform.OS === 'ios' ? getIosIdForVendorAsync() : getAndroidId()
}
