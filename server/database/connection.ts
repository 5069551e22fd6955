import { limits } from '../limits'
import type { Allowance } from './allowance'
import { NotSaved } from './changeLog'
import { type Farewells, parseSet, parseUpdate, type Request } from './farewells'
import { FrameReader, toFrames } from './frames'
import { InvalidInput, isMap, type Path, parsePath, type Write } from './json'
import type { Change, Listener, Rooms, Writer } from './rooms'

/** The socket below a connection. */
export interface Socket {
  send(frame: Buffer): void
  unsentBytes(): number
  /** Ends the connection; the client's console shows the reason. */
  end(reason: string): void
}

export interface Services {
  readonly rooms: Rooms
  readonly farewells: Farewells
  readonly clock: () => number
  /** The user id that a sign-in token proves, if it is valid. */
  readonly verifyToken: (token: string) => string | null
}

/** The address that a phone comes from, and what all phones there share. */
interface Origin {
  readonly address: string
  readonly wrongCodes: Allowance
}

interface Answer {
  readonly s: string
  readonly d?: unknown
}

/** What a phone asks for, in the letters of the wire protocol. */
const ASKED = {
  signIn: 'auth',
  signOut: 'unauth',
  proveApp: 'appcheck',
  listen: 'q',
  stopListening: 'n',
  get: 'g',
  set: 'p',
  update: 'm',
  setOnDisconnect: 'o',
  updateOnDisconnect: 'om',
  cancelOnDisconnect: 'oc',
  keepStatistics: 's',
} as const

/** What a phone is told unasked. */
const TOLD = { value: 'd', severalValues: 'm', listenerEnded: 'c' } as const

const ROOM_CODE_CHARS = 4
const OK: Answer = { s: 'ok' }
const DENIED: Answer = { s: 'permission_denied', d: 'Permission denied' }

/** One phone's connection: speaks the wire protocol of the hosted database's client. */
export class Connection implements Listener {
  private uid: string | null = null
  private ended = false
  private readonly listened = new Map<string, Path>()
  private readonly frames = new FrameReader()
  private wrongCodes = 0

  constructor(
    private readonly session: string,
    private readonly socket: Socket,
    private readonly services: Services,
    private readonly origin: Origin,
  ) {}

  get isSignedIn(): boolean {
    return this.uid !== null
  }

  /** Of a message that isn't complete. */
  get heldChars(): number {
    return this.frames.heldChars
  }

  /** `host` is the address under which the client reached the server, and will again. */
  greet(host: string) {
    const greeting = { ts: this.services.clock(), v: '5', h: host, s: this.session }
    this.send({ t: 'c', d: { t: 'h', d: greeting } })
  }

  receive(frame: string) {
    if (this.ended) return
    try {
      const message = this.frames.read(frame)
      if (message !== null) this.handle(parseMessage(message))
    } catch (error) {
      if (!(error instanceof InvalidInput)) throw error
      this.end(error.message)
    }
  }

  closed() {
    for (const path of this.listened.values()) this.services.rooms.unlisten(path, this)
    this.listened.clear()
  }

  changed(path: Path, change: Change) {
    // The right to read may have ended since, with the very change that is to be told.
    if (this.services.rooms.canRead(path, this.access())) {
      this.sendFrames(framesOf(change))
      return
    }
    this.unlisten(path)
    this.send({ t: 'd', d: { a: TOLD.listenerEnded, b: { p: path.join('/') } } })
  }

  /** What still arrives until the socket has closed is ignored. */
  end(reason: string) {
    this.ended = true
    this.socket.end(reason)
  }

  private access = (): Writer => ({
    uid: this.uid,
    now: this.services.clock(),
    address: this.origin.address,
  })

  private handle({ type, data }: Message) {
    if (type === 'c') {
      // A ping and its answer.
      if (data.t === 'p') this.send({ t: 'c', d: { t: 'o', d: null } })
      return
    }
    const { r: request, a: action, b: body } = data
    if (typeof request !== 'number' || typeof action !== 'string' || !isMap(body)) {
      throw new InvalidInput('Not a request')
    }
    const answer = this.answerTo(action, body)
    this.send({ t: 'd', d: { r: request, b: { d: '', ...answer } } })
  }

  private answerTo(action: string, body: Record<string, unknown>): Answer {
    try {
      return this.act(action, body)
    } catch (error) {
      if (error instanceof InvalidInput) return { s: 'invalid', d: error.message }
      if (error instanceof NotSaved) return { s: 'unavailable', d: error.message }
      throw error
    }
  }

  /**
   * Whoever tries one room code after the other soon learns nothing more, not even that a room
   * exists. A code of another length is none: the client asks for it to hear whether we answer.
   */
  private mayKnow(path: Path): boolean {
    const { rooms } = this.services
    if (path[1]?.length !== ROOM_CODE_CHARS || rooms.isPlayer(path, this.uid)) return true
    const { wrongCodes } = this.origin
    const isBeginner = this.wrongCodes < limits.FIRST_WRONG_CODES
    if (wrongCodes.left() < (isBeginner ? 1 : limits.WRONG_CODES_PER_ADDRESS / 2)) return false
    if (!rooms.hasRoom(path)) {
      this.wrongCodes += 1
      wrongCodes.spend(1)
    }
    return true
  }

