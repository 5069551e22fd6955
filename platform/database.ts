import { onAppStateChange } from './appState'
import { storeAttestation } from './attestation'
import { createDatabaseClient } from './databaseClient'
import { devicePersistence } from './databasePersistence'
import { gameServerAddress } from './gameServerAddress'
import { settings } from './settings'

export {
  type Auth,
  type Database,
  INFO_CONNECTED,
  INFO_SERVER_TIME_OFFSET,
  SERVER_TIMESTAMP,
} from './databaseClient'

/** After so long in the background the server may have given the device up without its noticing. */
const CONNECTION_TRUSTED_MS = 10_000

/** The hosted database when the settings name one, else the game server. */
const client = createDatabaseClient({
  server: settings.databaseUrl
    ? {
        databaseUrl: settings.databaseUrl,
        apiKey: settings.databaseApiKey,
        projectId: settings.databaseProjectId,
        appId: settings.databaseAppId,
      }
    : gameServerAddress(),
  name: 'game',
  attestation: {
    // The bundler leaves the token out of every release.
    debugToken: __DEV__ ? (process.env.EXPO_PUBLIC_ATTESTATION_DEBUG_TOKEN ?? '') : '',
    provider: storeAttestation,
  },
  persistence: devicePersistence,
})

let leftAt: number | null = null
onAppStateChange((state) => {
  if (state === 'background') leftAt = Date.now()
  if (state !== 'active' || leftAt === null) return
  if (Date.now() - leftAt > CONNECTION_TRUSTED_MS) client.reconnect()
  leftAt = null
})

export const { database, auth } = client
