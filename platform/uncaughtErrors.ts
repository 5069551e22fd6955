/**
 * Tells the listener of every error that nobody caught. The system still handles it as before; when an
 * error ends the app, that waits for the listener.
 */
export function onUncaughtError(listener: (error: unknown, isFatal: boolean) => Promise<void>) {
  const before = ErrorUtils.getGlobalHandler()
  ErrorUtils.setGlobalHandler((error, isFatal = false) => {
    const heard = listener(error, isFatal)
    if (isFatal) heard.finally(() => before(error, isFatal))
    else before(error, isFatal)
  })
}
