import type { ConsentForm } from '@/platform/consentForm'

// Every story starts a new process of the app, with all that lies outside it written down in order.
// Only the layers that would leave the device are replaced; they are those of `platform/`.

type Consent = 'outside the GDPR' | 'refused' | 'platform fails'
/** A number: there is none for so many ms. */
type Network = Readonly<Record<string, unknown>> | 'cut' | 'silent' | number

interface Story {
  readonly name: string
  readonly device?: Readonly<Record<string, string>>
  readonly params?: { readonly joinCode?: string; readonly inviteSource?: string }
  /** The remote flags that the network brings, if it brings any. */
  readonly network?: Network
  /** How long the flags take. */
  readonly flagsTakeMs?: number
  readonly consent?: Consent
  readonly endsAt: unknown
  readonly withinMs?: number
  readonly calls: readonly string[]
}

const ONBOARDED = { hasCompletedOnboarding: 'true', hasLaunchedBefore: 'true' }
const ONLINE = { isOnlineModeEnabled: true, analyticsSamplingRate: 100 }

const SERVICES_UP = [
  'attribution.start',
  'crashes.setUserId',
  'fetch flags',
  'crashes app_launched',
  'consent.gather',
]
const MEASURED = [
  'social.setAdvertiserIdCollection true',
  'social.setAdvertiserTracking true',
  'experiments',
  'attribution.sharePartnerData on',
  'platformAnalytics granted',
]
const NOT_MEASURED = [
  'social.setAdvertiserIdCollection false',
  'social.setAdvertiserTracking false',
  'experiments',
  'attribution.sharePartnerData off',
]
const LEFT = ['attribution.endFirstSessionDelay']

const stories: readonly Story[] = [
  {
    name: 'first run',
    endsAt: '/onboarding/1',
    calls: [...SERVICES_UP, ...MEASURED, ...LEFT, 'replace'],
  },
  {
    name: 'later run',
    device: ONBOARDED,
    endsAt: '/setup',
    calls: [...SERVICES_UP, ...MEASURED, ...LEFT, 'replace'],
  },
  {
    name: 'invite on a first run',
    params: { joinCode: 'ab-cd', inviteSource: 'scheme' },
    endsAt: { pathname: '/setup', params: { tab: 'online', joinCode: 'ABCD' } },
    calls: [
      ...SERVICES_UP,
      ...MEASURED,
      ...LEFT,
      'crashes online_deeplink_opened',
      'fetch room screens',
      'replace',
    ],
  },
  {
    name: 'room whose page is loaded again',
    device: ONBOARDED,
    params: { joinCode: 'ABCD', inviteSource: 'reload' },
    endsAt: { pathname: '/setup', params: { tab: 'online', joinCode: 'ABCD', returns: 'true' } },
    calls: [...SERVICES_UP, ...MEASURED, ...LEFT, 'fetch room screens', 'replace'],
  },
  {
    name: 'room whose page is loaded again on a slow network',
    device: ONBOARDED,
    params: { joinCode: 'ABCD', inviteSource: 'reload' },
    flagsTakeMs: 9000,
    withinMs: 9000,
    endsAt: { pathname: '/setup', params: { tab: 'online', joinCode: 'ABCD', returns: 'true' } },
    calls: [...SERVICES_UP, ...MEASURED, ...LEFT, 'fetch room screens', 'replace'],
  },
  {
    name: 'invite while online play is off',
    device: ONBOARDED,
    params: { joinCode: 'ABCD' },
    network: {},
    endsAt: '/setup',
    calls: [
      ...SERVICES_UP,
      ...MEASURED,
      ...LEFT,
      'crashes online_deeplink_opened',
      'alert Online play is unavailable',
      'replace',
    ],
  },
  {
    name: 'invite with a code that is none',
    device: ONBOARDED,
    params: { joinCode: 'ABCDE' },
    endsAt: '/setup',
    calls: [...SERVICES_UP, ...MEASURED, ...LEFT, 'replace'],
  },
  {
    name: 'everything offline',
    device: ONBOARDED,
    network: 'cut',
    consent: 'platform fails',
    endsAt: '/setup',
    calls: [
      ...SERVICES_UP,
      'crashes ads_consent_gather_failed',
      ...NOT_MEASURED,
      ...LEFT,
      'replace',
    ],
  },
  {
    name: 'consent refused',
    device: ONBOARDED,
    consent: 'refused',
    endsAt: '/setup',
    calls: [...SERVICES_UP, ...NOT_MEASURED, 'platformAnalytics denied', ...LEFT, 'replace'],
  },
  {
    name: 'a game server that never answers',
    device: ONBOARDED,
    network: 'silent',
    endsAt: '/setup',
    withinMs: 2100,
    calls: [...SERVICES_UP, ...MEASURED, ...LEFT, 'replace', 'crashes remote_config_failed'],
  },
]

