import { notifications, type OpenedNotification } from '@/platform/notifications'
import { mixpanelService } from './analytics/mixpanelService'
import { NotificationService } from './notifications'

jest.mock('@/platform/notifications', () => ({
  notifications: {
    presentNothingInForeground: jest.fn(),
    isPermitted: async () => true,
    launchNotification: jest.fn(),
    clearLaunchNotification: jest.fn(async () => {}),
    onOpened: jest.fn(),
  },
}))

const notification = (identifier: string, data = {}): OpenedNotification => ({
  identifier,
  title: identifier,
  body: null,
  data,
})

test('the notification that started the app is reported first, and each one once', async () => {
  const logEvent = jest.spyOn(mixpanelService, 'logEvent').mockReturnValue()
  let open = (_opened: OpenedNotification) => {}
  jest.mocked(notifications.onOpened).mockImplementation((listener) => {
    open = listener
    return { remove() {} }
  })
  jest
    .mocked(notifications.launchNotification)
    .mockResolvedValue(notification('launch', { type: 'reminder' }))

  new NotificationService().setupAnalytics()
  open(notification('early'))
  open(notification('launch'))
  await new Promise(setImmediate)
  open(notification('late'))

  const reported = logEvent.mock.calls.map(([, properties]) => properties)
  expect(reported).toEqual([
    { notification_type: 'reminder', title: 'launch', body: null, is_cold_launch: true },
    { notification_type: 'unknown', title: 'early', body: null, is_cold_launch: false },
    { notification_type: 'unknown', title: 'late', body: null, is_cold_launch: false },
  ])
  expect(notifications.clearLaunchNotification).toHaveBeenCalled()
})
