import { isPlayingPhase } from '@/core/onlineRoom'
import { seededRandom } from '@/core/testing/seededRandom'
import { pickRandom } from '@/core/utilities'
import { Party, type Phone } from './testing/Party'
import { settings } from './testing/sampleRoom'

// Rounds in which phones drop, return and leave at random moments. ROOM_ROUNDS plays more of them,
// ROOM_SEED others.
const ROUNDS = Number(process.env.ROOM_ROUNDS ?? 48)
const SEED = Number(process.env.ROOM_SEED ?? 1)
/** Rooms that share the clock and play at the same time. */
const TABLES = 12
const PHONES_PER_TABLE = 5
const WILD_STEPS = 25
const LONGEST_STEP_MS = 12_000
/** No round lasts longer once everybody has calmed down. */
const LONGEST_REST_MS = 15 * 60_000

const party = new Party({ tickMs: 1000 })
beforeAll(async () => {
  await party.start()
  const phones = Array.from({ length: TABLES * PHONES_PER_TABLE }, (_, index) =>
    party.phone(`Player ${index}`),
  )
  await Promise.all(phones)
})
afterAll(() => party.stop())

const LINE = 'M0 0L1 1'
const stroke = { svg: LINE, color: '#000000', width: 4 }

type Action = (phone: Phone, table: Table) => unknown

/** What a player may do at any moment; most of it is out of place most of the time. */
const ACTIONS: readonly Action[] = [
  (phone) => phone.rooms.acknowledgeRole(),
  (phone) => phone.rooms.acknowledgeRole(),
  (phone, { phones }) => phone.rooms.submitVote(pickRandom(phones, party.random)?.uid ?? ''),
  (phone, { phones }) => phone.rooms.submitVote(pickRandom(phones, party.random)?.uid ?? ''),
  (phone) => phone.rooms.publishLiveStroke(stroke),
  (phone) => phone.rooms.commitLiveStroke(stroke),
  (phone) => phone.rooms.submitTurn([stroke]),
  (phone) => phone.rooms.submitTurn([stroke]),
  (phone) => phone.rooms.startVoting(),
  (phone) => phone.rooms.pauseDiscussion(),
  (phone) => phone.rooms.resumeDiscussion(),
  (phone) => phone.rooms.pauseDrawingTurn(),
  (phone) => phone.rooms.resumeDrawingTurn(),
  (phone) => phone.loseConnection(),
  (phone) => phone.fallAsleep(),
  (phone) => phone.fallAsleep(),
  (phone) => phone.rooms.leaveRoom(),
  (phone, { code }) => phone.rooms.joinRoom(code, phone.name),
]

class Table {
  code = ''

  constructor(readonly phones: readonly Phone[]) {}

  async sitDown() {
    const [host, ...guests] = this.phones
    if (!host) return
    this.code = await party.gather(host, ...guests)
    const isDrawing = party.random() < 0.5
    await host.rooms.startGame(
      settings({
        gameMode: isDrawing ? 'drawing' : 'classic',
        gameDuration: 60,
        drawingRounds: 1,
        mysteryTwistEnabled: true,
        imposterCount: 2,
      }),
    )
  }

  act() {
    const phone = pickRandom(this.phones, party.random)
    if (!phone) return
    if (!phone.isOnline) return phone.wakeUp()
    const result = pickRandom(ACTIONS, party.random)?.(phone, this)
    // Refused when it is out of place; offline, it waits for the connection.
    if (result instanceof Promise) result.catch(() => {})
    return undefined
  }

  /** Whose round neither goes on to its results nor has ended in any other way. */
  get waiting() {
    return this.phones.filter(
      ({ isOnline, state }) =>
        isOnline &&
        state.code &&
        !state.endedReason &&
        (!state.phase || isPlayingPhase(state.phase.name)),
    )
  }
}

test(`${ROUNDS} rounds of unreliable phones: each comes to an end, and no secret gets out`, async () => {
  party.random = seededRandom(SEED)
  for (let played = 0; played < ROUNDS; played += TABLES) {
    const tables = Array.from(
      { length: TABLES },
      (_, index) =>
        new Table(party.phones.slice(index * PHONES_PER_TABLE, (index + 1) * PHONES_PER_TABLE)),
    )
    await Promise.all(tables.map((table) => table.sitDown()))
    for (let step = 0; step < WILD_STEPS; step++) {
      await Promise.all(tables.map((table) => table.act()))
      await party.advance(Math.floor(party.random() * LONGEST_STEP_MS))
    }
    const waiting = () => tables.flatMap((table) => table.waiting)
    for (let rested = 0; waiting().length > 0 && rested < LONGEST_REST_MS; rested += 30_000) {
      // A pause lasts until the host ends it, whoever that is by now.
      for (const { rooms } of party.phones) {
        rooms.resumeDiscussion().catch(() => {})
        rooms.resumeDrawingTurn().catch(() => {})
      }
      await party.advance(30_000)
    }
    expect(waiting().map(({ name, state, errors }) => ({ name, state, errors }))).toEqual([])
    expect(party.phones.flatMap((phone) => phone.leaks)).toEqual([])
    await party.disperse()
  }
}, 600_000)
