import { getSegment, type RemoteConfigResult } from '@/core/remoteConfig'
import { applyAdjustSharingState } from '../attribution'
import { applyFirebaseConsent } from '../consent'
import { notificationService } from '../notifications'
import { mixpanelService } from './mixpanelService'

interface Context {
  readonly userId: string
  readonly rcResult: RemoteConfigResult
}

/** Starts what measures, once start-up knows who plays and the player's consent allows it. */
export class AnalyticsService {
  private context: Context | undefined

  async prepare(userId: string, rcResult: RemoteConfigResult) {
    this.context = { userId, rcResult }
    await mixpanelService.logAppLaunch()
  }

  async initAnalytics() {
    if (!mixpanelService.isInitialized) await this.runFullInit()
  }

  applySharingConsent(doNotSell: boolean) {
    applyAdjustSharingState(doNotSell)
    applyFirebaseConsent(doNotSell)
  }

  /** No platform that the game runs on asks for more than the consent form does. */
  async requestTrackingPermission() {}

  syncRemoteConfig() {
    const segment = getSegment()
    if (segment) mixpanelService.setSegment(segment)
  }

  private async runFullInit() {
    if (!this.context) return
    const { userId, rcResult } = this.context
    await mixpanelService.initialize(userId)
    this.syncRemoteConfig()
    if (rcResult.error !== undefined) {
      mixpanelService.logEvent('remote_config_failed', {
        status: rcResult.status,
        last_fetch_time: rcResult.lastFetchTime,
        error: rcResult.error,
      })
    }
    notificationService.setupAnalytics()
  }
}

export const analyticsService = new AnalyticsService()
