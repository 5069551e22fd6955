import { Linking } from 'react-native'
import { settings } from '@/platform/settings'
import { mixpanelService } from '@/services/analytics/mixpanelService'
import { contactSupport } from './contactSupport'

jest.mock('@/platform/settings', () => ({
  settings: { gameServerUrl: 'https://game.test', supportAddress: '' },
}))
jest.mock('@/platform/locales', () => ({ preferredLocales: () => [{ languageTag: 'en-US' }] }))
jest.mock('@/services/userId', () => ({ userIdService: { getUserId: async () => 'abc' } }))

test.each([
  [
    'help@game.test',
    'mailto:help@game.test?body=%0A%0A%0A--------------------------%0ASupport%20ID%3A%20abc_android_en-US',
  ],
  ['', 'https://game.test/privacy.html#contact'],
])('with the support address "%s", players are led to %s', async (supportAddress, url) => {
  Object.assign(settings, { supportAddress })
  const openURL = jest.spyOn(Linking, 'openURL').mockResolvedValue(true)
  const logEvent = jest.spyOn(mixpanelService, 'logEvent').mockImplementation()
  await contactSupport('settings')
  expect(openURL).toHaveBeenLastCalledWith(url)
  expect(logEvent).toHaveBeenLastCalledWith('contact_us_tapped', { source: 'settings' })
})
