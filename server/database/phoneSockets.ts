import { type IncomingMessage, type Server, ServerResponse } from 'node:http'
import type { Socket } from 'node:net'
import type { Duplex } from 'node:stream'
import { type WebSocket, WebSocketServer } from 'ws'
import { clientAddress } from '../clientAddress'
import { limits } from '../limits'
import { throttle } from '../throttle'
import type { Services } from './connection'
import { firstToEvict } from './eviction'
import { Phone } from './phone'
import { PhonesAtAddress } from './phonesAtAddress'
import { PhoneTime, WorkQueue } from './workQueue'

const SOCKET_PATH = '/.ws'
const HOST_AND_PORT = /^[\w.:[\]-]+:\d+$/
const SOCKET_OPTIONS = {
  noServer: true,
  maxPayload: limits.FRAME_BYTES,
  // Missing in the package's types.
  closeTimeout: limits.CLOSE_MS,
  // Each takes far more memory than the byte that it may hold.
  maxFragments: limits.PARTS_PER_FRAME,
  maxBufferedChunks: limits.PARTS_PER_FRAME,
}
/** How much may come and go before the held data is counted again. */
const RECOUNT_AFTER_BYTES = limits.HELD_BYTES / 8

/** Accepts the phones' web sockets and notices when a phone has gone. */
export class PhoneSockets {
  private readonly sockets = new WebSocketServer(SOCKET_OPTIONS)
  /** By session. */
  private readonly phones = new Map<string, Phone>()
  readonly workQueue = new WorkQueue(() => this.flush())
  /** Handing data to the system costs more than making it: what the work at hand sends goes together. */
  private readonly unsent = new Set<Duplex>()
  /** Does what is left of sessions whose phones don't come back. */
  private readonly absent = new PhoneTime(this.workQueue.newAddress())
  private readonly addresses = new Map<string, PhonesAtAddress<Phone>>()
  private readonly unanswered = new WeakSet<WebSocket>()
  /** Pings since the phone last spoke by itself. */
  private readonly silence = new WeakMap<WebSocket, number>()
  private readonly pinging: NodeJS.Timeout
  private readonly logFull: (message: string) => void
  private bytesSinceCount = 0
  private isClosed = false

  constructor(
    private readonly http: Server,
    readonly services: Services,
    readonly log: (message: string) => void,
  ) {
    this.logFull = throttle(log)
    http.on('upgrade', (request, socket, head) => this.accept(request, socket, head))
    this.pinging = setInterval(() => this.ping(), limits.PING_INTERVAL_MS)
  }

  /** The phones will be back after a restart, so none of them is marked absent. */
  close() {
    this.isClosed = true
    clearInterval(this.pinging)
    this.workQueue.end()
  }

  /** The phone of that session hasn't come back. */
  giveUp(session: string) {
    this.inSteps(this.absent, this.services.onDisconnect.carryOut(session))
  }

  private accept(request: IncomingMessage, socket: Duplex, head: Buffer) {
    socket.on('error', () => socket.destroy())
    if (request.headers.upgrade?.toLowerCase() !== 'websocket') {
      this.answerPlainly(request, socket)
      return
    }
    const [path, query] = (request.url ?? '').split('?')
    const address = this.services.nameAddress(clientAddress(request))
    const asked = new URLSearchParams(query)
    const lastSession = asked.get('ls') ?? ''
    // A returning phone must not be marked absent later by its own dead connection, and takes its place.
    const makePlace = () => this.phones.get(lastSession)?.replace() || this.makePlace(address)
    const isExpected = path === SOCKET_PATH && !this.isClosed
    if (!isExpected || !makePlace()) {
      if (isExpected) this.logFull('There are too many phones: new ones are turned away')
      socket.end('HTTP/1.1 503 Service Unavailable\r\n\r\n', () => socket.destroy())
      return
    }
    this.sockets.handleUpgrade(request, socket, head, (webSocket) => {
      const phone = new Phone(webSocket, socket, this.phonesAt(address), this)
      this.phones.set(phone.session, phone)
      webSocket.on('message', () => this.silence.delete(webSocket))
      webSocket.on('pong', () => this.unanswered.delete(webSocket))
      this.inSteps(phone.time, this.services.onDisconnect.carryOut(lastSession))
      const host = serverAddress(asked.get('ns'), request)
      this.workQueue.do(phone.time, () => phone.connection.greet(host))
    })
  }

