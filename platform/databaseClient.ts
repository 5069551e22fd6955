import type * as FirebaseAuth from 'firebase/auth'
import { ConnectionRevival } from './connectionRevival'
import { loadFirebase, nextArrival } from './firebase'
import { type Attestation, startAttestation } from './startAttestation'

/** The realtime database, by paths such as "rooms/ABCD/phase". Values are plain JSON or null. */
export interface Database {
  set(path: string, value: unknown): Promise<void>
  /** Writes several relative paths below `path` as one change; null removes. */
  update(path: string, values: Readonly<Record<string, unknown>>): Promise<void>
  remove(path: string): Promise<void>
  get(path: string): Promise<unknown>
  /**
   * Calls `listener` with the value at `path` now and after every change, until detached.
   * `refused` hears when the device may not, or no longer, read there; the listener is then over.
   */
  onValue(
    path: string,
    listener: (value: unknown) => void,
    refused?: (error: Error) => void,
  ): () => void
  /**
   * Settles when the server itself has answered, and has thereby told all that it had to tell:
   * `get` may answer from what the device knew before it was cut off.
   */
  answered(): Promise<void>
  /**
   * Replaces the connection if it died unnoticed; a living one stays, however slow it is, and nobody is
   * missed.
   */
  revive(): Promise<void>
  /** What the database writes by itself when it loses this device. */
  onDisconnect(path: string): {
    set(value: unknown): Promise<void>
    update(values: Readonly<Record<string, unknown>>): Promise<void>
    cancel(): Promise<void>
  }
}

/** The anonymous account of this device. */
export interface Auth {
  readonly currentUid: string | null
  /** Hears the user id, or null, at every change of the account. */
  onUserChanged(listener: (uid: string | null) => void): () => void
  /** Proves to a hosted database that the app itself is calling; other servers don't ask. */
  attest(): Promise<void>
  /** The user id: that of the account the device already has, else of a new one. */
  signInAnonymously(): Promise<string>
}

export interface DatabaseClient {
  readonly database: Database
  readonly auth: Auth
  /** Ends the connection until `reconnect` is called. */
  disconnect(): Promise<void>
  /** Replaces the connection. */
  reconnect(): void
  /** Ends the client and forgets its account. */
  close(): Promise<void>
}

/** Written as a value, it becomes the server's time in ms. */
export const SERVER_TIMESTAMP = { '.sv': 'timestamp' } as const
/** True while the device is connected. */
export const INFO_CONNECTED = '.info/connected'
/** The server's clock minus this device's, in ms. */
export const INFO_SERVER_TIME_OFFSET = '.info/serverTimeOffset'

/** Everybody who has signed in may read here. There is no such room: its code has a letter too many. */
const PROBE_PATH = 'rooms/PROBE/meta'

interface HostedProject {
  readonly databaseUrl: string
  readonly apiKey: string
  readonly projectId: string
  readonly appId: string
}

interface DatabaseClientOptions {
  /** A game server's address, or a hosted database. */
  readonly server: string | HostedProject
  /** Tells several clients of one process apart. */
  readonly name: string
  readonly attestation?: Attestation
  /** Where the account is kept; in memory when left out. */
  readonly persistence?: (auth: typeof FirebaseAuth) => FirebaseAuth.Persistence
}

