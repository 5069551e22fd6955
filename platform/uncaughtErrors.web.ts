/** A page goes on after any of them. */
export function onUncaughtError(listener: (error: unknown, isFatal: boolean) => void) {
  window.addEventListener('error', (event) => listener(event.error ?? event.message, false))
  window.addEventListener('unhandledrejection', (event) => listener(event.reason, false))
}
