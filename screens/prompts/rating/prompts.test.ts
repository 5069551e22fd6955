import AsyncStorage from '@react-native-async-storage/async-storage'
import { storeReview } from '@/platform/storeReview'
import { mixpanelService } from '@/services/analytics/mixpanelService'
import { runOnboardingEndPrompts } from './prompts'

jest.mock('@/platform/storeReview', () => ({ storeReview: { canAsk: jest.fn(), ask: jest.fn() } }))
const { canAsk, ask } = jest.mocked(storeReview)
const logEvent = jest.spyOn(mixpanelService, 'logEvent').mockImplementation()

test('the store asks for a review once, however often it refused before', async () => {
  await AsyncStorage.clear()
  canAsk.mockResolvedValueOnce(false).mockResolvedValue(true)
  ask.mockRejectedValueOnce(new Error('No store')).mockResolvedValue()

  await runOnboardingEndPrompts()
  await runOnboardingEndPrompts()
  expect(ask).toHaveBeenCalledTimes(1)
  expect(logEvent).not.toHaveBeenCalled()

  await runOnboardingEndPrompts()
  await runOnboardingEndPrompts()
  expect(ask).toHaveBeenCalledTimes(2)
  expect(logEvent.mock.calls).toEqual([['store_review_requested', { source: 'onboarding' }]])
})
