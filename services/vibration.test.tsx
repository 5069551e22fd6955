import AsyncStorage from '@react-native-async-storage/async-storage'
import { act, renderHook } from '@testing-library/react-native'
import { haptics } from '@/platform/haptics'
import { useVibration, VibrationProvider } from './vibration'

jest.mock('@/platform/haptics', () => ({
  haptics: { light: jest.fn(async () => {}), error: jest.fn(() => Promise.reject(new Error())) },
}))

async function open(stored?: string) {
  await AsyncStorage.clear()
  if (stored) await AsyncStorage.setItem('vibrationEnabled', stored)
  const { result } = renderHook(useVibration, { wrapper: VibrationProvider })
  await act(async () => {})
  return result
}

test('vibrates until the player switches it off, and remembers that', async () => {
  const vibration = await open()
  vibration.current.triggerVibration()
  vibration.current.triggerVibration('error')
  expect(haptics.light).toHaveBeenCalledTimes(1)

  act(() => vibration.current.toggleVibration())
  vibration.current.triggerVibration()
  expect(haptics.light).toHaveBeenCalledTimes(1)
  expect(await AsyncStorage.getItem('vibrationEnabled')).toBe('false')
})

test.each([
  ['true', true],
  ['false', false],
  ['1', false],
])('a stored "%s" means %s', async (stored, isOn) => {
  expect((await open(stored)).current.isVibrationEnabled).toBe(isOn)
})