  private act(action: string, body: Record<string, unknown>): Answer {
    const { rooms, farewells, clock } = this.services
    switch (action) {
      case ASKED.signIn:
        return this.signIn(body.cred)
      case ASKED.signOut:
        this.uid = null
        return OK
      case ASKED.stopListening:
        this.unlisten(parsePath(body.p))
        return OK
      case ASKED.cancelOnDisconnect:
        farewells.cancel(this.session, parsePath(body.p).join('/'))
        return OK
      case ASKED.listen:
      case ASKED.get: {
        const path = parsePath(body.p)
        if (!isWhole(body.q)) throw new InvalidInput('Queries are not supported')
        if (!this.mayKnow(path) || !rooms.canRead(path, this.access())) return DENIED
        if (rooms.charsAt(path) > limits.UNSENT_BYTES) throw new InvalidInput('Too much at once')
        return action === ASKED.listen ? this.listen(path) : { s: 'ok', d: rooms.read(path) }
      }
      case ASKED.set:
        if (body.h !== undefined) throw new InvalidInput('Transactions are not supported')
        return this.write([parseSet(body.p, body.d, clock())])
      case ASKED.update:
        return this.write(parseUpdate(body.p, body.d, clock()))
      case ASKED.setOnDisconnect:
        return this.writeLater(body.p, { set: body.d })
      case ASKED.updateOnDisconnect:
        if (!isMap(body.d)) throw new InvalidInput('An update must be a map')
        return this.writeLater(body.p, { update: body.d })
      case ASKED.keepStatistics:
      case ASKED.proveApp:
        return OK
      default:
        throw new InvalidInput(`Unknown action "${action.slice(0, 20)}"`)
    }
  }

  private write(writes: readonly Write[]): Answer {
    const { rooms } = this.services
    const [first] = writes
    if (!first) return OK
    const isFree = !rooms.hasRoom(first.path)
    if ((isFree || this.mayKnow(first.path)) && rooms.write(writes, this.access())) return OK
    // Whoever opens a room at a free code has guessed nothing; all others have.
    if (isFree) this.mayKnow(first.path)
    return DENIED
  }

  private writeLater(at: unknown, request: Request): Answer {
    const path = parsePath(at)
    const isInRoom = path.length > 1
    if (!isInRoom || !this.mayKnow(path)) return DENIED
    const { farewells } = this.services
    return farewells.register(this.session, this.uid, path.join('/'), request) ? OK : DENIED
  }

  private signIn(token: unknown): Answer {
    const uid = typeof token === 'string' ? this.services.verifyToken(token) : null
    if (uid === null) return { s: 'invalid_token', d: 'Sign in again' }
    this.uid = uid
    return { s: 'ok', d: { auth: { uid } } }
  }

  private listen(path: Path): Answer {
    const { rooms } = this.services
    const share = rooms.isPlayer(path, this.uid) ? 1 : 1 / 2
    if (
      this.listened.size >= limits.LISTENERS_PER_CONNECTION ||
      rooms.listenersIn(path) >= limits.LISTENERS_PER_ROOM * share
    ) {
      throw new InvalidInput('Too many listeners')
    }
    const value = rooms.read(path)
    rooms.listen(path, this)
    this.listened.set(path.join('/'), path)
    this.sendFrames(framesOf({ path, value }))
    return OK
  }

  private unlisten(path: Path) {
    if (this.listened.delete(path.join('/'))) this.services.rooms.unlisten(path, this)
  }

  private send(message: unknown) {
    this.sendFrames(encode(message))
  }

  private sendFrames(frames: readonly Buffer[]) {
    if (this.socket.unsentBytes() > limits.UNSENT_BYTES) {
      this.end('Too slow')
      return
    }
    for (const frame of frames) this.socket.send(frame)
  }
}

interface Message {
  /** "c" is about the connection itself, "d" about data. */
  readonly type: 'c' | 'd'
  readonly data: Record<string, unknown>
}

function parseMessage(text: string): Message {
  let message: unknown
  try {
    message = JSON.parse(text)
  } catch {
    throw new InvalidInput('Not JSON')
  }
  if (!isMap(message) || !isMap(message.d) || (message.t !== 'c' && message.t !== 'd')) {
    throw new InvalidInput('Not a message')
  }
  return { type: message.t, data: message.d }
}

/** Whether a read asks for the whole value, without order, limit or range. */
const isWhole = (query: unknown) =>
  query === undefined || (isMap(query) && Object.keys(query).length === 0)

const encode = (message: unknown): Buffer[] =>
  toFrames(JSON.stringify(message)).map((frame) => Buffer.from(frame))

/** A change is encoded once, however many phones hear of it. */
const encoded = new WeakMap<Change, Buffer[]>()

function framesOf(change: Change): Buffer[] {
  let frames = encoded.get(change)
  if (!frames) {
    const path = change.path.join('/')
    frames = encode({
      t: 'd',
      d:
        'values' in change
          ? { a: TOLD.severalValues, b: { p: path, d: mapOf(change.values) } }
          : { a: TOLD.value, b: { p: path, d: change.value } },
    })
    encoded.set(change, frames)
  }
  return frames
}

const mapOf = (writes: readonly Write[]) =>
  Object.fromEntries(writes.map(({ path, value }) => [path.join('/'), value]))
