import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { copyText } from '@/platform/clipboard'
import { showAlert } from '@/services/dialogs'
import '@/services/language/i18n'
import { UserIdRow } from './UserIdRow'

jest.mock('@/platform/clipboard', () => ({ copyText: jest.fn() }))
jest.mock('@/services/dialogs', () => ({ showAlert: jest.fn() }))
jest.mock('@/services/userId', () => ({ userIdService: { getUserId: async () => 'abc' } }))
jest.mock('@/services/vibration', () => ({ useVibration: () => ({ triggerVibration: () => {} }) }))

const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms))
const saysCopied = () => screen.queryByText('Copied!') !== null

test('"Copied!" shows after a copy, 1500 ms from the last press, and a failure is told', async () => {
  jest.useFakeTimers()
  render(<UserIdRow />)
  expect(screen.getByText('...')).toBeTruthy()
  await pass(0)
  const press = async () => {
    fireEvent.press(screen.getByRole('button'), { nativeEvent: {} })
    await pass(0)
  }

  jest.mocked(copyText).mockRejectedValueOnce(new Error('Not allowed'))
  await press()
  expect([jest.mocked(copyText).mock.calls, saysCopied()]).toEqual([[['abc']], false])
  expect(showAlert).toHaveBeenCalledTimes(1)

  await press()
  await pass(1000)
  await press()
  await pass(1400)
  expect(saysCopied()).toBe(true)
  await pass(100)
  expect(saysCopied()).toBe(false)
  jest.useRealTimers()
})
