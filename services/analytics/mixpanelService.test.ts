import AsyncStorage from '@react-native-async-storage/async-storage'
import type { ProductAnalytics, Properties } from '@/platform/productAnalytics'
import { remoteConfigClient } from '@/platform/remoteConfigClient'
import { MixpanelService } from './mixpanelService'

/** The client as the analytics service sees it: what arrived, with the super-properties of that moment. */
function createClient() {
  const sent: [string, Properties][] = []
  let superProperties: Properties = {}
  const client: ProductAnalytics = {
    initialize: jest.fn(async () => {}),
    setServerUrl: () => {},
    setLogging: () => {},
    identify: () => {},
    registerSuperProperties: (properties) => {
      superProperties = { ...superProperties, ...properties }
    },
    unregisterSuperProperty: () => {},
    track: (event, properties) => sent.push([event, { ...superProperties, ...properties }]),
    flush: jest.fn(),
  }
  return { client, sent }
}

const setRate = (percent: number) =>
  jest.spyOn(remoteConfigClient, 'getNumber').mockReturnValue(percent)

beforeEach(() => AsyncStorage.clear())

test('the first 100 events wait for the start, each with its own time', async () => {
  setRate(100)
  jest.useFakeTimers({ now: 5000, doNotFake: ['nextTick', 'queueMicrotask'] })
  const { client, sent } = createClient()
  const service = new MixpanelService(client)
  service.setSuperProperty('online_mode', false)
  service.setSuperProperty('room_code', 'ABCD')
  service.clearSuperProperty('room_code')
  for (let index = 0; index < 120; index++) {
    jest.setSystemTime(5000 + index)
    service.logEvent('game_action', { index })
  }
  jest.setSystemTime(9000)
  await service.initialize('me')

  expect(sent).toHaveLength(100)
  expect(sent[99]).toEqual([
    'game_action',
    expect.objectContaining({ index: 99, time: 5099, online_mode: false, total_games_played: 0 }),
  ])
  expect(sent[99]?.[1]).not.toHaveProperty('room_code')
  jest.useRealTimers()
})

test('an install that was left out stays out when the rate is raised', async () => {
  setRate(0)
  await new MixpanelService(createClient().client).initialize('me')
  setRate(100)
  const { client, sent } = createClient()
  const nextStart = new MixpanelService(client)
  nextStart.logEvent('game_started')
  await nextStart.initialize('me')
  nextStart.logEvent('game_results_viewed')
  nextStart.flush()
  expect(sent).toEqual([])
  expect(client.flush).not.toHaveBeenCalled()
})

test('a client that fails to start is tried again with everything that waited', async () => {
  setRate(100)
  const { client, sent } = createClient()
  jest.mocked(client.initialize).mockRejectedValueOnce(new Error('no storage'))
  const service = new MixpanelService(client)
  service.logEvent('app_launched')
  await service.initialize('me')
  expect(service.isInitialized).toBe(false)
  await Promise.all([service.initialize('me'), service.initialize('me')])
  expect(sent.map(([event]) => event)).toEqual(['app_launched'])
  expect(client.initialize).toHaveBeenCalledTimes(2)
})

test('only the first launch of an install is one', async () => {
  const first = new MixpanelService(createClient().client)
  const second = new MixpanelService(createClient().client)
  await first.logAppLaunch()
  await second.logAppLaunch()
  expect([first.isFirstLaunch, second.isFirstLaunch]).toEqual([true, false])
})
