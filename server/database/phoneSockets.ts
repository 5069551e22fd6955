import { randomUUID } from 'node:crypto'
import type { IncomingMessage, Server } from 'node:http'
import type { Duplex } from 'node:stream'
import { type WebSocket, WebSocketServer } from 'ws'
import { limits } from '../limits'
import { Connection, type Services } from './connection'

const SOCKET_PATH = '/.ws'
const POLICY_VIOLATION = 1008

/** Accepts the phones' web sockets and notices when a phone has gone. */
export class PhoneSockets {
  private readonly sockets = new WebSocketServer({
    noServer: true,
    maxPayload: limits.FRAME_BYTES,
  })
  /** Ends the session of that id. */
  private readonly sessions = new Map<string, () => void>()
  private readonly unanswered = new WeakSet<WebSocket>()
  /** Pings since the phone last spoke by itself. */
  private readonly silence = new WeakMap<WebSocket, number>()
  private readonly pinging: NodeJS.Timeout
  private isClosed = false

  constructor(
    http: Server,
    private readonly services: Services,
    private readonly log: (message: string) => void,
  ) {
    http.on('upgrade', (request, socket, head) => this.accept(request, socket, head))
    this.pinging = setInterval(() => this.ping(), limits.PING_INTERVAL_MS)
  }

  /** The phones will be back after a restart, so none of them is marked absent. */
  close() {
    this.isClosed = true
    clearInterval(this.pinging)
    this.sessions.clear()
    for (const socket of this.sockets.clients) socket.terminate()
  }

  private accept(request: IncomingMessage, socket: Duplex, head: Buffer) {
    const [path, query] = (request.url ?? '').split('?')
    if (path !== SOCKET_PATH || this.isClosed || this.sockets.clients.size >= limits.CONNECTIONS) {
      socket.on('error', () => socket.destroy())
      socket.end('HTTP/1.1 503 Service Unavailable\r\n\r\n')
      return
    }
    this.sockets.handleUpgrade(request, socket, head, (webSocket) => {
      // A returning phone must not be marked absent later by its own dead connection.
      const lastSession = new URLSearchParams(query).get('ls')
      if (lastSession) {
        this.sessions.get(lastSession)?.()
        this.services.farewells.carryOut(lastSession)
      }
      this.serve(webSocket, addressOf(request))
    })
  }

  private serve(webSocket: WebSocket, address: string) {
    const session = randomUUID()
    const connection = new Connection(
      session,
      {
        send: (frame) => webSocket.send(frame, { binary: false }),
        unsentBytes: () => webSocket.bufferedAmount,
        end: (reason) => webSocket.close(POLICY_VIOLATION, reason),
      },
      this.services,
    )
    const end = () => {
      if (!this.sessions.delete(session)) return
      connection.closed()
      webSocket.terminate()
    }
    this.sessions.set(session, end)
    webSocket.on('message', (data, isBinary) => {
      this.silence.delete(webSocket)
      try {
        if (isBinary) connection.end('Text only')
        else connection.receive(data.toString())
      } catch (error) {
        this.log(`A phone's message failed: ${error instanceof Error ? error.stack : error}`)
        connection.end('The server failed')
      }
    })
    webSocket.on('pong', () => this.unanswered.delete(webSocket))
    webSocket.on('close', end)
    // The library closes the socket right after, with its own reason.
    webSocket.on('error', () => {})
    connection.greet(address)
  }

  private ping() {
    this.services.farewells.carryOutRest()
    for (const socket of this.sockets.clients) {
      const silence = this.silence.get(socket) ?? 0
      if (this.unanswered.has(socket) || silence === limits.SILENT_PINGS) socket.terminate()
      else socket.ping()
      this.unanswered.add(socket)
      this.silence.set(socket, silence + 1)
    }
  }
}

/** Where the client reached the server, also through a proxy: it will come back there. */
const addressOf = ({ headers }: IncomingMessage) =>
  String(headers['x-forwarded-host'] ?? headers.host)
