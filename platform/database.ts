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

// In the background a connection may die without the device's noticing.
onAppStateChange((state) => {
  if (state === 'active') client.database.revive()
})

export const { database, auth } = client
