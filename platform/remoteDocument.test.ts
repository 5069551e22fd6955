import { createRemoteConfigClient } from './remoteConfigClient'
import { RemoteDocument } from './remoteDocument'
import { createMemoryStore } from './testing/memoryStore'

const HOUR_MS = 60 * 60_000

/** A host that answers after a while, and the starts of the app that ask it. */
function setUp() {
  const { store } = createMemoryStore()
  const host = { delayMs: 0, status: 200, content: { version: 1 } as unknown, requests: 0 }
  jest.spyOn(globalThis, 'fetch').mockImplementation(async () => {
    host.requests++
    const { status, content } = host
    if (host.delayMs > 0) await new Promise((resolve) => setTimeout(resolve, host.delayMs))
    return new Response(JSON.stringify(content), { status })
  })
  return { host, start: () => new RemoteDocument('config/flags.json', store) }
}

beforeEach(() => {
  jest.useFakeTimers()
})
afterEach(() => {
  jest.useRealTimers()
  jest.restoreAllMocks()
})

const answer = async (document: RemoteDocument, waitMs = 2_000) => {
  const outcome = document.get().catch((failure: Error) => failure.message)
  await jest.advanceTimersByTimeAsync(waitMs)
  return outcome
}

test('a document is fetched at most once an hour', async () => {
  const { host, start } = setUp()
  expect(await answer(start())).toEqual({ version: 1 })
  host.content = { version: 2 }
  expect(await answer(start())).toEqual({ version: 1 })
  expect(host.requests).toBe(1)
  jest.advanceTimersByTime(HOUR_MS)
  expect(await answer(start())).toEqual({ version: 2 })
})

test('a failure is final for whoever is in a hurry, and whoever has time is spared it', async () => {
  const { host, start } = setUp()
  host.status = 503
  const patient = start()
  patient.answerLimitMs = 10_000
  const outcome = patient.get()
  expect(await answer(start(), 0)).toBe('config/flags.json: status 503')
  await jest.advanceTimersByTimeAsync(3_000)
  host.status = 200
  await jest.advanceTimersByTimeAsync(1_000)
  expect(await outcome).toEqual({ version: 1 })
})

test('what comes too late serves the next start, once', async () => {
  const { host, start } = setUp()
  host.delayMs = 5_000
  expect(await answer(start())).toBe('No answer within 2000 ms')
  await jest.advanceTimersByTimeAsync(HOUR_MS * 2)

  host.status = 503
  host.delayMs = 0
  expect(await answer(start())).toEqual({ version: 1 })
  expect(await answer(start())).toBe('config/flags.json: status 503')
})

test.each([
  [404, {}, undefined],
  [500, {}, 'config/flags.json: status 500'],
  [200, ['no', 'record'], 'config/flags.json: not a JSON object'],
])('a host that answers %i with %j', async (status, content, expected) => {
  const { host, start } = setUp()
  Object.assign(host, { status, content })
  expect(await answer(start())).toEqual(expected)
})

test('flags that come late are reported, and hold once they are activated', async () => {
  const { host, start } = setUp()
  Object.assign(host, { delayMs: 3_000, content: { isOnline: true, rate: 'much' } })
  const client = createRemoteConfigClient(start())
  client.setDefaults({ isOnline: false, rate: 5 })

  const fetched = client.fetchAndActivate().catch((failure: Error) => failure.message)
  await jest.advanceTimersByTimeAsync(2_000)
  expect(await fetched).toBe('No answer within 2000 ms')
  expect(client.lastFetchStatus).toBe('failure')

  const observer = { next: jest.fn(), error: jest.fn() }
  client.onUpdated(observer)
  await jest.advanceTimersByTimeAsync(1_000)
  expect(observer.next).toHaveBeenCalledTimes(1)
  expect(client.getBoolean('isOnline')).toBe(false)

  expect(await client.activate()).toBe(true)
  expect(client.getBoolean('isOnline')).toBe(true)
  expect(client.getNumber('rate')).toBe(5)
  expect(await client.activate()).toBe(false)
})

test('who starts without a network hears of the flags once there is one', async () => {
  const { host, start } = setUp()
  host.status = 503
  const client = createRemoteConfigClient(start())
  const observer = { next: jest.fn(), error: jest.fn() }
  client.onUpdated(observer)
  await expect(client.fetchAndActivate()).rejects.toThrow('status 503')

  await jest.advanceTimersByTimeAsync(20_000)
  expect(observer.next).not.toHaveBeenCalled()
  host.status = 200
  await jest.advanceTimersByTimeAsync(60_000)
  expect(observer.next).toHaveBeenCalledTimes(1)
  expect(host.requests).toBe(3)
  expect(await client.activate()).toBe(true)
})
