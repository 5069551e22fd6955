import { keyValueStore } from './keyValueStore'
import type { SecureStore } from './secureStore'

/** A browser has no encrypted store of its own. */
export const secureStore: SecureStore = keyValueStore
