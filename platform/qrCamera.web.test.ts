/** @jest-environment jsdom */
import { requestCameraAccess } from './qrCamera.web'

const track = () => ({ stop: jest.fn() })
const openCamera = jest.fn()

beforeEach(() => {
  jest.useFakeTimers()
  Object.assign(navigator, { mediaDevices: { getUserMedia: openCamera } })
})
afterEach(() => jest.useRealTimers())

test('no camera stays on that nobody looks through', async () => {
  const cameras = [track(), track()]
  for (const camera of cameras) openCamera.mockResolvedValueOnce({ getTracks: () => [camera] })
  // Two taps ask twice, and the sheet is gone when the player allows it.
  const answers = await Promise.all([requestCameraAccess(), requestCameraAccess()])
  expect(answers.every(({ granted }) => granted)).toBe(true)
  jest.advanceTimersByTime(1000)
  for (const { stop } of cameras) expect(stop).toHaveBeenCalledTimes(1)
})
