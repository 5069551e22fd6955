import { getItemAsync, setItemAsync } from 'expo-secure-store'

/** Texts that the system keeps encrypted and that outlive a new installation where it allows that. */
export interface SecureStore {
  read(key: string): Promise<string | null>
  write(key: string, value: string): Promise<void>
}

export const secureStore: SecureStore = {
  read: (key) => getItemAsync(key),
  write: (key, value) => setItemAsync(key, value),
}
