import { join } from 'node:path'
import { type GameServer, startGameServer } from './index'

const PROJECT = join(__dirname, '..')
const DEFAULT_PORT = 8080

/** Two servers can't share a folder, so one on another port has its own. */
const defaultDataDir = (port: number) =>
  join(PROJECT, '.data', port === DEFAULT_PORT ? '' : String(port))

/**
 * The game server as PORT and DATA_DIR ask for it, until a signal ends the program.
 * Fails with one line that names the remedy.
 */
export async function runGameServer(): Promise<GameServer> {
  const port = Number(process.env.PORT || DEFAULT_PORT)
  if (!Number.isInteger(port) || port < 0 || port > 65_535) {
    throw new Error(`PORT must be a number up to 65535, not "${process.env.PORT}".`)
  }
  const dataDir = process.env.DATA_DIR || defaultDataDir(port)
  const server = await startGameServer({
    port,
    dataDir,
    webDir: join(PROJECT, 'dist/web'),
  }).catch((error: NodeJS.ErrnoException) => {
    if (error.code === 'EADDRINUSE') {
      throw new Error(`Port ${port} is taken. Choose another one, for example PORT=${port + 1}.`)
    }
    if (error.code === 'EEXIST' || error.code === 'ENOTDIR') {
      throw new Error(`DATA_DIR must be a folder, and there is a file at ${dataDir}.`)
    }
    if (error.code === 'EACCES') throw new Error(`Not allowed: ${error.message}`)
    throw error
  })
  for (const signal of ['SIGINT', 'SIGTERM', 'SIGHUP'] as const) {
    process.once(signal, () => {
      server.close().then(() => process.exit(0))
    })
  }
  return server
}
