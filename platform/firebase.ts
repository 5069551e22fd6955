let tell = () => {}

/** Settles when anything more has come from the database. */
export const nextArrival = () =>
  new Promise<void>((resolve) => {
    tell = resolve
  })

/** Tells of every piece of a message. The package itself waits until all have come, long on a slow line. */
function TellingSocket(...line: ConstructorParameters<typeof WebSocket>) {
  const socket = new WebSocket(...line)
  socket.addEventListener('message', () => tell())
  return socket
}

/** Fetches what online play needs of the database's package. */
export function loadFirebase() {
  // Where there is a `MozWebSocket`, as an old browser called it, the package takes that for its connection.
  Object.assign(globalThis, { MozWebSocket: TellingSocket })
  return import('./firebasePackages')
}
