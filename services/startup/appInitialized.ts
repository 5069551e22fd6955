let isInitialized = false

/** Until start-up has brought the services up, no route but the start route may open. */
export const isAppInitialized = () => isInitialized

export function markAppInitialized() {
  isInitialized = true
}
