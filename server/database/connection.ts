import { InvalidInput, isMap, type Path, parsePath, parseValue, type Write } from '../json'
import { limits } from '../limits'
import { NotSaved } from './changeLog'
import type { CodeTries } from './codeTries'
import { FrameReader, toFrames } from './frames'
import { type OnDisconnect, parseUpdate, type Request } from './onDisconnect'
import type { Change, Listener, Rooms, Writer } from './rooms'

/** The socket below a connection. */
export interface Socket {
  readonly isOpen: boolean
  readonly unsentBytes: number
  send(frame: Buffer): void
  /** The client's console shows the reason. */
  close(reason: string): void
}

export interface Services {
  readonly rooms: Rooms
  readonly onDisconnect: OnDisconnect
  readonly clock: () => number
  /** The user id that a sign-in token proves, if it is valid. */
  readonly verifyToken: (token: string) => string | null
  /** What an address is called in the database and its file, which don't say where players live. */
  readonly nameAddress: (address: string) => string
}

/** The address that a phone comes from, and what all phones there share. */
interface Origin {
  readonly address: string
  readonly codes: CodeTries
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
/** For phones that have to wait until they may try a code. */
const TRY_AGAIN_MS = 200
const OK: Answer = { s: 'ok' }
const DENIED: Answer = { s: 'permission_denied', d: 'Permission denied' }

/** One phone's connection: speaks the wire protocol of the hosted database's client. */
export class Connection implements Listener {
  uid: string | null = null
  private isSentAway = false
  private readonly listened = new Map<string, Path>()
  private readonly frames = new FrameReader()
  /** Received, but not handled yet. */
  private message: Message | null = null
  /** The code of a room that this phone has found. */
  private foundRoom: string | undefined

  constructor(
    private readonly session: string,
    private readonly socket: Socket,
    private readonly services: Services,
    private readonly origin: Origin,
  ) {}

  get isSignedIn(): boolean {
    return this.uid !== null
  }

  get isListening(): boolean {
    return this.listened.size > 0
  }

  /** Of a message that isn't complete, or waits. */
  get heldChars(): number {
    return this.frames.heldChars + (this.message?.chars ?? 0)
  }

  /** `host` is the address under which the client reached the server, and will again. */
  greet(host: string) {
    const greeting = { ts: this.services.clock(), v: '5', h: host, s: this.session }
    this.send({ t: 'c', d: { t: 'h', d: greeting } })
  }

  /** Answers after how many milliseconds it must be called for the same frame again, if at all. */
  receive(frame: string): number | undefined {
    if (this.isSentAway) return undefined
    try {
      if (!this.message) {
        const text = this.frames.read(frame)
        if (text === null) return undefined
        this.message = parseMessage(text)
      }
      const waitMs = this.handle(this.message)
      if (waitMs > 0) return waitMs
      this.message = null
    } catch (error) {
      if (!(error instanceof InvalidInput)) throw error
      this.sendAway(error.message)
    }
    return undefined
  }

