import { randomUUID } from 'node:crypto'
import { type IncomingMessage, type Server, ServerResponse } from 'node:http'
import type { Socket } from 'node:net'
import type { Duplex } from 'node:stream'
import { type WebSocket, WebSocketServer } from 'ws'
import { limits } from '../limits'
import { clientAddress } from '../web/clientAddress'
import { Connection, type Services } from './connection'
import { Neighbours } from './neighbours'

const SOCKET_PATH = '/.ws'
const POLICY_VIOLATION = 1008
const SOCKET_OPTIONS = {
  noServer: true,
  maxPayload: limits.FRAME_BYTES,
  // Missing in the package's types.
  closeTimeout: limits.CLOSE_MS,
}
/** How much may come and go before the held data is counted again. */
const RECOUNT_AFTER_BYTES = 16 * 1024 * 1024

/** Accepts the phones' web sockets and notices when a phone has gone. */
export class PhoneSockets {
  private readonly sockets = new WebSocketServer(SOCKET_OPTIONS)
  private readonly connections = new Map<WebSocket, Connection>()
  private readonly neighbours = new Map<string, Neighbours>()
  /** Ends the session of that id. */
  private readonly sessions = new Map<string, () => void>()
  private readonly unanswered = new WeakSet<WebSocket>()
  /** Pings since the phone last spoke by itself. */
  private readonly silence = new WeakMap<WebSocket, number>()
  private readonly pinging: NodeJS.Timeout
  private bytesSinceCount = 0
  private isClosed = false

  constructor(
    private readonly http: Server,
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
    socket.on('error', () => socket.destroy())
    if (request.headers.upgrade?.toLowerCase() !== 'websocket') {
      this.answerPlainly(request, socket)
      return
    }
    const [path, query] = (request.url ?? '').split('?')
    const address = clientAddress(request)
    const isWelcome =
      path === SOCKET_PATH &&
      !this.isClosed &&
      this.sockets.clients.size < limits.CONNECTIONS &&
      this.neighboursAt(address).hasPlace()
    if (!isWelcome) {
      socket.end('HTTP/1.1 503 Service Unavailable\r\n\r\n', () => socket.destroy())
      return
    }
    this.sockets.handleUpgrade(request, socket, head, (webSocket) => {
      // A returning phone must not be marked absent later by its own dead connection.
      const lastSession = new URLSearchParams(query).get('ls')
      if (lastSession) {
        this.sessions.get(lastSession)?.()
        this.services.farewells.carryOut(lastSession)
      }
      this.serve(webSocket, address).greet(serverAddress(request))
    })
  }

  /** Whoever offers another protocol, as curl does with HTTP/2, takes an ordinary answer as well. */
  private answerPlainly(request: IncomingMessage, socket: Duplex) {
    const response = new ServerResponse(request)
    response.shouldKeepAlive = false
    response.assignSocket(socket as Socket)
    response.on('finish', () => socket.end(() => socket.destroy()))
    this.http.emit('request', request, response)
  }

  private serve(webSocket: WebSocket, address: string): Connection {
    const session = randomUUID()
    const neighbours = this.neighboursAt(address)
    const connection = new Connection(
      session,
      {
        send: (frame) => {
          webSocket.send(frame, { binary: false })
          this.count(frame.length)
        },
        unsentBytes: () => webSocket.bufferedAmount,
        end: (reason) => webSocket.close(POLICY_VIOLATION, reason),
      },
      this.services,
      { address, wrongCodes: neighbours.wrongCodes },
    )
    const end = () => {
      if (!this.sessions.delete(session)) return
      clearTimeout(signingIn)
      neighbours.leave(end)
      this.connections.delete(webSocket)
      connection.closed()
      webSocket.terminate()
    }
    const signingIn = setTimeout(() => {
      if (!connection.isSignedIn) end()
    }, limits.SIGN_IN_MS).unref()
    neighbours.enter(end)
    this.connections.set(webSocket, connection)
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
      if (connection.isSignedIn) neighbours.signedIn(end)
      this.count(connection.heldChars)
    })
    webSocket.on('pong', () => this.unanswered.delete(webSocket))
    webSocket.on('close', end)
    // The library closes the socket right after, with its own reason.
    webSocket.on('error', () => {})
    return connection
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
    for (const [address, neighbours] of this.neighbours) {
      if (neighbours.isForgettable()) this.neighbours.delete(address)
    }
  }

  private neighboursAt(address: string): Neighbours {
    const neighbours = this.neighbours.get(address) ?? new Neighbours()
    this.neighbours.set(address, neighbours)
    return neighbours
  }

  /** Many phones that read nothing, each within its limit, would together fill the memory. */
  private count(bytes: number) {
    this.bytesSinceCount += bytes
    if (this.bytesSinceCount < RECOUNT_AFTER_BYTES) return
    this.bytesSinceCount = 0
    const held = [...this.connections]
      .map(([socket, { heldChars }]) => ({ socket, bytes: socket.bufferedAmount + heldChars }))
      .sort((a, b) => b.bytes - a.bytes)
    let total = held.reduce((sum, { bytes }) => sum + bytes, 0)
    for (const { socket, bytes } of held) {
      if (total <= limits.HELD_BYTES) return
      socket.terminate()
      total -= bytes
    }
  }
}

/** Where the client reached the server, also through a proxy: it will come back there. */
const serverAddress = ({ headers }: IncomingMessage) =>
  String(headers['x-forwarded-host'] ?? headers.host)
