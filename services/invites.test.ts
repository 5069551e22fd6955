import { isOnlineModeEnabled } from '@/core/remoteConfig'
import { roomEntered, roomLeft, store } from '@/core/store'
import { mixpanelService } from './analytics/mixpanelService'
import { trackInviteLinkClick } from './attribution'
import { showAlert } from './dialogs'
import { inviteLink, inviteLinkBase, redirectSystemPath } from './invites'

jest.mock('@/core/remoteConfig', () => ({ isOnlineModeEnabled: jest.fn() }))
jest.mock('./attribution', () => ({ trackInviteLinkClick: jest.fn() }))
jest.mock('./dialogs', () => ({ showAlert: jest.fn(() => () => {}) }))

const logEvent = jest.spyOn(mixpanelService, 'logEvent').mockReturnValue()

beforeEach(() => {
  jest.clearAllMocks()
  store.dispatch(roomLeft())
  jest.mocked(isOnlineModeEnabled).mockReturnValue(true)
})

const open = (path: string | null, initial = false) => redirectSystemPath({ path, initial })

test('a link that starts the app leads to the start route, with its invite when it has one', () => {
  expect(open(inviteLink('ABCD'), true)).toBe('/?joinCode=ABCD&inviteSource=go_link')
  expect(open('plovix://x?code=abcd', true)).toBe('/?joinCode=ABCD&inviteSource=scheme')
  expect(open(`${inviteLinkBase()}categories`, true)).toBe('/')
  expect(open(null, true)).toBe('/')
  expect(open('%%%')).toBeNull()
  expect(logEvent).not.toHaveBeenCalled()
  // Only the first of them is an opened invite.
  expect(trackInviteLinkClick).toHaveBeenCalledTimes(1)
})

test('an invite that reaches the running app opens the join sheet anew each time', () => {
  expect(open(inviteLink('ABCD'))).toMatch(
    /^\/setup\?inAppNav=true&tab=online&joinCode=ABCD&joinAt=\d{13}$/,
  )
  expect(trackInviteLinkClick).toHaveBeenCalledWith(inviteLink('ABCD'))
  expect(logEvent.mock.calls).toEqual([
    [
      'online_deeplink_opened',
      { source: 'go_link', cold_start: false, deferred: false, available: true },
    ],
  ])
})

test.each([
  [
    'while online play is off',
    () => jest.mocked(isOnlineModeEnabled).mockReturnValue(false),
    'Online play is unavailable',
  ],
  ['in another room', () => enter('WXYZ'), "You're already in a room"],
  ['in that very room', () => enter('ABCD'), undefined],
])('an invite %s leads nowhere', (_when, prepare, title) => {
  prepare()
  expect(open(inviteLink('ABCD'))).toBeNull()
  expect(jest.mocked(showAlert).mock.calls.map(([shown]) => shown)).toEqual(title ? [title] : [])
  expect(logEvent).toHaveBeenCalledTimes(1)
})

function enter(code: string) {
  store.dispatch(roomEntered({ code, myUid: 'me', isHost: false }))
}
