import { createMemoryStore, settle } from '@/platform/testing/memoryStore'
import { createDeviceStorage } from '.'

const device = (content?: Record<string, string>) => {
  const memory = createMemoryStore(content)
  return { ...memory, ...createDeviceStorage(memory.store) }
}
type Device = ReturnType<typeof device>

const READINGS: [string, (storage: Device) => Promise<unknown>, unknown][] = [
  ['isAnalyticsEnabled', (on) => on.AnalyticsStorage.getIsAnalyticsEnabled(), null],
  ['hasLaunchedBefore', (on) => on.AnalyticsStorage.getHasLaunchedBefore(), false],
  ['hasCompletedOnboarding', (on) => on.OnboardingStorage.hasCompletedOnboarding(), false],
  ['hasShownRateUsPrompt', (on) => on.RateUsStorage.hasShownRateUs(), false],
  ['gameCount', (on) => on.GameStorage.getGameCount(), 0],
  ['hasShownTutorial', (on) => on.TutorialStorage.hasShownTutorial(), false],
  ['hasShownDrawingTutorial', (on) => on.DrawingTutorialStorage.hasShown(), false],
  ['hasRequestedStoreReview', (on) => on.StoreReviewStorage.hasRequestedStoreReview(), false],
  ['doNotSell', (on) => on.PrivacyStorage.getDoNotSell(), false],
  ['mysteryTwistUnlocked', (on) => on.MysteryTwistStorage.isUnlocked(), false],
  ['mysteryTwistGamesPlayed', (on) => on.MysteryTwistStorage.getGamesPlayed(), 0],
  ['wordHistory', (on) => on.WordHistoryStorage.getSeenWords('en'), []],
  ['onlineDisplayName', (on) => on.OnlineStorage.getDisplayName(), ''],
  ['onlineGamesPlayed', (on) => on.OnlineStorage.getGamesPlayed(), 0],
  ['updateRecommendedDismissed', (on) => on.AppUpdateStorage.getDismissed(), null],
]

const STORED: Record<string, [text: string, value: unknown]> = {
  wordHistory: ['{"en":["Pizza"]}', ['Pizza']],
  onlineDisplayName: ['Ann', 'Ann'],
  updateRecommendedDismissed: ['{"version":"1.2.0","at":5}', { version: '1.2.0', at: 5 }],
}

test.each(READINGS)(
  '%s reads its default, or what an earlier run stored',
  async (key, read, empty) => {
    const [text, value] = STORED[key] ?? (empty === 0 ? ['12', 12] : ['true', true])
    expect(await read(device())).toEqual(empty)
    const filled = device({ [key]: text })
    expect(await read(filled)).toEqual(value)
    filled.failing.reads = true
    expect(await read(filled)).toEqual(empty)
  },
)

test.each([
  [
    'isAnalyticsEnabled',
    'false',
    (on: Device) => on.AnalyticsStorage.getIsAnalyticsEnabled(),
    false,
  ],
  ['doNotSell', 'yes', (on: Device) => on.PrivacyStorage.getDoNotSell(), false],
  ['gameCount', 'many', (on: Device) => on.GameStorage.getGameCount(), 0],
  ['updateRecommendedDismissed', '{', (on: Device) => on.AppUpdateStorage.getDismissed(), null],
])('%s stored as %j', async (key, text, read, value) => {
  expect(await read(device({ [key]: text }))).toBe(value)
})

test('values are written as their readers expect them', async () => {
  const on = device()
  await on.AnalyticsStorage.setIsAnalyticsEnabled(false)
  await on.OnlineStorage.setDisplayName('  Ann ')
  await on.AppUpdateStorage.setDismissed({ version: '2.0.0', at: 9 })
  await on.OnboardingStorage.completeByHosting()
  expect(Object.fromEntries(on.texts)).toEqual({
    isAnalyticsEnabled: 'false',
    onlineDisplayName: 'Ann',
    updateRecommendedDismissed: '{"version":"2.0.0","at":9}',
    hasCompletedOnboarding: 'true',
  })
})

describe('a counter', () => {
  test('loses none of several increments at once', async () => {
    const { GameStorage } = device({ gameCount: '4' })
    const counts = [1, 2, 3].map(() => GameStorage.incrementGameCount())
    expect(await Promise.all(counts)).toEqual([5, 6, 7])
  })

  test('keeps its value when it cannot be read or written', async () => {
    const { GameStorage, failing, texts } = device({ gameCount: '4' })
    failing.reads = true
    expect(await GameStorage.incrementGameCount()).toBeUndefined()
    failing.reads = false
    failing.writes = true
    expect(await GameStorage.incrementGameCount()).toBeUndefined()
    failing.writes = false
    expect(texts.get('gameCount')).toBe('4')
    expect(await GameStorage.incrementGameCount()).toBe(5)
  })
})

describe('the counters of started games', () => {
  test('answer at once and are written through', async () => {
    const { MonetizationStorage, texts } = device()
    await settle()
    expect(MonetizationStorage.incrementGamesStarted()).toBe(1)
    expect(MonetizationStorage.incrementGamesStarted()).toBe(2)
    await settle()
    expect(texts.get('gamesStarted')).toBe('2')
  })

  test('add up with what is still being read', async () => {
    const { MonetizationStorage, texts } = device({ gamesStarted: '10' })
    MonetizationStorage.incrementGamesStarted()
    await settle()
    expect(MonetizationStorage.getGamesStartedSync()).toBe(11)
    expect(texts.get('gamesStarted')).toBe('11')
  })

  test('do not overwrite what could not be read', async () => {
    const memory = createMemoryStore({ questionsGamesStarted: '10' })
    memory.failing.reads = true
    const { MonetizationStorage } = createDeviceStorage(memory.store)
    await settle()
    expect(MonetizationStorage.incrementQuestionsGamesStarted()).toBe(1)
    await settle()
    expect(memory.texts.get('questionsGamesStarted')).toBe('10')
  })
})

describe('the history of words', () => {
  test('keeps the last 500 of each list, a repeated one as the newest', async () => {
    const { WordHistoryStorage } = device()
    for (let i = 0; i <= 500; i++) await WordHistoryStorage.recordWord('en', `word ${i}`)
    await WordHistoryStorage.recordWord('questions:en', 'Tea?')
    await WordHistoryStorage.recordWord('en', 'word 2')
    const seen = await WordHistoryStorage.getSeenWords('en')
    expect(seen).toHaveLength(500)
    expect([seen[0], seen[1], seen[499]]).toEqual(['word 1', 'word 3', 'word 2'])
    expect(await WordHistoryStorage.getSeenWords('questions:en')).toEqual(['Tea?'])
  })

  test.each(['{"en":[', '[]', '{"en":"Pizza"}', 'null'])(
    'starts afresh when %s is all that is stored',
    async (text) => {
      const { WordHistoryStorage } = device({ wordHistory: text })
      expect(await WordHistoryStorage.getSeenWords('en')).toEqual([])
      await WordHistoryStorage.recordWord('en', 'Taco')
      expect(await WordHistoryStorage.getSeenWords('en')).toEqual(['Taco'])
    },
  )

  test('is left alone when it cannot be read', async () => {
    const { WordHistoryStorage, failing, texts } = device({ wordHistory: '{"en":["Pizza"]}' })
    failing.reads = true
    await WordHistoryStorage.recordWord('en', 'Taco')
    expect(texts.get('wordHistory')).toBe('{"en":["Pizza"]}')
  })
})
