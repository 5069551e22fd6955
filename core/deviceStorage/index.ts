import { type KeyValueStore, keyValueStore } from '@/platform/keyValueStore'
import { createStartedGames } from './startedGames'
import { Counter, Flag, orElse, StoredValue } from './storedValue'
import { createWordHistory } from './wordHistory'

export interface UpdateDismissal {
  /** The recommended version that was dismissed. */
  readonly version: string
  /** Milliseconds since the epoch. */
  readonly at: number
}

/** What the game remembers on the device between runs. No operation fails towards its caller. */
export function createDeviceStorage(store: KeyValueStore) {
  const flag = (key: string) => new Flag(store, key)
  const counter = (key: string) => new Counter(store, key)

  const isAnalyticsEnabled = flag('isAnalyticsEnabled')
  const hasLaunchedBefore = flag('hasLaunchedBefore')
  const onboarding = flag('hasCompletedOnboarding')
  const rateUs = flag('hasShownRateUsPrompt')
  const games = counter('gameCount')
  const tutorial = flag('hasShownTutorial')
  const drawingTutorial = flag('hasShownDrawingTutorial')
  const storeReview = flag('hasRequestedStoreReview')
  const doNotSell = flag('doNotSell')
  const mysteryTwist = flag('mysteryTwistUnlocked')
  const mysteryTwistGames = counter('mysteryTwistGamesPlayed')
  const displayName = new StoredValue(store, 'onlineDisplayName')
  const onlineGames = counter('onlineGamesPlayed')
  const countedRound = new StoredValue(store, 'onlineRoundCounted')
  const updateDismissal = new StoredValue(store, 'updateRecommendedDismissed')

  return {
    AnalyticsStorage: {
      /** Null until it was decided whether this installation is sampled. */
      getIsAnalyticsEnabled: isAnalyticsEnabled.getDecision,
      setIsAnalyticsEnabled: isAnalyticsEnabled.set,
      getHasLaunchedBefore: hasLaunchedBefore.get,
      setHasLaunchedBefore: hasLaunchedBefore.mark,
    },
    OnboardingStorage: {
      hasCompletedOnboarding: onboarding.get,
      markOnboardingComplete: onboarding.mark,
      /** Whoever has made a room needs no introduction any more. */
      async completeByHosting() {
        if (!(await onboarding.get())) await onboarding.mark()
      },
    },
    RateUsStorage: { hasShownRateUs: rateUs.get, markRateUsShown: rateUs.mark },
    GameStorage: { getGameCount: games.get, incrementGameCount: games.increment },
    TutorialStorage: { hasShownTutorial: tutorial.get, markTutorialShown: tutorial.mark },
    DrawingTutorialStorage: { hasShown: drawingTutorial.get, markShown: drawingTutorial.mark },
    StoreReviewStorage: {
      hasRequestedStoreReview: storeReview.get,
      markStoreReviewRequested: storeReview.mark,
    },
    PrivacyStorage: { getDoNotSell: doNotSell.get, setDoNotSell: doNotSell.set },
    MysteryTwistStorage: {
      isUnlocked: mysteryTwist.get,
      setUnlocked: mysteryTwist.mark,
      getGamesPlayed: mysteryTwistGames.get,
      incrementGamesPlayed: mysteryTwistGames.increment,
    },
    MonetizationStorage: createStartedGames(store),
    WordHistoryStorage: createWordHistory(store),
    OnlineStorage: {
      getDisplayName: () =>
        orElse(
          displayName.read().then((name) => name ?? ''),
          '',
        ),
      setDisplayName: (name: string) => orElse(displayName.write(name.trim()), undefined),
      getGamesPlayed: onlineGames.get,
      /** Counts a finished round once, however often its results are opened. True when it was new. */
      async countRound(round: string): Promise<boolean> {
        let isNew = true
        const remembered = countedRound.update((last) => {
          isNew = last !== round
          return round
        })
        await orElse(remembered, undefined)
        if (isNew) await onlineGames.increment()
        return isNew
      },
    },
    AppUpdateStorage: {
      getDismissed: () => orElse(updateDismissal.read().then(parseDismissal), null),
      setDismissed: (dismissal: UpdateDismissal) =>
        orElse(updateDismissal.write(JSON.stringify(dismissal)), undefined),
    },
  }
}

function parseDismissal(text: string | null): UpdateDismissal | null {
  const stored: unknown = JSON.parse(text || 'null')
  if (typeof stored !== 'object' || stored === null) return null
  const { version, at } = stored as { readonly [key in keyof UpdateDismissal]?: unknown }
  return typeof version === 'string' && typeof at === 'number' ? { version, at } : null
}

export const {
  AnalyticsStorage,
  OnboardingStorage,
  RateUsStorage,
  GameStorage,
  TutorialStorage,
  DrawingTutorialStorage,
  StoreReviewStorage,
  PrivacyStorage,
  MysteryTwistStorage,
  MonetizationStorage,
  WordHistoryStorage,
  OnlineStorage,
  AppUpdateStorage,
} = createDeviceStorage(keyValueStore)