/** The client's package is loaded when something is first asked of it, not at the app's start. */
export function createDatabaseClient(options: DatabaseClientOptions): DatabaseClient {
  type Loaded = Awaited<ReturnType<typeof load>>
  let loading: Promise<Loaded> | undefined
  let loaded: Loaded | undefined
  let signingIn: Promise<string> | undefined
  let signedIn = () => {}
  const firstSignIn = new Promise<void>((resolve) => {
    signedIn = resolve
  })

  const start = (): Promise<Loaded> => {
    loading ??= load(options).then(
      (firebase) => {
        loaded = firebase
        return firebase
      },
      (error) => {
        // Part of the app may not have come over the network: the next call tries again.
        loading = undefined
        throw error
      },
    )
    return loading
  }

  const signIn = (): Promise<string> => {
    const user = loaded?.auth.currentUser
    if (user && !signingIn) {
      signedIn()
      return Promise.resolve(user.uid)
    }
    signingIn ??= start()
      .then(({ authPackage, auth }) => authPackage.signInAnonymously(auth))
      .then((credential) => inNextTask(credential.user.uid))
      .finally(() => {
        signingIn = undefined
      })
    signingIn.then(signedIn, () => {})
    return signingIn
  }

  /**
   * The first use of any path opens the connection. Opened while the sign-in is under way it would
   * overlook the new account, and whatever it asks for would be refused: so everything waits.
   */
  const at = async (path: string) => {
    const account = signIn()
    // What the client says about itself is never refused: it comes once a later sign-in succeeds.
    await (path.startsWith('.info/') ? account.catch(() => firstSignIn) : account)
    const firebase = await start()
    return { ...firebase.databasePackage, node: firebase.databasePackage.ref(firebase.db, path) }
  }

  const database: Database = {
    set: (path, value) => at(path).then(({ set, node }) => set(node, value)),
    update: (path, values) => at(path).then(({ update, node }) => update(node, values)),
    remove: (path) => at(path).then(({ remove, node }) => remove(node)),
    get: (path) => at(path).then(({ get, node }) => get(node).then((found) => found.val())),

    onValue(path, listener, refused) {
      let attached = true
      let detach: (() => void) | undefined
      // The package calls listeners in the middle of other calls, a device's own writes included.
      // Microtasks run one after the other in their order, so the game sees one event at a time.
      const deliver = (event: () => void) => queueMicrotask(() => attached && event())
      const fail = (error: Error) => deliver(() => refused?.(error))
      at(path).then(({ onValue, node }) => {
        if (!attached) return
        detach = onValue(
          node,
          (snapshot) => {
            const value: unknown = snapshot.val()
            deliver(() => listener(value))
          },
          fail,
        )
      }, fail)
      return () => {
        attached = false
        detach?.()
      }
    },

    answered: () => database.get(PROBE_PATH).then(() => {}),

    async revive() {
      if (loaded?.auth.currentUser) await revival.revive()
    },

    onDisconnect(path) {
      const registration = () => at(path).then(({ onDisconnect, node }) => onDisconnect(node))
      return {
        set: (value) => registration().then((node) => node.set(value)),
        update: (values) => registration().then((node) => node.update(values)),
        cancel: () => registration().then((node) => node.cancel()),
      }
    },
  }

  const auth: Auth = {
    get currentUid() {
      return loaded?.auth.currentUser?.uid ?? null
    },
    onUserChanged(listener) {
      let attached = true
      let detach: (() => void) | undefined
      start().then(
        (firebase) => {
          if (!attached) return
          detach = firebase.authPackage.onAuthStateChanged(firebase.auth, (user) =>
            queueMicrotask(() => attached && listener(user?.uid ?? null)),
          )
        },
        // Whoever signs in hears of this failure.
        () => {},
      )
      return () => {
        attached = false
        detach?.()
      }
    },
    attest: () => start().then((firebase) => firebase.attest?.()),
    signInAnonymously: signIn,
  }

  const reconnect = () => {
    if (!loaded) return
    const { databasePackage, db } = loaded
    databasePackage.goOffline(db)
    databasePackage.goOnline(db)
  }

  const revival = new ConnectionRevival({
    connect: () => loaded?.databasePackage.goOnline(loaded.db),
    isConnected: () => isConnected(database),
    answered: database.answered,
    nextArrival,
    replace: reconnect,
    openAnother: () => new WebSocket(secondSocketUrl(options.server)),
  })

  return {
    database,
    auth,
    async disconnect() {
      revival.giveUp()
      if (loaded) loaded.databasePackage.goOffline(loaded.db)
    },
    reconnect,
    async close() {
      const firebase = await loading
      if (!firebase) return
      loading = undefined
      revival.giveUp()
      firebase.databasePackage.goOffline(firebase.db)
      // Only this stops the timer that renews the token.
      await firebase.authPackage.signOut(firebase.auth)
      await firebase.appPackage.deleteApp(firebase.app)
    },
  }
}

async function load({ server, name, persistence, attestation }: DatabaseClientOptions) {
  const { appPackage, authPackage, databasePackage } = await loadFirebase()
  // A refusal reaches the caller as a failure; the console needn't repeat it.
  appPackage.setLogLevel('error')
  const isOwn = typeof server === 'string'
  const app = appPackage.initializeApp(
    isOwn ? { apiKey: 'none', projectId: 'game' } : { ...server, databaseURL: server.databaseUrl },
    name,
  )
  const attest = isOwn || !attestation ? undefined : await startAttestation(app, attestation)
  const auth = authPackage.initializeAuth(app, {
    persistence: persistence?.(authPackage) ?? authPackage.inMemoryPersistence,
  })
  if (isOwn) authPackage.connectAuthEmulator(auth, server, { disableWarnings: true })
  // After one failed connection the package would fall back to scripts, which the page doesn't allow.
  if (!isOwn) databasePackage.forceWebSockets()
  const db = databasePackage.getDatabase(app, isOwn ? socketUrl(server) : server.databaseUrl)
  return { appPackage, authPackage, databasePackage, app, auth, db, attest }
}

/**
 * With this scheme the client uses nothing but web sockets, and it needs the port written out. The
 * server sends it back to the address that `ns` names. The package refuses dots and brackets there,
 * and takes off one of the two codings; the server takes off the other.
 */
function socketUrl(server: string): string {
  const { protocol, hostname, port } = new URL(server)
  const isSecure = protocol === 'https:'
  const address = `${hostname}:${port || (isSecure ? 443 : 80)}`
  const withoutDots = encodeURIComponent(address).replaceAll('.', '%2E')
  return `${isSecure ? 'wss' : 'ws'}://${address}?ns=${encodeURIComponent(withoutDots)}`
}

const isConnected = (database: Database) =>
  new Promise<boolean>((resolve) => {
    const detach = database.onValue(INFO_CONNECTED, (value) => {
      detach()
      resolve(value === true)
    })
  })

/** Where the package connects, too. Hosted databases outside America are asked for by their name. */
function secondSocketUrl(server: string | HostedProject): string {
  const address = new URL('/', typeof server === 'string' ? server : server.databaseUrl)
  const [name] = address.hostname.split('.')
  return `${address.href.replace(/^http/, 'ws')}.ws?v=5&ns=${name}`
}

/** A new token reaches the database connection one task after the sign-in has resolved. */
const inNextTask = <Value>(value: Value) =>
  new Promise<Value>((resolve) => setTimeout(() => resolve(value), 0))
