import { Linking } from 'react-native'
import { settings } from '@/platform/settings'
import { openStorePage } from './links'

const APP = 'id=com.brimlark.imposter'

test.each([
  ['the store app', '', true, [`market://details?${APP}`]],
  [
    'its page where there is no store app',
    '',
    false,
    [`market://details?${APP}`, `https://play.google.com/store/apps/details?${APP}`],
  ],
  [
    'the page that a release names',
    'https://shop.example.com/',
    true,
    ['https://shop.example.com/'],
  ],
])('an update comes from %s', async (_where, storePageUrl, hasStoreApp, opened) => {
  jest.replaceProperty(settings, 'storePageUrl', storePageUrl)
  const openURL = jest.spyOn(Linking, 'openURL').mockReset()
  openURL.mockImplementation(async (url) => {
    if (!hasStoreApp && url.startsWith('market:')) throw new Error('No such app')
  })
  await openStorePage()
  expect(openURL.mock.calls.flat()).toEqual(opened)
})