  /** Lets one more phone in, if need be for another one that is in no room. */
  private makePlace(address: string): boolean {
    const atAddress = this.phonesAt(address)
    if (atAddress.amount < limits.CONNECTIONS - this.sockets.clients.size) return true
    const isInUse = ({ connection }: Phone) => connection.isListening
    const evicted = firstToEvict(this.addresses.values(), atAddress, isInUse)
    evicted?.end()
    return evicted !== undefined
  }

  /** Whoever offers another protocol, as curl does with HTTP/2, takes an ordinary answer as well. */
  private answerPlainly(request: IncomingMessage, socket: Duplex) {
    const response = new ServerResponse(request)
    response.shouldKeepAlive = false
    response.assignSocket(socket as Socket)
    response.on('finish', () => socket.end(() => socket.destroy()))
    this.http.emit('request', request, response)
  }

  /** Everything that the phone has sent is done. */
  forget({ session, atAddress }: Phone) {
    this.phones.delete(session)
    this.inSteps(atAddress.gone, this.services.onDisconnect.carryOut(session))
  }

  /** Until `flush`. */
  holdBack(socket: Duplex) {
    if (!this.unsent.has(socket)) socket.cork()
    this.unsent.add(socket)
  }

  private flush() {
    for (const socket of this.unsent) socket.uncork()
    this.unsent.clear()
  }

  private inSteps(time: PhoneTime, steps: Iterator<void>) {
    this.workQueue.do(time, () => (steps.next().done ? undefined : 0))
  }

  private ping() {
    this.inSteps(this.absent, this.services.onDisconnect.carryOutRest())
    for (const socket of this.sockets.clients) {
      // Its answer can't be heard.
      if (socket.isPaused) continue
      const silence = this.silence.get(socket) ?? 0
      // On a slow connection the ping waits behind much data. Whoever speaks meanwhile is there.
      const isLost = this.unanswered.has(socket) && silence > 0
      if (isLost || silence === limits.SILENT_PINGS) socket.terminate()
      else socket.ping()
      this.unanswered.add(socket)
      this.silence.set(socket, silence + 1)
    }
    for (const [address, atAddress] of this.addresses) {
      if (atAddress.isForgettable()) this.addresses.delete(address)
    }
  }

  private phonesAt(address: string): PhonesAtAddress<Phone> {
    const atAddress =
      this.addresses.get(address) ??
      new PhonesAtAddress<Phone>(address, this.workQueue.newAddress())
    this.addresses.set(address, atAddress)
    return atAddress
  }

  /**
   * Many phones that read nothing, each within its limit, would together fill the memory. Those that hold
   * most go first, and before them those of an address that holds a large part of everything.
   */
  count(bytes: number) {
    this.bytesSinceCount += bytes
    if (this.bytesSinceCount < RECOUNT_AFTER_BYTES) return
    this.bytesSinceCount = 0
    const heldAt = new Map<PhonesAtAddress<Phone>, number>()
    const held = [...this.phones.values()].map((phone) => {
      const { atAddress, heldBytes: bytes } = phone
      heldAt.set(atAddress, (heldAt.get(atAddress) ?? 0) + bytes)
      return { phone, bytes }
    })
    const rank = ({ atAddress }: Phone) => {
      const amount = heldAt.get(atAddress) ?? 0
      return amount > limits.HELD_BYTES / 5 ? amount : 0
    }
    held.sort((a, b) => rank(b.phone) - rank(a.phone) || b.bytes - a.bytes)
    let total = held.reduce((sum, { bytes }) => sum + bytes, 0)
    for (const { phone, bytes } of held) {
      if (total <= limits.HELD_BYTES) return
      phone.time.work.length = 0
      phone.end()
      total -= bytes
    }
  }
}

/**
 * Where the client comes back after a break. It says itself where it found the server: a proxy may hand
 * on another name, or none. Other clients name no address.
 */
const serverAddress = (named: string | null, { headers }: IncomingMessage) =>
  named && HOST_AND_PORT.test(named) ? named : String(headers.host)
