// The game while one works on it: pages with hot reload, and a game server for online rooms.
import { spawn } from 'node:child_process'
import { runGameServer } from '../server/run.ts'
import { networkAddress } from '../server/web/networkAddress.ts'

const { port } = await runGameServer().catch((error: Error) => {
  console.error(error.message)
  process.exit(1)
})
const gameServerUrl = `http://${(await networkAddress()) ?? 'localhost'}:${port}`

const expo = spawn(
  process.execPath,
  ['node_modules/expo/bin/cli', 'start', ...process.argv.slice(2)],
  {
    stdio: 'inherit',
    env: {
      EXPO_PUBLIC_GAME_SERVER_URL: gameServerUrl,
      ...process.env,
      BROWSER: 'none',
      EXPO_NO_TELEMETRY: '1',
    },
  },
)
expo.on('exit', (code) => process.exit(code ?? 0))
