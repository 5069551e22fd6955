import AsyncStorage from '@react-native-async-storage/async-storage'
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { Modal } from 'react-native'
import { mixpanelService } from '@/services/analytics/mixpanelService'
import '@/services/language/i18n'
import { UpdateAppModal } from './UpdateAppModal'
import type { UpdatePrompt } from './updatePrompt'

jest.mock('@/services/vibration', () => ({
  HapticFeedbackType: { Light: 'light', Medium: 'medium' },
  useVibration: () => ({ triggerVibration: () => {} }),
}))
const logEvent = jest.spyOn(mixpanelService, 'logEvent').mockImplementation()

const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms))

test.each<[UpdatePrompt['type'], number]>([
  ['soft', 1],
  ['forced', 0],
])('the back key closes a %s prompt %d time', async (type, times) => {
  jest.useFakeTimers()
  logEvent.mockClear()
  await AsyncStorage.clear()
  const onDismiss = jest.fn()
  const prompt = { type, currentVersion: '1.2', targetVersion: '1.3' }
  render(<UpdateAppModal prompt={prompt} onDismiss={onDismiss} />)
  await pass(600)

  const pressBack = () => fireEvent(screen.UNSAFE_getByType(Modal), 'requestClose')
  pressBack()
  pressBack()
  await pass(600)
  expect(screen.queryAllByRole('button', { name: 'Close' })).toHaveLength(times)
  expect(onDismiss).toHaveBeenCalledTimes(times)
  expect(logEvent.mock.calls.filter(([name]) => name === 'update_prompt_closed')).toHaveLength(
    times,
  )
  expect((await AsyncStorage.getItem('updateRecommendedDismissed')) !== null).toBe(times === 1)
  jest.useRealTimers()
})
