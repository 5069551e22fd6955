import { createStore, type RoomSliceState } from '@/core/store'
import type { RandomSource } from '@/core/utilities'
import type { Database, DatabaseClient } from '@/platform/databaseClient'
import { TestServer } from '@/server/testing'
import { MobileNetwork } from '@/server/testingNetwork'
import { RoomService } from '../RoomService'
import { HandClock } from './HandClock'

/** Many phones in one process, at a real server, with a clock that is set by hand. */
export class Party {
  readonly clock: HandClock<Phone>
  readonly phones: Phone[] = []
  /** How old the server's word is when it arrives: phones that connect set their estimate by it. */
  greetingTakesMs = 0
  readonly server = new TestServer({ clock: () => Date.now() - this.greetingTakesMs })
  /** The chance in every deal. */
  random: RandomSource = Math.random
  /** Every deal waits for it. */
  wordsFetched: Promise<void> = Promise.resolve()
  private words = 0
  private readonly networks: MobileNetwork[] = []
  private observer: DatabaseClient | undefined

  constructor({ tickMs = 1 } = {}) {
    this.clock = new HandClock(tickMs)
  }

  async start() {
    await this.server.start()
    this.observer = await this.server.phone()
  }

  /** Waits until the server has noticed that a phone is gone from its room. */
  async missed({ uid, state }: Phone) {
    const isConnected = () =>
      this.observer?.database.get(`rooms/${state.code}/players/${uid}/connected`)
    while (state.code && !state.endedReason && (await isConnected()) === true) await nextTimers()
  }

  async phone(name: string): Promise<Phone> {
    const phone = new Phone(this, name, await this.server.phone())
    this.phones.push(phone)
    return phone
  }

  /** One that can go dark without noticing it. */
  async phoneOnMobileNetwork(name: string): Promise<Phone> {
    const network = await new MobileNetwork(this.server.port).open()
    this.networks.push(network)
    const phone = new Phone(this, name, await this.server.phone(network.port), network)
    this.phones.push(phone)
    return phone
  }

  /** The player has the game open a second time. */
  secondWindowOf({ name, client }: Phone): Phone {
    const window = new Phone(this, name, client)
    this.phones.push(window)
    return window
  }

  async stop() {
    for (const network of this.networks) network.close()
    await this.server.stop()
    jest.useRealTimers()
  }

  /** Every round has a word of its own, so that a leaked one is found. */
  async nextWord() {
    await this.wordsFetched
    this.words++
    return { word: `word-${this.words}`, hint: `hint-${this.words}` }
  }

  /** Waits until everything that these phones have under way has arrived at all of them. */
  async settle(phones: readonly Phone[] = this.phones) {
    const online = phones.filter((phone) => phone.isOnline)
    const activity = () => phones.reduce((sum, phone) => sum + phone.activity, 0)
    // A phone may ask before a change that another phone has sent arrives: twice quiet is quiet.
    for (let quiet = 0; quiet < 2; ) {
      const before = activity()
      await Promise.all(online.map((phone) => phone.ping()))
      await nextTimers()
      quiet = activity() === before ? quiet + 1 : 0
    }
  }

  /** Everybody is back online and out of their room. */
  async disperse() {
    for (const phone of this.phones) {
      if (!phone.isOnline) await phone.wakeUp()
      phone.rooms.leaveRoom()
      phone.events.length = 0
    }
    await this.settle()
  }

  async advance(durationMs: number) {
    await this.settle()
    await this.letPass(durationMs)
  }

  private letPass(durationMs: number) {
    return this.clock.advance(durationMs, (owners) => {
      const codes = new Set([...owners].map((phone) => phone.state.code))
      return this.settle(this.phones.filter((phone) => codes.has(phone.state.code)))
    })
  }

  /** The first phone opens a room, the others join it one after another. */
  async gather(host: Phone, ...guests: readonly Phone[]): Promise<string> {
    await host.rooms.createRoom(host.name)
    const { code } = host.state
    if (!code) throw new Error(`No room was created: ${host.errors}`)
    for (const guest of guests) {
      await this.letPass(10)
      await guest.rooms.joinRoom(code, guest.name)
      if (!guest.state.code) throw new Error(`${guest.name} got no seat: ${guest.errors}`)
    }
    await this.settle([host, ...guests])
    return code
  }
}

const SECRET = /(word|hint)-\d/

/** The database client hands some answers on by a timer. */
const nextTimers = () => new Promise((resolve) => setTimeout(resolve, 0))