  stopListening() {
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
  sendAway(reason: string) {
    this.isSentAway = true
    this.socket.close(reason)
  }

  private access = () => ({
    uid: this.uid,
    now: this.services.clock(),
    address: this.origin.address,
  })

  /** Answers after how many milliseconds the message may be handled, 0 when that is done. */
  private handle({ type, data }: Message): number {
    if (type === 'c') {
      // A ping and its answer.
      if (data.t === 'p') this.send({ t: 'c', d: { t: 'o', d: null } })
      return 0
    }
    const { r: request, a: action, b: body } = data
    if (typeof request !== 'number' || typeof action !== 'string' || !isMap(body)) {
      throw new InvalidInput('Not a request')
    }
    let answer: Answer
    try {
      const path = body.p === undefined ? [] : parsePath(body.p)
      const access = this.access()
      const isChange = action === ASKED.set || action === ASKED.update
      const pace = isChange ? this.services.rooms.paceAt(path, access) : undefined
      const pauseMs = pace?.overdrawnMs() ?? 0
      if (pauseMs > 0) return pauseMs
      if (this.uid !== null && this.triesCode(action, path)) {
        // The guesses of phones that have gone would use up the tries of others.
        if (!this.socket.isOpen) return 0
        if (!this.origin.codes.mayTry(this.uid)) return TRY_AGAIN_MS
        this.tryCode(path, this.uid)
      }
      answer = this.act(action, path, body, { ...access, pace })
    } catch (error) {
      if (error instanceof InvalidInput) answer = { s: 'invalid', d: error.message }
      else if (error instanceof NotSaved) answer = { s: 'unavailable', d: error.message }
      else throw error
    }
    this.send({ t: 'd', d: { r: request, b: { d: '', ...answer } } })
    return 0
  }

  /** Whether the answer would tell this phone for the first time that there is a room. */
  private triesCode(action: string, path: Path): boolean {
    const code = path[1]
    const isAtRoom =
      code?.length === ROOM_CODE_CHARS &&
      action !== ASKED.stopListening &&
      action !== ASKED.cancelOnDisconnect
    if (isAtRoom && code !== this.foundRoom && this.services.rooms.isPlayer(path, this.uid)) {
      this.foundRoom = code
    }
    return isAtRoom && code !== this.foundRoom
  }

  private tryCode(path: Path, uid: string) {
    // Opening a room tries a code as well: it fails where there is one.
    if (path.length > 2 && this.services.rooms.hasRoom(path)) this.foundRoom = path[1]
    else this.origin.codes.failed(uid)
  }

  private act(action: string, path: Path, body: Record<string, unknown>, access: Writer): Answer {
    const { onDisconnect } = this.services
    switch (action) {
      case ASKED.signIn:
        return this.signIn(body.cred)
      case ASKED.signOut:
        this.uid = null
        return OK
      case ASKED.stopListening:
        this.unlisten(path)
        return OK
      case ASKED.cancelOnDisconnect:
        onDisconnect.cancel(this.session, path.join('/'))
        return OK
      case ASKED.listen:
      case ASKED.get:
        if (!isWhole(body.q)) throw new InvalidInput('Queries are not supported')
        return this.read(path, access, action === ASKED.listen)
      case ASKED.set:
        if (body.h !== undefined) throw new InvalidInput('Transactions are not supported')
        return this.write([{ path, value: parseValue(body.d, access.now) }], access)
      case ASKED.update:
        // That room's pace and the tries of its code are counted by it.
        if (path.length < 2) throw new InvalidInput('An update must name its room')
        return this.write(parseUpdate(path, body.d, access.now), access)
      case ASKED.setOnDisconnect:
        return this.writeLater(path, { set: body.d })
      case ASKED.updateOnDisconnect:
        if (!isMap(body.d)) throw new InvalidInput('An update must be a map')
        return this.writeLater(path, { update: body.d })
      case ASKED.keepStatistics:
      case ASKED.proveApp:
        return OK
      default:
        throw new InvalidInput(`Unknown action "${action.slice(0, 20)}"`)
    }
  }

  private read(path: Path, access: Writer, listens: boolean): Answer {
    const { rooms } = this.services
    if (!rooms.canRead(path, access)) return DENIED
    if (rooms.bytesAt(path) > limits.UNSENT_BYTES) throw new InvalidInput('Too much at once')
    return listens ? this.listen(path) : { s: 'ok', d: rooms.read(path) }
  }

  private write(writes: readonly Write[], access: Writer): Answer {
    return writes.length === 0 || this.services.rooms.write(writes, access) ? OK : DENIED
  }

  private writeLater(path: Path, request: Request): Answer {
    if (path.length < 2) return DENIED
    const { onDisconnect } = this.services
    return onDisconnect.register(this.session, this.uid, path.join('/'), request) ? OK : DENIED
  }

  private signIn(token: unknown): Answer {
    const uid = typeof token === 'string' ? this.services.verifyToken(token) : null
    if (uid === null) return { s: 'invalid_token', d: 'Sign in again' }
    this.uid = uid
    return { s: 'ok', d: { auth: { uid } } }
  }

  private listen(path: Path): Answer {
    const { rooms } = this.services
    // There is no such room. The client reads there to hear whether the server answers.
    if (path[1]?.length !== ROOM_CODE_CHARS) return DENIED
    const isBelowLimit = this.listened.size < limits.LISTENERS_PER_CONNECTION
    if (!isBelowLimit || !rooms.isBelowListenerLimit(this.uid, path)) {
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
    if (this.socket.unsentBytes > limits.UNSENT_BYTES) {
      this.sendAway('Too slow')
      return
    }
    for (const frame of frames) this.socket.send(frame)
  }
}

interface Message {
  /** "c" is about the connection itself, "d" about data. */
  readonly type: 'c' | 'd'
  readonly data: Record<string, unknown>
  readonly chars: number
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
  return { type: message.t, data: message.d, chars: text.length }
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
