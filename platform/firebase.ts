let tell = () => {}

/** Settles when anything more has come from the database. */
export const nextArrival = () =>
  new Promise<void>((resolve) => {
    tell = resolve
  })

/** Tells of every piece of a message: the package itself waits for all of them, long on a slow connection. */
function TellingSocket(...args: ConstructorParameters<typeof WebSocket>) {
  const socket = new WebSocket(...args)
  socket.addEventListener('message', () => tell())
  return socket
}

/** Fetches what online play needs of the database's package. */
export function loadFirebase() {
  // Where there is a `MozWebSocket`, as an old browser called it, the package takes that for its connection.
  Object.assign(globalThis, { MozWebSocket: TellingSocket })
  return import('./firebasePackages')
}
