import { supportMail } from './contactSupport'

test('a mail to support names the installation', () => {
  expect(supportMail('abc', 'en-US')).toBe(
    'mailto:?body=%0A%0A%0A--------------------------%0ASupport%20ID%3A%20abc_android_en-US',
  )
})