type Opening = Pick<Story, 'device' | 'params' | 'network' | 'flagsTakeMs' | 'consent'> & {
  /** The player has opened another screen since. */
  readonly isElsewhere?: boolean
}

async function start({
  device,
  params = {},
  network = ONLINE,
  flagsTakeMs = 0,
  isElsewhere = false,
  consent = 'outside the GDPR',
}: Opening) {
  const calls: string[] = []
  const tracked: string[] = []
  const routes: unknown[] = []
  let deferredLink: (url: string) => void = () => {}
  const note = (call: string) => calls.push(call)
  const startedAt = Date.now()

  jest.resetModules()
  jest.doMock('@/platform/installAttribution', () => ({
    installAttribution: {
      start: ({ onDeferredLink }: { onDeferredLink: typeof deferredLink }) => {
        deferredLink = onDeferredLink
        note('attribution.start')
      },
      sharePartnerData: ({ enabled }: { enabled: boolean }) =>
        note(`attribution.sharePartnerData ${enabled ? 'on' : 'off'}`),
      endFirstSessionDelay: () => note('attribution.endFirstSessionDelay'),
    },
  }))
  jest.doMock('@/platform/crashReporter', () => ({
    createCrashReporter: () => ({
      setUserId: async () => note('crashes.setUserId'),
      log: (message: string) => note(`crashes ${message.split(' ')[0]}`),
    }),
  }))
  jest.doMock('@/platform/socialSdk', () => ({
    socialSdk: {
      setAdvertiserIdCollection: (on: boolean) => note(`social.setAdvertiserIdCollection ${on}`),
      setAdvertiserTracking: async (on: boolean) => note(`social.setAdvertiserTracking ${on}`),
      start: () => {},
    },
  }))
  jest.doMock('@/platform/platformAnalytics', () => ({
    setPlatformConsent: async ({ analytics_storage }: { analytics_storage: boolean }) =>
      note(`platformAnalytics ${analytics_storage ? 'granted' : 'denied'}`),
  }))
  jest.doMock('@/platform/productAnalytics', () => ({
    createProductAnalytics: () => ({
      initialize: async () => {},
      setServerUrl: () => {},
      setLogging: () => {},
      identify: () => {},
      registerSuperProperties: () => {},
      track: (event: string) => tracked.push(event),
    }),
  }))
  jest.doMock('@/platform/notifications', () => ({
    notifications: {
      presentNothingInForeground: () => {},
      isPermitted: async () => false,
      launchNotification: async () => null,
      onOpened: () => ({ remove: () => {} }),
    },
  }))
  jest.doMock('@/platform/consentForm', () => ({
    consentForm: {
      gather: async () => {
        note('consent.gather')
        if (consent === 'platform fails') throw new Error('no answer')
      },
      gdprApplies: async () => consent !== 'outside the GDPR',
      purposeConsents: async () => '',
    } satisfies ConsentForm,
  }))
  jest.doMock('@/services/dialogs', () => ({
    showAlert: (title: string) => {
      note(`alert ${title}`)
      return () => note('alert gone')
    },
  }))
  globalThis.fetch = async (url) => {
    const isFlags = String(url).endsWith('flags.json')
    if (isFlags) note('fetch flags')
    else if (!calls.includes('experiments')) note('experiments')
    if (network === 'silent') return new Promise(() => {})
    if (isFlags && flagsTakeMs) await new Promise((answer) => setTimeout(answer, flagsTakeMs))
    const isCut = typeof network === 'number' && Date.now() < startedAt + network
    if (network === 'cut' || isCut) throw new TypeError('Network request failed')
    const flags = typeof network === 'number' ? ONLINE : network
    return new Response(JSON.stringify(isFlags ? flags : {}))
  }

  const { keyValueStore } = jest.requireActual<typeof import('@/platform/keyValueStore')>(
    '@/platform/keyValueStore',
  )
  for (const [key, value] of Object.entries(device ?? {})) await keyValueStore.write(key, value)

  const { startApp } = jest.requireActual<typeof import('./startApp')>('./startApp')
  const arrived = new Promise<number>((resolve) => {
    const navigation: Parameters<typeof startApp>[1] = {
      replace: (href) => {
        note('replace')
        routes.push(href)
        resolve(Date.now() - startedAt)
      },
      navigate: (href) => routes.push(href),
      canGoBack: () => isElsewhere,
    }
    startApp(params, navigation, async () => note('fetch room screens'))
  })
  await jest.advanceTimersByTimeAsync(10_000)
  return { calls, routes, tracked, tookMs: await arrived, deferredLink }
}

