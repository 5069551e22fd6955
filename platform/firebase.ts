let tell = () => {}

/** Settles when anything more has come from the database. */
export const nextArrival = () =>
  new Promise<void>((resolve) => {
    tell = resolve
  })

/** The package itself tells of a message once it is complete, which takes long on a slow line. */
function TellingSocket(...line: ConstructorParameters<typeof WebSocket>) {
  const socket = new WebSocket(...line)
  socket.addEventListener('message', () => tell())
  return socket
}

/** Fetches what online play needs of the database's package. */
export function loadFirebase() {
  // Of all sockets it takes the one by this name first, which an old browser had.
  Object.assign(globalThis, { MozWebSocket: TellingSocket })
  return import('./firebasePackages')
}
