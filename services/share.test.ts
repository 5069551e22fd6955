import { shareText } from '@/platform/share'
import { mixpanelService } from './analytics/mixpanelService'
import { showAlert } from './dialogs'
import { shareApp } from './share'

jest.mock('@/platform/share', () => ({ shareText: jest.fn() }))
const mockHome = { address: 'http://localhost:8080/' }
jest.mock('@/platform/homeAddress', () => ({
  homeAddress: () => mockHome.address,
  findHomeAddress: async () => {
    mockHome.address = 'http://192.168.1.5:8080/'
  },
}))
jest.mock('./dialogs', () => ({ showAlert: jest.fn() }))

test.each([
  [
    'sent',
    async () => ({ shared: true, target: 'chat' }),
    ['share_completed', { source: 'logo', share_to: 'chat' }],
  ],
  ['dismissed', async () => ({ shared: false }), undefined],
  [
    'copied',
    async () => ({ shared: true, target: 'clipboard' }),
    ['share_completed', { source: 'logo', share_to: 'clipboard' }],
  ],
  [
    'failed',
    () => Promise.reject(new Error('no sheet')),
    ['share_failed', { source: 'logo', error: 'no sheet' }],
  ],
])('an invitation that is %s is reported as such', async (outcome, sheet, event) => {
  const logEvent = jest.spyOn(mixpanelService, 'logEvent').mockReturnValue()
  logEvent.mockClear()
  jest.mocked(shareText).mockImplementation(sheet)
  await shareApp('logo')
  expect(logEvent.mock.calls).toEqual([
    ['share_tapped', { source: 'logo' }],
    ...(event ? [event] : []),
  ])
  expect(jest.mocked(showAlert).mock.calls).toEqual(outcome === 'copied' ? [['Copied!']] : [])
  jest.mocked(showAlert).mockClear()
})

test('the link from the computer that serves the game works on other devices too', async () => {
  mockHome.address = 'http://localhost:8080/'
  jest.mocked(shareText).mockResolvedValue({ shared: false })
  await shareApp('logo')
  expect(shareText).toHaveBeenLastCalledWith(expect.stringContaining('http://192.168.1.5:8080/'))
})
