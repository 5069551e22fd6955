import { createInstallAttribution } from './installAttribution'
import { createProductAnalytics } from './productAnalytics'

let sent: { url: string; body: unknown }[] = []
let isOnline = true

beforeEach(() => {
  jest.useFakeTimers()
  sent = []
  isOnline = true
  globalThis.fetch = async (url, request) => {
    if (!isOnline) throw new TypeError('Network request failed')
    sent.push({ url: String(url), body: JSON.parse(String(request?.body)) })
    return new Response('{"deferredLink":"https://go.example/?code=ABCD"}')
  }
})
afterEach(() => {
  jest.useRealTimers()
})

const event = (name: string) => ({
  event: name,
  properties: expect.objectContaining({ token: 'a-token', distinct_id: 'me', segment: 'x' }),
})

test('events are sent together, and again when the network was gone', async () => {
  const client = createProductAnalytics('a-token')
  client.setServerUrl('https://events.example')
  client.setLogging(false)
  client.identify('me')
  client.registerSuperProperties({ segment: 'x' })
  isOnline = false
  client.track('first')
  client.flush()
  await jest.advanceTimersByTimeAsync(0)
  isOnline = true
  client.track('second')
  await jest.advanceTimersByTimeAsync(10_000)
  expect(sent).toEqual([
    { url: 'https://events.example/track', body: [event('first'), event('second')] },
  ])
})

test('without a token nothing leaves the device', async () => {
  const client = createProductAnalytics('')
  client.setServerUrl('https://events.example')
  client.setLogging(false)
  client.track('first')
  client.flush()
  const attribution = createInstallAttribution('https://attribution.example')
  attribution.start({ appToken: '', environment: 'production', onDeferredLink: () => {} })
  attribution.sharePartnerData({ enabled: true, partner: 'p', options: {} })
  attribution.endFirstSessionDelay()
  await jest.advanceTimersByTimeAsync(60_000)
  expect(sent).toEqual([])
})

test.each([
  ['allowed', true, ['https://go.example/?code=ABCD']],
  ['not allowed', false, []],
])('with sharing %s the install is told and its link heard', async (_what, enabled, links) => {
  const heard: string[] = []
  const attribution = createInstallAttribution('https://attribution.example')
  attribution.trackOpenedLink('https://go.example/')
  attribution.start({
    appToken: 'app',
    environment: 'production',
    onDeferredLink: (url) => heard.push(url),
  })
  attribution.sharePartnerData({ enabled, partner: 'p', options: {} })
  await jest.advanceTimersByTimeAsync(60_000)
  expect(sent).toEqual([])
  attribution.endFirstSessionDelay()
  await jest.advanceTimersByTimeAsync(0)
  expect(sent).toHaveLength(enabled ? 1 : 0)
  expect(heard).toEqual(links)
})
