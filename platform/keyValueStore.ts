import AsyncStorage from '@react-native-async-storage/async-storage'

/** Texts that stay on the device until the app's data is cleared. Every operation may fail. */
export interface KeyValueStore {
  read(key: string): Promise<string | null>
  readMany(keys: readonly string[]): Promise<ReadonlyMap<string, string>>
  write(key: string, value: string): Promise<void>
}

export const keyValueStore: KeyValueStore = {
  read: (key) => AsyncStorage.getItem(key),
  async readMany(keys) {
    const found = new Map<string, string>()
    for (const [key, value] of await AsyncStorage.multiGet(keys)) {
      if (value !== null) found.set(key, value)
    }
    return found
  },
  write: (key, value) => AsyncStorage.setItem(key, value),
}
