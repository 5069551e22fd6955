import { consentForm } from './consentForm.web'

type Platform = NonNullable<Window['__tcfapi']>

async function ask(platform?: Platform) {
  globalThis.window.__tcfapi = platform
  await consentForm.gather()
  return [await consentForm.gdprApplies(), await consentForm.purposeConsents()]
}

const answer = (consents: Record<string, boolean>) => ({
  eventStatus: 'useractioncomplete' as const,
  gdprApplies: true,
  purpose: { consents },
})

test('a page without a consent platform has nobody asked, so nothing is allowed', async () => {
  expect(await ask()).toEqual([true, ''])
})

test('the player may take their time with the form, the platform may not', async () => {
  jest.useFakeTimers()
  const slowPlayer = ask((_command, _version, listener) => {
    listener({ ...answer({}), eventStatus: 'cmpuishown' }, true)
    setTimeout(() => listener(answer({ 1: true, 4: false, 7: true }), true), 60_000)
  })
  await jest.advanceTimersByTimeAsync(60_000)
  expect(await slowPlayer).toEqual([true, '1000001'])

  const silentPlatform = expect(ask(() => {})).rejects.toThrow('does not answer')
  await jest.advanceTimersByTimeAsync(2000)
  await silentPlatform
  jest.useRealTimers()
})
