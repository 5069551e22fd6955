/** @jest-environment jsdom */
import { renderHook, waitFor } from '@testing-library/react-native'
import { useKeepAwake } from './keepAwake.web'

let visibility: DocumentVisibilityState = 'visible'
beforeAll(() => {
  Object.defineProperty(document, 'visibilityState', { get: () => visibility })
})

/** Another app, and back. */
function lookAway() {
  for (const state of ['hidden', 'visible'] as const) {
    visibility = state
    document.dispatchEvent(new Event('visibilitychange'))
  }
}

test('the display stays on after a look at another app, until the last screen lets go', async () => {
  const release = jest.fn()
  const request = jest.fn(async () => ({ release }))
  Object.defineProperty(navigator, 'wakeLock', { value: { request }, configurable: true })
  const screens = [renderHook(useKeepAwake), renderHook(useKeepAwake)]
  expect(request).toHaveBeenCalledTimes(1)
  lookAway()
  expect(request).toHaveBeenCalledTimes(2)
  screens[0]?.unmount()
  await Promise.resolve()
  expect(release).not.toHaveBeenCalled()
  screens[1]?.unmount()
  await waitFor(() => expect(release).toHaveBeenCalledTimes(1))
  lookAway()
  expect(request).toHaveBeenCalledTimes(2)
  Reflect.deleteProperty(navigator, 'wakeLock')
})

test('where there are no locks, the first tap starts a silent video', async () => {
  const pause = jest.spyOn(HTMLMediaElement.prototype, 'pause').mockReturnValue()
  const play = jest.spyOn(HTMLMediaElement.prototype, 'play')
  play.mockRejectedValueOnce(new Error('No tap yet')).mockResolvedValue()
  const screen = renderHook(useKeepAwake)
  await waitFor(() => expect(play).toHaveBeenCalledTimes(1))
  document.dispatchEvent(new Event('click'))
  expect(play).toHaveBeenCalledTimes(2)
  lookAway()
  expect(play).toHaveBeenCalledTimes(3)
  screen.unmount()
  expect(pause).toHaveBeenCalledTimes(1)
  document.dispatchEvent(new Event('click'))
  expect(play).toHaveBeenCalledTimes(3)
})
