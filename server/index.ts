import { randomUUID } from 'node:crypto'
import { once } from 'node:events'
import { mkdirSync, readFileSync } from 'node:fs'
import { createServer } from 'node:http'
import type { AddressInfo } from 'node:net'
import { join } from 'node:path'
import { type WebSocket, WebSocketServer } from 'ws'
import { Connection, type Socket } from './database/connection'
import { openDatabase } from './database/openDatabase'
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
const POLICY_VIOLATION = 1008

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
      log(`${request.method} ${request.url} failed: ${error}`)
      if (!response.headersSent) response.writeHead(500)
      response.end()
    })
  })

  const sockets = new WebSocketServer({ noServer: true, maxPayload: limits.FRAME_BYTES })
  const sessions = new Map<string, () => void>()
  const unanswered = new WeakSet<WebSocket>()

  http.on('upgrade', (request, socket, head) => {
    const { pathname, searchParams } = new URL(request.url ?? '/', 'http://server')
    if (pathname !== '/.ws' || sockets.clients.size >= limits.CONNECTIONS) {
      socket.end('HTTP/1.1 503 Service Unavailable\r\n\r\n')
      return
    }
    sockets.handleUpgrade(request, socket, head, (webSocket) => {
      // A returning phone must not be marked absent later by its own dead connection.
      const lastSession = searchParams.get('ls')
      if (lastSession) {
        sessions.get(lastSession)?.()
        farewells.carryOut(lastSession)
      }
      const forwarded = request.headers['x-forwarded-host']
      serve(webSocket, String(forwarded ?? request.headers.host))
    })
  })

  function serve(webSocket: WebSocket, host: string) {
    const session = randomUUID()
    const services = { rooms, farewells, clock, verifyToken }
    const connection = new Connection(session, socketOf(webSocket), services)
    const end = () => {
      if (!sessions.delete(session)) return
      connection.closed()
      webSocket.terminate()
    }
    sessions.set(session, end)
    webSocket.on('message', (data, isBinary) => {
      if (!sessions.has(session)) return
      if (isBinary) webSocket.close(POLICY_VIOLATION, 'Text only')
      else connection.receive(data.toString())
    })
    webSocket.on('pong', () => unanswered.delete(webSocket))
    webSocket.on('close', end)
    // The socket closes right after, with the reason that the library gives.
    webSocket.on('error', () => {})
    connection.greet(host)
  }
  const verifyToken = (token: string) => tokens.verify(token, 'id')

  const pinging = setInterval(() => {
    for (const webSocket of sockets.clients) {
      if (unanswered.has(webSocket)) webSocket.terminate()
      unanswered.add(webSocket)
      webSocket.ping()
    }
  }, limits.PING_INTERVAL_MS)
  const sweeping = setInterval(() => rooms.sweep(clock()), limits.SWEEP_INTERVAL_MS)
  rooms.sweep(clock())
  const goodbyes = setTimeout(() => {
    for (const session of database.interrupted) farewells.carryOut(session)
  }, limits.RETURN_AFTER_RESTART_MS)

  const { port } = http.address() as AddressInfo
  return {
    port,
    async close() {
      clearInterval(pinging)
      clearInterval(sweeping)
      clearTimeout(goodbyes)
      // The phones will be back: nobody is marked absent, and the next start waits for them.
      sessions.clear()
      for (const webSocket of sockets.clients) webSocket.terminate()
      const closed = once(http, 'close')
      http.close()
      http.closeAllConnections()
      await closed
      database.close()
    },
  }
}

function socketOf(webSocket: WebSocket): Socket {
  return {
    send: (frame) => webSocket.send(frame, { binary: false }),
    get unsentBytes() {
      return webSocket.bufferedAmount
    },
    end: (reason) => webSocket.close(POLICY_VIOLATION, reason),
  }
}
