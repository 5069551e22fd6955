import { randomUUID } from 'node:crypto'
import type { Duplex } from 'node:stream'
import type { WebSocket } from 'ws'
import { limits } from '../limits'
import { Connection, type Services, type Socket } from './connection'
import type { PhonesAtAddress } from './phonesAtAddress'
import { PhoneTime, type WorkQueue } from './workQueue'

const POLICY_VIOLATION = 1008
/** A phone that has so many messages waiting isn't heard until they are done, and loses them if it goes. */
const MOST_WAITING = 20
/** What takes longer to take apart is much, however short it is: thousands of tiny frames, say. */
const MUCH_READING_MS = 0.3
/** At most: one is enough for Latin letters. */
const BYTES_PER_CHAR = 2
/** What a waiting message takes beside its text. */
const MESSAGE_BYTES = 200

/** What all phones need of the server. */
interface Server {
  readonly services: Services
  readonly workQueue: WorkQueue
  readonly log: (message: string) => void
  /** Before something is sent: it goes out together with what else the work at hand sends there. */
  holdBack(socket: Duplex): void
  count(bytes: number): void
  /** Everything that the phone has sent is done. */
  forget(phone: Phone): void
}

/** A phone that is connected, from its first message to its last. */
export class Phone implements Socket {
  readonly session = randomUUID()
  readonly time: PhoneTime
  readonly connection: Connection
  /** Of messages that wait in the queue. */
  private waitingBytes = 0
  private readonly signingIn: NodeJS.Timeout

  constructor(
    private readonly webSocket: WebSocket,
    private readonly socket: Duplex,
    readonly atAddress: PhonesAtAddress<Phone>,
    private readonly server: Server,
  ) {
    this.time = new PhoneTime(atAddress.time)
    this.connection = new Connection(this.session, this, server.services, atAddress)
    this.signingIn = setTimeout(() => {
      if (!this.connection.isSignedIn) this.end()
    }, limits.SIGN_IN_MS).unref()
    atAddress.holds.add(this)
    webSocket.on('message', (data, isBinary) => {
      if (isBinary) this.connection.sendAway('Text only')
      else this.receive(data.toString())
    })
    this.payForReading()
    webSocket.on('close', () => this.end())
    // The library closes the socket right after, with its own reason.
    webSocket.on('error', () => {})
  }

  /** What it makes the server hold in memory. */
  get heldBytes(): number {
    const { webSocket, connection, waitingBytes } = this
    return webSocket.bufferedAmount + BYTES_PER_CHAR * connection.heldChars + waitingBytes
  }

  get isOpen(): boolean {
    return this.webSocket.readyState === this.webSocket.OPEN
  }

  get unsentBytes(): number {
    return this.webSocket.bufferedAmount
  }

  send(frame: Buffer) {
    this.server.holdBack(this.socket)
    this.webSocket.send(frame, { binary: false })
    this.server.count(frame.length)
  }

  close(reason: string) {
    this.webSocket.close(POLICY_VIOLATION, reason)
  }

  /** The phone has gone, or has to go. What a player wrote last still counts. */
  end() {
    clearTimeout(this.signingIn)
    this.atAddress.holds.delete(this)
    this.webSocket.terminate()
    // A player's last messages are never as many as this.
    if (this.time.work.length >= MOST_WAITING) this.time.work.length = 0
    this.server.workQueue.do(this.time, () => {
      this.connection.stopListening()
      this.server.forget(this)
    })
  }

  /** Its player is back on a new connection. Answers whether this one still had its place. */
  replace(): boolean {
    const hadPlace = this.atAddress.holds.has(this)
    this.connection.sendAway('Replaced')
    this.end()
    return hadPlace
  }

  private receive(text: string) {
    const bytes = BYTES_PER_CHAR * text.length + MESSAGE_BYTES
    this.waitingBytes += bytes
    this.server.count(bytes)
    this.server.workQueue.do(this.time, () => {
      const againInMs = this.handle(text)
      if (againInMs === undefined) this.waitingBytes -= bytes
      return againInMs
    })
  }

  private handle(text: string): number | undefined {
    try {
      return this.connection.receive(text)
    } catch (error) {
      this.server.log(`A phone's message failed: ${error instanceof Error ? error.stack : error}`)
      this.connection.sendAway('The server failed')
      return undefined
    }
  }

  /** Taking apart what arrives is work too: who sends much is read on when the queue comes to it again. */
  private payForReading() {
    const { webSocket, socket, time } = this
    let startedAt = 0
    socket.prependListener('data', () => {
      startedAt = performance.now()
    })
    socket.on('data', ({ length }: Buffer) => {
      const ms = performance.now() - startedAt
      time.pay(ms)
      const isMuch =
        ms > MUCH_READING_MS || length > limits.FRAME_CHARS || time.work.length >= MOST_WAITING
      if (!isMuch || webSocket.isPaused) return
      webSocket.pause()
      this.server.workQueue.do(time, () => {
        webSocket.resume()
        // Else many such phones would be read on at once.
        this.server.workQueue.endStretch()
      })
    })
  }
}
