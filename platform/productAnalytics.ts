import { post } from './post'
import { settings } from './settings'

const SEND_EVERY_MS = 10_000
const BATCH_SIZE = 50
const MAX_WAITING_EVENTS = 1000

export type Properties = Readonly<Record<string, unknown>>

export interface ProductAnalytics {
  initialize(): Promise<void>
  setServerUrl(url: string): void
  setLogging(enabled: boolean): void
  identify(userId: string): void
  registerSuperProperties(properties: Properties): void
  unregisterSuperProperty(name: string): void
  track(eventName: string, properties?: Properties): void
  flush(): void
}

/** Reports events by the name it is told, and none of its own. Without a token it keeps silent. */
export function createProductAnalytics(token = settings.analyticsToken): ProductAnalytics {
  let serverUrl = ''
  let logging = __DEV__
  let userId = ''
  let superProperties: Properties = {}
  let waiting: { event: string; properties: Properties }[] = []
  let timer: ReturnType<typeof setTimeout> | undefined
  let sending = false

  async function send() {
    clearTimeout(timer)
    timer = undefined
    if (sending || !waiting.length) return
    sending = true
    const batch = waiting.slice(0, BATCH_SIZE)
    try {
      await post(`${serverUrl}/track`, batch)
      waiting = waiting.filter((event) => !batch.includes(event))
    } catch {
      // Without a network the events wait for the next attempt.
    }
    sending = false
    if (waiting.length) timer ??= setTimeout(send, SEND_EVERY_MS)
  }

  return {
    initialize: async () => {},
    setServerUrl: (url) => {
      serverUrl = url
    },
    setLogging: (enabled) => {
      logging = enabled
    },
    identify: (id) => {
      userId = id
    },
    registerSuperProperties: (properties) => {
      superProperties = { ...superProperties, ...properties }
    },
    unregisterSuperProperty: (name) => {
      const { [name]: _removed, ...rest } = superProperties
      superProperties = rest
    },
    track: (event, properties) => {
      if (logging) console.debug('analytics', event, properties)
      if (!token || !serverUrl || waiting.length >= MAX_WAITING_EVENTS) return
      const identity = { token, distinct_id: userId, time: Date.now() }
      waiting.push({ event, properties: { ...identity, ...superProperties, ...properties } })
      if (waiting.length >= BATCH_SIZE) void send()
      else timer ??= setTimeout(send, SEND_EVERY_MS)
    },
    flush: () => void send(),
  }
}
