import { AnalyticsStorage, GameStorage } from '@/core/deviceStorage'
import { preferredLocales } from '@/platform/locales'
import { createProductAnalytics, type Properties } from '@/platform/productAnalytics'
import { remoteConfigClient } from '@/platform/remoteConfigClient'
import { settings } from '@/platform/settings'
import { logCrashBreadcrumb } from '../crashReports'
import type { EventName } from './eventNames'

const MAX_PENDING_EVENTS = 100

interface PendingEvent {
  readonly eventName: EventName
  readonly properties?: Properties
  readonly time: number
}

/**
 * What players do, reported as events. Events wait in memory until the player's consent has let
 * analytics start, and are dropped when this install isn't among the sampled ones.
 */
export class MixpanelService {
  isFirstLaunch = false
  private isAnalyticsEnabled = false
  private _isInitialized = false
  private initPromise: Promise<void> | undefined
  private pendingEvents: PendingEvent[] = []
  private pendingSuperProperties: Properties = {}

  constructor(
    private readonly client = createProductAnalytics(),
    private readonly random = Math.random,
  ) {}

  get isInitialized() {
    return this._isInitialized
  }

  get shouldTrack() {
    return this._isInitialized && this.isAnalyticsEnabled
  }

  initialize(userId: string): Promise<void> {
    if (this._isInitialized) return Promise.resolve()
    this.initPromise ??= this.performInitialization(userId).catch(() => {
      // The events go on waiting, and the next call tries again.
      this.initPromise = undefined
    })
    return this.initPromise
  }

  private async performInitialization(userId: string) {
    this.isAnalyticsEnabled = await this.determineSamplingStatus()
    if (this.isAnalyticsEnabled) {
      await this.client.initialize()
      this.client.setServerUrl(settings.analyticsUrl)
      this.client.setLogging(false)
      this.client.identify(userId)
      this.client.registerSuperProperties({
        total_games_played: await GameStorage.getGameCount(),
        device_language: preferredLocales()[0]?.languageTag ?? 'unknown',
      })
    }
    this._isInitialized = true
    this.flushPendingEvents()
  }

  private flushPendingEvents() {
    if (this.shouldTrack) {
      if (Object.keys(this.pendingSuperProperties).length) {
        this.client.registerSuperProperties(this.pendingSuperProperties)
      }
      for (const { eventName, properties, time } of this.pendingEvents) {
        this.track(eventName, { ...properties, time })
      }
    }
    this.pendingEvents = []
    this.pendingSuperProperties = {}
  }

  /** Decided once for the life of the install. */
  private async determineSamplingStatus(): Promise<boolean> {
    const decided = await AnalyticsStorage.getIsAnalyticsEnabled()
    if (decided !== null) return decided
    const ratePercent = remoteConfigClient.getNumber('analyticsSamplingRate')
    const isSampled = this.random() * 100 < ratePercent
    await AnalyticsStorage.setIsAnalyticsEnabled(isSampled)
    return isSampled
  }

  logEvent(eventName: EventName, properties?: Properties) {
    logCrashBreadcrumb(properties ? `${eventName} ${JSON.stringify(properties)}` : eventName)
    if (this.shouldTrack) {
      this.track(eventName, properties)
    } else if (!this._isInitialized && this.pendingEvents.length < MAX_PENDING_EVENTS) {
      this.pendingEvents.push({ eventName, properties, time: Date.now() })
    }
  }

  private track(eventName: EventName, properties?: Properties) {
    try {
      this.client.track(eventName, properties)
    } catch {
      // An event that can't be sent is lost; the game goes on.
    }
  }

  flush() {
    if (this.shouldTrack) this.client.flush()
  }

  async logAppLaunch() {
    this.isFirstLaunch = !(await AnalyticsStorage.getHasLaunchedBefore())
    this.logEvent('app_launched', { is_first_launch: this.isFirstLaunch })
    if (this.isFirstLaunch) await AnalyticsStorage.setHasLaunchedBefore()
  }

  private registerOrBufferSuperProperties(properties: Properties) {
    if (this.shouldTrack) {
      this.client.registerSuperProperties(properties)
    } else if (!this._isInitialized) {
      this.pendingSuperProperties = { ...this.pendingSuperProperties, ...properties }
    }
  }

  setTotalGamesPlayed(count: number) {
    this.registerOrBufferSuperProperties({ total_games_played: count })
  }

  setNotificationsEnabled(enabled: boolean) {
    this.registerOrBufferSuperProperties({ notifications_enabled: enabled })
  }

  setSuperProperty(name: string, value: unknown) {
    this.registerOrBufferSuperProperties({ [name]: value })
  }

  setSegment(segment: string) {
    this.registerOrBufferSuperProperties({ segment })
  }

  clearSuperProperty(name: string) {
    if (this.shouldTrack) {
      this.client.unregisterSuperProperty(name)
    } else {
      const { [name]: _cleared, ...rest } = this.pendingSuperProperties
      this.pendingSuperProperties = rest
    }
  }
}

export const mixpanelService = new MixpanelService()
