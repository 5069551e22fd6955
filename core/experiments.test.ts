import { createExperiments, getExperimentConfig } from './experiments'

const DEFAULTS = getExperimentConfig()

test.each([
  [{ mystery_twist_variant: 'v2' }, { mysteryTwistVariant: 'v2' }],
  [{ mystery_twist_variant: 'V2', playersTabOrder: 'online' }, {}],
  [{ playersTabOrder: 'online_first', other: 1 }, { playersTabOrder: 'online_first' }],
  [{ crossPromo: 'on' }, {}],
])('the document %j', (document, expected) => {
  expect(getExperimentConfig(document)).toEqual({ ...DEFAULTS, ...expected })
})

test.each([
  [
    { enabled: true, resultsEveryNGames: 3.7 },
    { enabled: true, everyNGames: 3 },
  ],
  [{ enabled: 'true', resultsEveryNGames: '3' }, {}],
  [
    { resultsEveryNGames: -2, apps: { ios: 'a', android: [1, 'b'] } },
    { apps: { ios: [], android: ['b'] } },
  ],
])('the cross-promotion %j', (crossPromo, expected) => {
  expect(getExperimentConfig({ crossPromo }).crossPromo).toEqual({
    ...DEFAULTS.crossPromo,
    ...expected,
  })
})

/** A source that counts its requests and fails while it is out of reach. */
function setUp(document?: Record<string, unknown>) {
  const source = { isReachable: true, requests: [] as string[] }
  const experiments = createExperiments({
    async getDocument(id) {
      source.requests.push(id)
      if (!source.isReachable) throw new Error('unreachable')
      return document
    },
  })
  const report = jest.fn()
  experiments.setExperimentReporter(report)
  return { source, report, ...experiments }
}

test('one request serves all that ask, and each value is reported and announced once', async () => {
  const on = setUp({ mystery_twist_variant: 'v2' })
  const listener = jest.fn()
  const removed = jest.fn()
  on.mysteryTwistVariant.subscribe(listener)
  on.mysteryTwistVariant.subscribe(removed)()
  expect(on.mysteryTwistVariant.get()).toBe('v1')

  await Promise.all([
    on.mysteryTwistVariant.resolve(),
    on.mysteryTwistVariant.resolve(),
    on.combinedMenu.resolve(),
    on.crossPromo.resolve(),
  ])
  expect(await on.mysteryTwistVariant.resolve()).toBe('v2')
  expect(on.mysteryTwistVariant.get()).toBe('v2')
  expect(on.source.requests).toEqual(['main_menu'])
  expect(listener).toHaveBeenCalledTimes(1)
  expect(removed).not.toHaveBeenCalled()
  expect(on.report.mock.calls.sort()).toEqual([
    ['combined_menu', 'v1'],
    ['mystery_variant', 'v2'],
  ])
})

test('after a failure everybody reads the default, and the next one asks again', async () => {
  const on = setUp({ playersTabOrder: 'online_first' })
  on.source.isReachable = false
  expect(await on.playersTabOrder.resolve()).toBe('local_first')
  expect(on.report).not.toHaveBeenCalled()

  on.source.isReachable = true
  expect(await on.playersTabOrder.resolve()).toBe('online_first')
  expect(on.source.requests).toEqual(['onboarding', 'onboarding'])
  expect(on.report).toHaveBeenCalledWith('players_tab_order', 'online_first')
})
