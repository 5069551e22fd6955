import { type Connection, ConnectionRevival } from './connectionRevival'

beforeEach(() => {
  jest.useFakeTimers()
})
afterEach(() => {
  jest.useRealTimers()
})

const never = new Promise<void>(() => {})
const after = (delayMs: number) => new Promise<void>((resolve) => setTimeout(resolve, delayMs))

/** What gets no answer is sent again after so long. */
const REPEATED_AFTER_MS = [0, 1000, 3000, 7000, 15_000, 31_000]

interface Network {
  readonly answerMs: number
  /** Nothing comes through until then. */
  readonly silentMs?: number
  /** The connection doesn't come back with the network. */
  readonly hasDied?: boolean
  /** The first question still gets its answer. */
  readonly hasAnswered?: boolean
  /** The game knows that it isn't connected, and is trying to be. */
  readonly isConnecting?: boolean
  /** The answer comes after a room that takes so long, in forty pieces. */
  readonly roomMs?: number
}

/** A connection on such a network, and when it was replaced. */
function connectionOn(network: Network) {
  const { answerMs, silentMs = 0, hasDied, hasAnswered, isConnecting = false, roomMs = 0 } = network
  const startedAt = performance.now()
  const now = () => performance.now() - startedAt
  const replacedAt: number[] = []
  const answer = (roundTrips: number, dataMs = 0) => {
    const repeated = REPEATED_AFTER_MS.find((delayMs) => now() + delayMs >= silentMs)
    return repeated === undefined ? never : after(repeated + roundTrips * answerMs + dataMs)
  }
  const firstAnswer = hasAnswered ? [after(answerMs)] : []
  const connection: Connection = {
    connect: () => {},
    isConnected: async () => !isConnecting,
    answered: () =>
      firstAnswer.pop() ??
      (hasDied && replacedAt.length === 0 ? never : answer(isConnecting ? 3 : 1, roomMs)),
    nextArrival: () => (roomMs ? after(roomMs / 40) : never),
    replace: () => replacedAt.push(now()),
    openAnother() {
      const socket = { close: () => {} } as WebSocket
      answer(2).then(() => socket.onopen?.(new Event('open')))
      return socket
    },
  }
  return { connection, now, replacedAt }
}

const pass = () => jest.advanceTimersByTimeAsync(400_000)

test.each<[string, Network, number]>([
  ['answers late', { answerMs: 3200 }, 3200],
  ['answers very late', { answerMs: 20_000 }, 20_000],
  ['connects slowly', { answerMs: 3200, isConnecting: true }, 9600],
  ['still brings a large room', { answerMs: 200, roomMs: 20_000 }, 1500],
])('a connection that %s stays', async (_how, network, knownAt) => {
  const { connection, now, replacedAt } = connectionOn(network)
  const known = new ConnectionRevival(connection).revive().then(now)
  await pass()
  expect(await known).toBe(knownAt)
  expect(replacedAt).toEqual([])
})

test.each<[string, Network, number]>([
  ['on a quick network', { answerMs: 50, hasDied: true }, 2700],
  ['on a slow one', { answerMs: 1000, hasDied: true }, 6000],
  ['on a very slow one', { answerMs: 6000, hasDied: true }, 120_000],
  ['after a silence', { answerMs: 50, hasDied: true, silentMs: 25_000 }, 29_000],
  ['after minutes of silence', { answerMs: 50, hasDied: true, silentMs: 350_000 }, 355_000],
  ['after minutes, now slow', { answerMs: 4000, hasDied: true, silentMs: 170_000 }, 205_000],
  [
    'after minutes, slow as before',
    { answerMs: 5000, hasDied: true, hasAnswered: true, silentMs: 130_000 },
    165_000,
  ],
  [
    'after an attempt into a silence',
    { answerMs: 50, isConnecting: true, silentMs: 25_000 },
    30_000,
  ],
])('a dead connection is replaced once it can be, %s', async (_when, network, withinMs) => {
  const { connection, now, replacedAt } = connectionOn(network)
  const revival = new ConnectionRevival(connection)
  let answeredAt = 0
  async function reachServer() {
    await revival.revive()
    void connection.answered().then(() => {
      answeredAt ||= now()
    })
    await after(5000)
    if (!answeredAt) await reachServer()
  }
  void reachServer()
  await pass()
  expect(replacedAt.length).toBeGreaterThan(0)
  expect(answeredAt).toBeGreaterThan(0)
  expect(answeredAt).toBeLessThanOrEqual(withinMs)
})

test('a server that is gone is not called for ever', async () => {
  const gone = { answerMs: 50, isConnecting: true, silentMs: Number.POSITIVE_INFINITY }
  const { connection, replacedAt } = connectionOn(gone)
  void new ConnectionRevival(connection).revive()
  await pass()
  expect(replacedAt).toHaveLength(1)
})
