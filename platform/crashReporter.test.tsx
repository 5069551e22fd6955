import { render } from '@testing-library/react-native'
import { createCrashReporter } from './crashReporter'
import { ErrorWatch } from './ErrorWatch'
import { createMemoryStore, settle } from './testing/memoryStore'

const URL = 'https://crashes.test/'
const FAULT = new Error('No card left')

function BrokenScreen(): never {
  throw FAULT
}

const reports: unknown[] = []
let isOffline = false
const endApp = jest.fn()

beforeEach(() => {
  reports.length = 0
  ErrorUtils.setGlobalHandler(endApp.mockReset())
  jest.spyOn(console, 'error').mockReturnValue()
  jest.spyOn(globalThis, 'fetch').mockImplementation(async (_url, request) => {
    if (isOffline) throw new TypeError('Network request failed')
    reports.push(JSON.parse(String(request?.body)))
    return new Response()
  })
})
afterEach(() => jest.restoreAllMocks())

test.each([
  ['a script', () => ErrorUtils.getGlobalHandler()(FAULT, true)],
  [
    'a screen',
    () =>
      render(
        <ErrorWatch>
          <BrokenScreen />
        </ErrorWatch>,
      ),
  ],
])('the fault of %s that ends the app is reported once, when it can be', async (_whose, fail) => {
  const { store, texts } = createMemoryStore()
  let kept = ''
  endApp.mockImplementation(() => {
    kept = [...texts.values()].join()
  })
  const start = async () => {
    const reporter = createCrashReporter(URL, store)
    await settle()
    return reporter
  }
  const reporter = await start()
  reporter.log('round_started')
  fail()
  await settle()
  expect(endApp).toHaveBeenCalledWith(FAULT, true)
  expect(kept).toContain(FAULT.message)

  isOffline = true
  await start()
  isOffline = false
  await start()
  await start()
  expect(reports).toMatchObject([{ message: FAULT.message, breadcrumbs: ['round_started'] }])
})
