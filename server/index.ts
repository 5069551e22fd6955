import { once } from 'node:events'
import { mkdirSync, readFileSync } from 'node:fs'
import { createServer, type Server } from 'node:http'
import type { AddressInfo, Socket } from 'node:net'
import { join } from 'node:path'
import { openDatabase } from './database/openDatabase'
import { PhoneSockets } from './database/phoneSockets'
import { FolderTaken, lockFolder } from './folderLock'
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
  const { dataDir, log = console.log } = options
  const http = createServer({
    headersTimeout: limits.REQUEST_HEADERS_MS,
    requestTimeout: limits.REQUEST_MS,
    keepAliveTimeout: limits.IDLE_MS,
    connectionsCheckingInterval: limits.REQUEST_HEADERS_MS / 2,
  })
  // Whoever doesn't read its answer.
  http.timeout = limits.STANDSTILL_MS
  // The server's own list leaves out the web sockets, and those that were refused.
  const sockets = new Set<Socket>()
  http.on('connection', (socket) => {
    sockets.add(socket)
    socket.on('close', () => sockets.delete(socket))
  })
  mkdirSync(dataDir, { recursive: true })
  let lock = await lockFolder(dataDir, log)
  try {
    http.listen(options.port, options.host)
    await once(http, 'listening')
    // A server that was about to end lets go of the folder first, then of the port.
    lock ??= await lockFolder(dataDir, log)
    if (!lock) throw new FolderTaken(dataDir)
    const endGames = serveGames(http, options, log)
    return {
      port: (http.address() as AddressInfo).port,
      async close() {
        endGames()
        await lock?.release()
        const closed = once(http, 'close')
        http.close()
        for (const socket of sockets) socket.destroy()
        await closed
      },
    }
  } catch (error) {
    await lock?.release()
    http.close()
    throw error
  }
}

/** Answers what ends the games again. */
function serveGames(http: Server, options: GameServerOptions, log: (message: string) => void) {
  const { dataDir, webDir, rulesFile = SHIPPED_RULES, clock = Date.now } = options
  const rules = new AccessRules(JSON.parse(readFileSync(rulesFile, 'utf8')))
  const tokens = new Tokens(readSecret(dataDir), clock)
  const config = new OperatorConfig(dataDir, log)
  const files = new StaticFiles(webDir)
  const database = openDatabase({ path: join(dataDir, 'rooms.jsonl'), rules, clock, log })
  const { rooms, onDisconnect } = database

  http.on('request', (request, response) => {
    answerRequest(request, response, { files, config, tokens }).catch((error) => {
      if (!request.socket.destroyed) log(`${request.method} ${request.url} failed: ${error}`)
      if (!response.headersSent) response.writeHead(500)
      response.end()
    })
  })

  const verifyToken = (token: string) => tokens.verify(token, 'id')
  const nameAddress = tokens.pseudonym
  const phones = new PhoneSockets(
    http,
    { rooms, onDisconnect, clock, verifyToken, nameAddress },
    log,
  )

  const sweeping = setInterval(database.sweep, limits.SWEEP_INTERVAL_MS)
  const givingUp = setTimeout(() => {
    for (const session of database.interrupted) phones.giveUp(session)
    database.sweep()
  }, limits.RETURN_AFTER_RESTART_MS)

  return () => {
    clearInterval(sweeping)
    clearTimeout(givingUp)
    phones.close()
    database.close()
  }
}
