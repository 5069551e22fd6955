import { act, renderHook } from '@testing-library/react-native'
import type { RoomPhase } from '@/core/onlineRoom'
import * as appState from '@/platform/appState'
import { revealDeadline, useOverdueReveal } from './useOverdueReveal'

const phase = (changedAt: number): RoomPhase => ({
  name: 'roleReveal',
  round: 0,
  roundKey: '0',
  changedAt,
})

beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

test('whoever has not looked after 57 seconds is shown their role', () => {
  const reveal = jest.fn()
  const deadline = revealDeadline(phase(Date.now()))
  const { result } = renderHook(() => useOverdueReveal(deadline, reveal))
  act(() => jest.advanceTimersByTime(56_900))
  expect(reveal).not.toHaveBeenCalled()
  act(() => jest.advanceTimersByTime(200))
  expect(reveal).toHaveBeenCalledTimes(1)
  expect(result.current).toBe(true)
})

test('whoever looks at another app then is shown nothing that they would miss', () => {
  const reveal = jest.fn()
  const elsewhere = jest.spyOn(appState, 'isInBackground').mockReturnValue(true)
  const { result } = renderHook(() => useOverdueReveal(revealDeadline(phase(Date.now())), reveal))
  act(() => jest.advanceTimersByTime(60_000))
  elsewhere.mockRestore()
  expect(reveal).not.toHaveBeenCalled()
  expect(result.current).toBe(false)
})

test('nothing is shown by itself while the start of the phase is unknown', () => {
  const reveal = jest.fn()
  renderHook(() => useOverdueReveal(revealDeadline(phase(0)), reveal))
  act(() => jest.advanceTimersByTime(120_000))
  expect(reveal).not.toHaveBeenCalled()
})
