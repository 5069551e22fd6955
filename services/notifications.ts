import { notifications, type OpenedNotification } from '@/platform/notifications'
import { mixpanelService } from './analytics/mixpanelService'

/** Reports each notification that the player opened once, the one that started the app first. */
export class NotificationService {
  private coldLaunchResolved = false
  private readonly trackedResponseIds = new Set<string>()
  private pendingListenerResponses: OpenedNotification[] = []

  constructor() {
    notifications.presentNothingInForeground()
  }

  setupAnalytics() {
    void this.trackPermissionStatus()
    void this.trackLastResponse()
    return notifications.onOpened((opened) => {
      if (this.coldLaunchResolved) this.trackResponse(opened, false)
      else this.pendingListenerResponses.push(opened)
    })
  }

  private async trackPermissionStatus() {
    try {
      mixpanelService.setNotificationsEnabled(await notifications.isPermitted())
    } catch {
      // Then it isn't reported.
    }
  }

  private async trackLastResponse() {
    try {
      const opened = await notifications.launchNotification()
      if (opened) {
        this.trackResponse(opened, true)
        await notifications.clearLaunchNotification()
      }
    } catch {
      // The notifications below don't depend on this one.
    }
    this.coldLaunchResolved = true
    for (const opened of this.pendingListenerResponses) this.trackResponse(opened, false)
    this.pendingListenerResponses = []
  }

  private trackResponse(opened: OpenedNotification, isColdLaunch: boolean) {
    if (this.trackedResponseIds.has(opened.identifier)) return
    this.trackedResponseIds.add(opened.identifier)
    mixpanelService.logEvent('notification_opened', {
      notification_type: opened.data.type ?? 'unknown',
      title: opened.title,
      body: opened.body,
      is_cold_launch: isColdLaunch,
    })
  }
}

export const notificationService = new NotificationService()
