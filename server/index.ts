import { once } from 'node:events'
import { mkdirSync, readFileSync } from 'node:fs'
import { createServer } from 'node:http'
import type { AddressInfo } from 'node:net'
import { join } from 'node:path'
import { openDatabase } from './database/openDatabase'
import { PhoneSockets } from './database/phoneSockets'
import { limits } from './limits'
import { AccessRules } from './rules/accessRules'
import { readSecret, Tokens } from './signIn/tokens'
import { OperatorConfig } from './web/operatorConfig'
import { answerRequest } from './web/requests'
import { StaticFiles } from './web/staticFiles'

export interface GameServerOptions {
  /** 0 takes any free port. */
  readonly port: number
  readonly host?: string
  /** Rooms, the token secret and the operator's config.json; made when missing. */
  readonly dataDir: string
  /** The built browser version. */
  readonly webDir: string
  readonly rulesFile?: string
  readonly clock?: () => number
  readonly log?: (message: string) => void
}

export interface GameServer {
  readonly port: number
  /** Ends all connections and saves a last snapshot. */
  close(): Promise<void>
}

const SHIPPED_RULES = join(__dirname, '../room-engine/protocol/database.rules.json')

/** One port for everything a phone needs: the browser version, sign-in, remote flags, the rooms. */
export async function startGameServer(options: GameServerOptions): Promise<GameServer> {
  const { dataDir, webDir, clock = Date.now, log = console.log } = options
  const rules = new AccessRules(
    JSON.parse(readFileSync(options.rulesFile ?? SHIPPED_RULES, 'utf8')),
  )

  const http = createServer({
    headersTimeout: limits.REQUEST_HEADERS_MS,
    requestTimeout: limits.REQUEST_MS,
    connectionsCheckingInterval: limits.REQUEST_HEADERS_MS / 2,
  })
  http.listen(options.port, options.host)
  await once(http, 'listening')

  // Only now is it certain that no other server on this port uses the folder.
  mkdirSync(dataDir, { recursive: true })
  const tokens = new Tokens(readSecret(dataDir), clock)
  const config = new OperatorConfig(dataDir, log)
  const files = new StaticFiles(webDir)
  const database = openDatabase({ path: join(dataDir, 'rooms.jsonl'), rules, clock, log })
  const { rooms, farewells } = database

  http.on('request', (request, response) => {
    answerRequest(request, response, { files, config, tokens }).catch((error) => {
      if (!request.socket.destroyed) log(`${request.method} ${request.url} failed: ${error}`)
      if (!response.headersSent) response.writeHead(500)
      response.end()
    })
  })

  const verifyToken = (token: string) => tokens.verify(token, 'id')
  const phones = new PhoneSockets(http, { rooms, farewells, clock, verifyToken }, log)

  const sweeping = setInterval(database.sweep, limits.SWEEP_INTERVAL_MS)
  database.sweep()
  const goodbyes = setTimeout(() => {
    for (const session of database.interrupted) farewells.carryOut(session)
  }, limits.RETURN_AFTER_RESTART_MS)

  const { port } = http.address() as AddressInfo
  return {
    port,
    async close() {
      clearInterval(sweeping)
      clearTimeout(goodbyes)
      phones.close()
      const closed = once(http, 'close')
      http.close()
      http.closeAllConnections()
      await closed
      database.close()
    },
  }
}
