import * as Notifications from 'expo-notifications'

export interface OpenedNotification {
  readonly identifier: string
  readonly title: string | null
  readonly body: string | null
  readonly data: Readonly<Record<string, unknown>>
}

interface Subscription {
  remove(): void
}

function parse({ notification }: Notifications.NotificationResponse): OpenedNotification {
  const { identifier, content } = notification.request
  return { identifier, title: content.title, body: content.body, data: content.data ?? {} }
}

export const notifications = {
  /** What arrives while the game is open stays silent and unseen. */
  presentNothingInForeground() {
    Notifications.setNotificationHandler({
      handleNotification: async () => ({
        shouldShowAlert: false,
        shouldPlaySound: false,
        shouldSetBadge: false,
        shouldShowBanner: false,
        shouldShowList: false,
      }),
    })
  },
  isPermitted: async () => (await Notifications.getPermissionsAsync()).granted,
  /** The notification whose opening started the app. */
  launchNotification: async () => {
    const response = await Notifications.getLastNotificationResponseAsync()
    return response && parse(response)
  },
  clearLaunchNotification: () => Notifications.clearLastNotificationResponseAsync(),
  onOpened: (listener: (opened: OpenedNotification) => void): Subscription =>
    Notifications.addNotificationResponseReceivedListener((response) => listener(parse(response))),
}