export class Phone {
  readonly uid: string
  readonly store = createStore()
  readonly events: { readonly name: string; readonly properties?: Record<string, unknown> }[] = []
  readonly rooms: RoomService
  /** Words and hints that this phone received although it must not know them. */
  readonly leaks: string[] = []
  isOnline = true
  /** No attempt to connect leads anywhere. */
  private isUnplugged = false
  /** Grows with everything that the phone asks of the database or hears from it. */
  activity = 0
  private readonly appStateListeners = new Set<(state: string) => void>()

  constructor(
    private readonly party: Party,
    readonly name: string,
    readonly client: DatabaseClient & { readonly uid: string },
    private readonly network?: MobileNetwork,
  ) {
    this.uid = client.uid
    this.rooms = new RoomService({
      store: this.store,
      database: watched(client.database, {
        moved: () => this.activity++,
        heard: (path, value) => this.noteLeaks(path, value),
        isUnplugged: () => this.isUnplugged,
      }),
      auth: client.auth,
      clock: party.clock.clockOf(this),
      random: () => party.random(),
      analytics: {
        logEvent: (name, properties) => this.events.push({ name, properties }),
        setSuperProperty: () => {},
        clearSuperProperty: () => {},
      },
      content: {
        pickWord: () => party.nextWord(),
        getAvailableCategories: () => [{ id: 'food' }],
      },
      appVersion: '1.0.0',
      onAppStateChange: (listener) => {
        this.appStateListeners.add(listener)
        return () => this.appStateListeners.delete(listener)
      },
    })
  }

  /** The room as this phone's screens see it. */
  get state(): RoomSliceState {
    return this.store.getState().room
  }

  get phaseName() {
    return this.state.phase?.name
  }

  /** The messages of the failures that this phone has reported. */
  get errors() {
    return this.events
      .filter(({ name }) => name === 'online_error')
      .map(({ properties }) => `${properties?.context}: ${properties?.error}`)
  }

  /** A secret comes by the phone's own private node, or with the results. */
  private noteLeaks(path: string, value: unknown) {
    if (path.endsWith(`/private/${this.uid}`)) return
    const told = JSON.stringify(value, (key, part) => (key === 'results' ? undefined : part)) ?? ''
    if (SECRET.test(told)) this.leaks.push(`${path}: ${told}`)
  }

  async ping() {
    await this.client.database.answered()
  }

  async loseConnection() {
    this.isOnline = false
    this.isUnplugged = true
    await this.client.disconnect()
    await this.party.missed(this)
  }

  async findConnection() {
    this.isOnline = true
    this.isUnplugged = false
    await this.client.reconnect()
  }

  /** The screen is locked: no code runs, and the connection dies. */
  async fallAsleep() {
    this.party.clock.sleep(this)
    await this.loseConnection()
  }

  /** The same, but the phone still takes itself for connected when it wakes up. */
  async goDark() {
    this.party.clock.sleep(this)
    this.isOnline = false
    this.network?.goDark()
    this.network?.giveUp()
    await this.party.missed(this)
  }

  /** Nothing arrives any more, in either direction, and nobody has noticed yet. */
  fallSilent() {
    this.isOnline = false
    this.network?.goDark()
  }

  /** The phone itself has to find out. */
  networkComesBack() {
    this.network?.comeBack()
  }

  async wakeUp() {
    this.party.clock.wake(this)
    this.network?.comeBack()
    await this.findConnection()
    for (const listener of this.appStateListeners) listener('active')
  }
}

interface Watcher {
  moved(): void
  heard(path: string, value: unknown): void
  isUnplugged(): boolean
}

function watched(database: Database, { moved, heard, isUnplugged }: Watcher): Database {
  const call =
    <Args extends unknown[], Result>(method: (...args: Args) => Promise<Result>) =>
    async (...args: Args) => {
      moved()
      try {
        return await method(...args)
      } finally {
        moved()
      }
    }
  return {
    set: call(database.set),
    update: call(database.update),
    remove: call(database.remove),
    get: call(database.get),
    answered: call(database.answered),
    revive: async () => {
      if (!isUnplugged()) await database.revive()
    },
    onValue(path, listener, refused) {
      moved()
      const hear = (value: unknown) => {
        moved()
        heard(path, value)
        listener(value)
      }
      return database.onValue(path, hear, refused)
    },
    onDisconnect(path) {
      const node = database.onDisconnect(path)
      return { set: call(node.set), update: call(node.update), cancel: call(node.cancel) }
    },
  }
}
