import type { notifications as phone } from './notifications'

/** The browser version sends no notifications, so none can be opened. */
export const notifications: typeof phone = {
  presentNothingInForeground() {},
  isPermitted: async () => false,
  launchNotification: async () => null,
  clearLaunchNotification: async () => {},
  onOpened: () => ({ remove() {} }),
}
