/**
 * Tells the listener of every error that nobody caught; what happened before happens still. A fatal one
 * ends the app, and that waits for the listener.
 */
export function onUncaughtError(listener: (error: unknown, isFatal: boolean) => Promise<void>) {
  const before = ErrorUtils.getGlobalHandler()
  ErrorUtils.setGlobalHandler((error, isFatal = false) => {
    const heard = listener(error, isFatal)
    if (isFatal) heard.finally(() => before(error, isFatal))
    else before(error, isFatal)
  })
}