beforeEach(() => {
  jest.useFakeTimers()
})
afterEach(() => {
  jest.useRealTimers()
})

test.each(stories)('$name', async (story) => {
  const { calls, routes, tookMs } = await start(story)
  expect(routes).toEqual([story.endsAt])
  expect(calls).toEqual(story.calls)
  expect(tookMs).toBeLessThanOrEqual(story.withinMs ?? 0)
})

const INVITED = { device: ONBOARDED, params: { joinCode: 'ABCD' } }
const ROOM = { pathname: '/setup', params: { tab: 'online', joinCode: 'ABCD' } }
const LATE_ROOM = { ...ROOM, params: { ...ROOM.params, joinAt: expect.stringMatching(/^\d+$/) } }

test.each<[string, Opening, readonly unknown[]]>([
  ['in time', { ...INVITED, network: 3000 }, [ROOM]],
  ['too late', { ...INVITED, network: 12_000 }, ['/setup', LATE_ROOM]],
  ['when they play already', { ...INVITED, network: 12_000, isElsewhere: true }, ['/setup']],
])('an invited player whose network comes back %s', async (_when, opening, expected) => {
  const { routes, calls } = await start(opening)
  await jest.advanceTimersByTimeAsync(30_000)
  expect(routes).toEqual(expected)
  expect(calls.includes('alert gone')).toBe(expected.length === 2)
  expect(calls.filter((call) => call.includes('online_deeplink_opened'))).toHaveLength(1)
})

test('only a player who allows it is measured', async () => {
  expect((await start({})).tracked).toContain('app_launched')
  expect((await start({ consent: 'refused' })).tracked).toEqual([])
})

test('the link that led to the install opens its room as soon as it is known', async () => {
  const { routes, deferredLink } = await start({})
  deferredLink('https://go.example/?adj_deep_link=plovix%3A%2F%2Fonline%2Fjoin%3Fcode%3DWXYZ')
  deferredLink('https://go.example/without/a/room')
  expect(routes).toEqual([
    '/onboarding/1',
    expect.stringMatching(/^\/setup\?inAppNav=true&tab=online&joinCode=WXYZ&joinAt=\d+$/),
  ])
})
