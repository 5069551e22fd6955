import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { SafeAreaProvider } from 'react-native-safe-area-context'
import { type CameraAccess, type QrCameraProps, requestCameraAccess } from '@/platform/qrCamera'
import { type EnterResult, roomService } from '@/room-engine'
import { mixpanelService } from '@/services/analytics/mixpanelService'
import '@/services/language/i18n'
import { VibrationProvider } from '@/services/vibration'
import { RoomCodeSheet } from './RoomCodeSheet'

const mockCamera: { access: CameraAccess; onCode?: QrCameraProps['onCode'] } = {
  access: { granted: true, canAskAgain: true },
}
jest.mock('@/platform/qrCamera', () => ({
  isCameraAvailable: () => true,
  canOpenAppSettings: true,
  openAppSettings: jest.fn(),
  getCameraAccess: async () => mockCamera.access,
  requestCameraAccess: jest.fn(async () => mockCamera.access),
  QrCamera: ({ onCode }: QrCameraProps) => {
    mockCamera.onCode = onCode
    return null
  },
}))
jest.mock('@/platform/keyboardHeight', () => ({ useKeyboardHeight: () => ({ get: () => 0 }) }))

let mockIsAway = false
let changeApp = () => {}
jest.mock('@/platform/appState', () => ({
  isInBackground: () => mockIsAway,
  onAppStateChange: (listener: () => void) => {
    changeApp = listener
    return () => {}
  },
}))

const SCREEN = {
  frame: { x: 0, y: 0, width: 390, height: 844 },
  insets: { top: 0, left: 0, right: 0, bottom: 0 },
}
const events: string[] = []
const joinRoom = jest.spyOn(roomService, 'joinRoom')

beforeEach(() => {
  jest.useFakeTimers()
  events.length = 0
  jest.spyOn(roomService, 'prepareConnection').mockReturnValue(() => {})
  joinRoom.mockReset().mockResolvedValue({ ok: false, error: 'not_found' })
  jest.spyOn(mixpanelService, 'logEvent').mockImplementation((name, properties) => {
    events.push(`${name} ${JSON.stringify(properties ?? {})}`)
  })
})
afterEach(() => jest.useRealTimers())

const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms))

async function open({ name = 'Mia', initialCode = '' } = {}) {
  const onJoined = jest.fn()
  render(
    <SafeAreaProvider initialMetrics={SCREEN}>
      <VibrationProvider>
        <RoomCodeSheet
          name={name}
          onChangeName={() => {}}
          initialCode={initialCode}
          onClose={() => {}}
          onJoined={onJoined}
        />
      </VibrationProvider>
    </SafeAreaProvider>,
  )
  await pass(400)
  return onJoined
}

async function scan(...payloads: string[]) {
  fireEvent.press(screen.getByRole('button', { name: 'Scan QR Code' }), { nativeEvent: {} })
  await pass(10)
  act(() => {
    for (const payload of payloads) mockCamera.onCode?.(payload)
  })
}

function leaveApp() {
  mockIsAway = true
  act(changeApp)
}

test('the camera takes the first room code it sees, and no other', async () => {
  joinRoom.mockResolvedValue({ ok: true, rejoined: false, connectMs: 1 })
  const onJoined = await open()
  await scan('https://example.com', 'a menu', 'https://x.example/join?code=k7wp', 'ABCD')
  await pass(500)
  expect(onJoined).not.toHaveBeenCalled()
  await pass(200)
  expect(onJoined).toHaveBeenCalledTimes(1)
  expect(joinRoom.mock.calls).toEqual([['K7WP', 'Mia']])
  expect(events.filter((event) => event.startsWith('qr_scan_invalid'))).toEqual([
    'qr_scan_invalid {"is_link":true}',
  ])
})

test.each([
  ['who has just refused the camera types the code', true, false],
  ['who refused it for good is shown the way to the settings', false, true],
])('%s', async (_what, canAskAgain, isExplained) => {
  mockCamera.access = { granted: false, canAskAgain }
  await open()
  await scan()
  await pass(500)
  expect(requestCameraAccess).toHaveBeenCalled()
  expect(events).toContain(`qr_camera_denied {"prompted":${canAskAgain}}`)
  expect(screen.queryByText('Open Settings') !== null).toBe(isExplained)
})

test.each([
  ['not_found', 'Room not found'],
  ['full', 'This room is full'],
  ['app_outdated', 'Update the app to join this room'],
  ['host_outdated', 'Ask the host to update the app, then join again'],
] as const)('an invite joins by itself and says what went wrong: %s', async (error, text) => {
  joinRoom.mockResolvedValue({ ok: false, error } satisfies EnterResult)
  await open({ initialCode: 'K7WP' })
  expect(events).toContain(
    'room_join_attempted {"source":"deeplink","auto":true,"room_code":"K7WP"}',
  )
  expect(screen.getByText(text)).toBeTruthy()
})

test('an invite without a name waits for it', async () => {
  await open({ name: ' ', initialCode: 'K7WP' })
  expect(events).toEqual(['room_join_name_required {"source":"deeplink","auto":true}'])
  expect(joinRoom).not.toHaveBeenCalled()
})

describe('who comes during a round', () => {
  const endRound = jest.fn()
  const stopWaiting = jest.fn()
  beforeEach(() => {
    mockIsAway = false
    mockCamera.access = { granted: true, canAskAgain: true }
    stopWaiting.mockClear()
    jest.spyOn(roomService, 'awaitRoom').mockImplementation((_code, opened) => {
      endRound.mockImplementation(opened)
      return stopWaiting
    })
    joinRoom.mockResolvedValue({ ok: false, error: 'in_progress' })
  })

  test('is in the room as soon as it takes players again', async () => {
    const onJoined = await open({ initialCode: 'K7WP' })
    expect(screen.getByText(/^A game is being played right now/)).toBeTruthy()
    expect(stopWaiting).not.toHaveBeenCalled()

    joinRoom.mockResolvedValue({ ok: true, rejoined: false, connectMs: 1 })
    act(() => endRound())
    await pass(10)
    expect(onJoined).toHaveBeenCalledTimes(1)
    expect(stopWaiting).toHaveBeenCalled()
  })

  test.each([
    ['types another name', () => fireEvent.changeText(screen.getByDisplayValue('Mia'), 'M')],
    ['looks for another code', () => scan()],
    ['is in another app', leaveApp],
  ])('and %s isn’t taken away from that', async (_what, turnAway) => {
    await open({ initialCode: 'K7WP' })
    await turnAway()
    expect(stopWaiting).toHaveBeenCalled()
  })
})
