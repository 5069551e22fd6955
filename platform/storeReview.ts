import { isAvailableAsync, requestReview } from 'expo-store-review'

/** The store's own question for a rating, asked inside the game. Browsers have none. */
export const storeReview = {
  canAsk: isAvailableAsync,
  /** Resolves when the player is back; nobody learns whether they were asked, or what they answered. */
  ask: requestReview,
}
