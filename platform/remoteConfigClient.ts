import { keyValueStore } from './keyValueStore'
import { type RemoteContent, RemoteDocument } from './remoteDocument'

export type RemoteValue = boolean | string | number

export interface RemoteConfigObserver {
  /** New values have come; `activate` puts them in force. */
  next(): void
  error(failure: unknown): void
}

export interface RemoteConfigClient {
  setDefaults(defaults: Readonly<Record<string, RemoteValue>>): void
  setMinimumFetchInterval(intervalMs: number): void
  /** How long the next fetch may take. */
  setAnswerLimit(limitMs: number): void
  fetchAndActivate(): Promise<void>
  /** Whether new values became active. */
  activate(): Promise<boolean>
  getBoolean(key: string): boolean
  getString(key: string): string
  getNumber(key: string): number
  readonly lastFetchStatus: 'no_fetch_yet' | 'success' | 'failure'
  readonly lastFetchTime: number
  /** Returns the function that removes the observer. */
  onUpdated(observer: RemoteConfigObserver): () => void
}

export function createRemoteConfigClient(document: RemoteDocument): RemoteConfigClient {
  let defaults: Readonly<Record<string, RemoteValue>> = {}
  let active: RemoteContent = {}
  let arrived: RemoteContent | undefined
  let lastFetchStatus: RemoteConfigClient['lastFetchStatus'] = 'no_fetch_yet'
  const observers = new Set<RemoteConfigObserver>()

  document.lateArrivals = {
    next(content) {
      if (!content) return
      lastFetchStatus = 'success'
      arrived = content
      for (const observer of observers) observer.next()
    },
    error(failure) {
      for (const observer of observers) observer.error(failure)
    },
  }

  /** The remote value when it has the wanted type, else the default, else the type's empty value. */
  function typedValue<Value extends RemoteValue>(key: string, empty: Value): Value {
    const isWanted = (value: unknown): value is Value => typeof value === typeof empty
    return [active[key], defaults[key]].find(isWanted) ?? empty
  }

  return {
    setDefaults(values) {
      defaults = values
    },
    setMinimumFetchInterval(intervalMs) {
      document.minimumFetchIntervalMs = intervalMs
    },
    setAnswerLimit(limitMs) {
      document.answerLimitMs = limitMs
    },
    async fetchAndActivate() {
      try {
        const content = await document.get()
        if (!content) throw new Error('The host has no remote flags')
        active = content
        lastFetchStatus = 'success'
      } catch (failure) {
        lastFetchStatus = 'failure'
        throw failure
      }
    },
    async activate() {
      if (!arrived || JSON.stringify(arrived) === JSON.stringify(active)) return false
      active = arrived
      arrived = undefined
      return true
    },
    getBoolean: (key) => typedValue<boolean>(key, false),
    getString: (key) => typedValue<string>(key, ''),
    getNumber: (key) => typedValue<number>(key, 0),
    get lastFetchStatus() {
      return lastFetchStatus
    },
    get lastFetchTime() {
      return document.lastFetchTime
    },
    onUpdated(observer) {
      observers.add(observer)
      return () => {
        observers.delete(observer)
      }
    },
  }
}

export const remoteConfigClient = createRemoteConfigClient(
  new RemoteDocument('config/flags.json', keyValueStore),
)
