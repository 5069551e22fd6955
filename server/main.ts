import { join } from 'node:path'
import { startGameServer } from './index'

const PROJECT = join(__dirname, '..')
const DEFAULT_PORT = 8080

async function main() {
  const port = Number(process.env.PORT || DEFAULT_PORT)
  if (!Number.isInteger(port) || port < 0 || port > 65_535) {
    throw new Error(`PORT must be a number up to 65535, not "${process.env.PORT}".`)
  }
  const server = await startGameServer({
    port,
    dataDir: process.env.DATA_DIR || join(PROJECT, '.data'),
    webDir: join(PROJECT, 'dist/web'),
  }).catch((error: NodeJS.ErrnoException) => {
    if (error.code === 'EADDRINUSE') {
      throw new Error(`Port ${port} is taken. Choose another one, for example PORT=${port + 1}.`)
    }
    if (error.code === 'EACCES') throw new Error(`Not allowed: ${error.message}`)
    throw error
  })
  console.log(`The game server listens on http://localhost:${server.port}`)

  for (const signal of ['SIGINT', 'SIGTERM', 'SIGHUP'] as const) {
    process.once(signal, () => {
      server.close().then(() => process.exit(0))
    })
  }
}

main().catch((error: Error) => {
  console.error(error.message)
  process.exit(1)
})
