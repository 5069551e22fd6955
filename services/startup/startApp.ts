import type { ImperativeRouter } from 'expo-router'
import { OnboardingStorage, PrivacyStorage } from '@/core/deviceStorage'
import {
  resolveCombinedMenu,
  resolveCrossPromo,
  resolveMysteryTwistVariant,
  resolvePlayersTabOrder,
  setExperimentReporter,
} from '@/core/experiments'
import {
  initializeRemoteConfig,
  isOnlineModeEnabled,
  subscribeFlags,
  subscribeRemoteConfigUpdates,
} from '@/core/remoteConfig'
import { analyticsService } from '../analytics/analyticsService'
import { mixpanelService } from '../analytics/mixpanelService'
import { endFirstSessionDelay, initAdjust, onDeferredDeeplink } from '../attribution'
import { adsConsentService } from '../consent'
import { identifyCrashReports } from '../crashReports'
import { facebookService } from '../facebook'
import { acceptInvite, warmInviteHref } from '../invites'
import { syncI18nWithLanguageManager } from '../language/i18n'
import { LanguageManager } from '../language/LanguageManager'
import { parseRoomCode, roomCodeFromUrl } from '../roomCodes'
import { userIdService } from '../userId'
import { markAppInitialized } from './appInitialized'

/** What an invite link that started the app leaves for the start route. */
interface StartParams {
  readonly joinCode?: string
  readonly inviteSource?: string
}

/** Without the flags nobody gets into a room: who has a seat or an invite waits for them. */
const FLAGS_FOR_ROOM_WITHIN_MS = 10_000

type Navigation = Pick<ImperativeRouter, 'replace' | 'navigate' | 'canGoBack'>

/** Brings the services up in their order and leaves for the first real screen. */
export async function startApp(
  params: StartParams,
  navigation: Navigation,
  loadRoomScreens: () => Promise<unknown>,
) {
  initAdjust()
  const onboarding = OnboardingStorage.hasCompletedOnboarding()
  const leadsIntoRoom = parseRoomCode(params.joinCode) !== null
  await initializeServices(leadsIntoRoom ? FLAGS_FOR_ROOM_WITHIN_MS : undefined)
  const tracking = startTracking()
  startExperiments()
  markAppInitialized()
  const hasCompletedOnboarding = await onboarding
  await tracking
  await openFirstScreen(params, hasCompletedOnboarding, navigation, loadRoomScreens)
}

async function initializeServices(flagsWithinMs?: number) {
  try {
    const [, userId] = await Promise.all([LanguageManager.initialize(), userIdService.getUserId()])
    syncI18nWithLanguageManager()
    identifyCrashReports(userId)
    await applyRemoteConfig(userId, flagsWithinMs)
    await adsConsentService.gatherConsent()
  } catch {
    // The game starts with what stands by now.
  }
}

async function applyRemoteConfig(userId: string, flagsWithinMs?: number) {
  try {
    const result = await initializeRemoteConfig(flagsWithinMs)
    // For as long as the game runs: flags that come late count from then on.
    subscribeRemoteConfigUpdates(
      () => analyticsService.syncRemoteConfig(),
      (error) => mixpanelService.logEvent('remote_config_listener_error', { error }),
    )
    await analyticsService.prepare(userId, result)
  } catch {
    // The player is asked for consent all the same.
  }
}

async function startTracking() {
  try {
    void facebookService.initialize()
    mixpanelService.setSuperProperty('online_mode', false)
    if (adsConsentService.hasStorageConsent) void analyticsService.initAnalytics()
    analyticsService.applySharingConsent(await PrivacyStorage.getDoNotSell())
    if (adsConsentService.hasTrackingConsent) await analyticsService.requestTrackingPermission()
  } catch {
    // Nothing that measures may keep the player from the game.
  } finally {
    endFirstSessionDelay()
  }
}

/** Nobody waits for an experiment: until its value is known, screens show the default. */
function startExperiments() {
  setExperimentReporter((name, value) => mixpanelService.setSuperProperty(name, value))
  void resolveCombinedMenu()
  void resolveCrossPromo()
  void resolveMysteryTwistVariant()
  void resolvePlayersTabOrder()
}

async function openFirstScreen(
  { joinCode, inviteSource }: StartParams,
  hasCompletedOnboarding: boolean,
  navigation: Navigation,
  loadRoomScreens: () => Promise<unknown>,
) {
  const decidedAt = Date.now()
  const code = parseRoomCode(joinCode)
  const room = code && roomRoute(code, inviteSource)
  // The logo stays until then: without them nobody could join yet.
  if (room) await loadRoomScreens()
  navigation.replace(room || (hasCompletedOnboarding ? '/setup' : '/onboarding/1'))
  if (room) return
  if (code) {
    // The flags may come yet. Whoever has begun something else by then stays there.
    const stop = subscribeFlags(() => {
      stop()
      if (!isOnlineModeEnabled() || navigation.canGoBack()) return
      const late = roomRoute(code, inviteSource, true)
      // The players screen may be open already: a new `joinAt` turns it to its online tab.
      const joinAt = String(Date.now())
      if (late) navigation.navigate({ ...late, params: { ...late.params, joinAt } })
    })
    return
  }

  onDeferredDeeplink((url) => {
    const deferredCode = roomCodeFromUrl(url)
    const href = deferredCode && warmInviteHref(deferredCode, 'deferred', Date.now() - decidedAt)
    if (href) navigation.navigate(href)
  })
}

/** Where an invite that started the app leads, or the page of a room that was loaded again. */
function roomRoute(code: string, inviteSource?: string, isLate = false) {
  const isReload = inviteSource === 'reload'
  const opened = {
    source: inviteSource === 'scheme' ? 'scheme' : 'go_link',
    cold_start: true,
    fresh_install: mixpanelService.isFirstLaunch,
  } as const
  if (!acceptInvite(code, isReload || isLate ? undefined : opened)) return null
  const params = { tab: 'online', joinCode: code, ...(isReload && { returns: 'true' }) }
  return { pathname: '/setup', params } as const
}
