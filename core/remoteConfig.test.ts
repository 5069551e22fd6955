import type {
  RemoteConfigClient,
  RemoteConfigObserver,
  RemoteValue,
} from '@/platform/remoteConfigClient'
import { settle } from '@/platform/testing/memoryStore'
import { createRemoteConfig } from './remoteConfig'

/** A service whose remote values a test sets by hand. */
function setUp(remote: Record<string, RemoteValue> = {}) {
  const service = { isReachable: true, hasNews: true, intervalMs: 0 }
  let observer: RemoteConfigObserver | undefined
  let defaults: Readonly<Record<string, RemoteValue>> = {}
  const client: RemoteConfigClient = {
    setDefaults: (values) => {
      defaults = values
    },
    setMinimumFetchInterval: (intervalMs) => {
      service.intervalMs = intervalMs
    },
    setAnswerLimit: () => {},
    fetchAndActivate: async () => {
      if (!service.isReachable) throw new Error('unreachable')
    },
    activate: async () => service.hasNews,
    getBoolean: (key) => Boolean(remote[key] ?? defaults[key]),
    getString: (key) => String(remote[key] ?? defaults[key]),
    getNumber: (key) => Number(remote[key] ?? defaults[key]),
    lastFetchStatus: 'success',
    lastFetchTime: 42,
    onUpdated: (added) => {
      observer = added
      return () => {
        observer = undefined
      }
    },
  }
  return {
    remote,
    service,
    config: createRemoteConfig(client),
    notify: (event: (observer: RemoteConfigObserver) => void) => observer && event(observer),
  }
}

test('flags have their defaults until they are fetched', async () => {
  const { config, service } = setUp({ isOnlineModeEnabled: true, segment: 'b' })
  expect([config.isOnlineModeEnabled(), config.getSegment()]).toEqual([false, ''])
  expect(await config.initializeRemoteConfig()).toEqual({ status: 'success', lastFetchTime: 42 })
  expect([config.isOnlineModeEnabled(), config.getSegment()]).toEqual([true, 'b'])
  expect([config.isPrideEnabled(), config.getUpdateRequiredVersion()]).toEqual([false, ''])
  expect(service.intervalMs).toBe(3_600_000)
})

test('without an answer the defaults hold until news come', async () => {
  const { config, service, remote, notify } = setUp({ isRamadanEnabled: true })
  service.isReachable = false
  expect(await config.initializeRemoteConfig()).toMatchObject({ error: 'unreachable' })
  expect(config.isRamadanEnabled()).toBe(false)

  const [onUpdate, onError] = [jest.fn(), jest.fn()]
  const unsubscribe = config.subscribeRemoteConfigUpdates(onUpdate, onError)
  const screen = jest.fn()
  config.subscribeFlags(screen)
  service.hasNews = false
  notify((observer) => observer.next())
  await settle()
  expect([onUpdate, screen].map((listener) => listener.mock.calls)).toEqual([[], []])

  service.hasNews = true
  notify((observer) => observer.next())
  await settle()
  expect([onUpdate, screen].map((listener) => listener.mock.calls)).toEqual([[[]], [[]]])
  expect(config.isRamadanEnabled()).toBe(true)

  notify((observer) => observer.error(new Error('cut off')))
  expect(onError).toHaveBeenCalledWith('cut off')

  unsubscribe()
  remote.isRamadanEnabled = false
  notify((observer) => observer.next())
  await settle()
  expect(config.isRamadanEnabled()).toBe(true)
})
