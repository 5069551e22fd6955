/** Tells the listener of every error that nobody caught; what happened before happens still. */
export function onUncaughtError(listener: (error: unknown) => void) {
  const before = ErrorUtils.getGlobalHandler()
  ErrorUtils.setGlobalHandler((error, isFatal) => {
    listener(error)
    before(error, isFatal)
  })
}
