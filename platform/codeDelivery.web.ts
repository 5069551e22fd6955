// Brings what is replaced below.
import 'expo'

const FIRST_RETRY_AFTER_MS = 1000
const LONGEST_RETRY_MS = 8000
/** How the bundler calls the failure when the network doesn't deliver a piece of code. */
const NOT_DELIVERED = 'AsyncRequireError'

declare global {
  /** What every `import()` fetches its script with. */
  var __loadBundleAsync: (path: string) => Promise<void>
}

const fetchOnce = globalThis.__loadBundleAsync

/** Asks for a lost script until it arrives. index.html does the same for the first one. */
async function fetchScript(path: string, retryAfterMs = FIRST_RETRY_AFTER_MS): Promise<void> {
  try {
    await fetchOnce(path)
  } catch (failure) {
    if (!(failure instanceof Error && failure.name === NOT_DELIVERED)) throw failure
    await new Promise((resolve) => setTimeout(resolve, retryAfterMs))
    await fetchScript(path, Math.min(retryAfterMs * 2, LONGEST_RETRY_MS))
  }
}

globalThis.__loadBundleAsync = (path) => fetchScript(path)
