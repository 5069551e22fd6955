import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { hideLaunchScreen } from '@/platform/launchScreen'
import { AnimatedSplash } from './AnimatedSplash'

jest.mock('@/platform/launchScreen', () => ({ hideLaunchScreen: jest.fn(async () => {}) }))

test.each([
  ['once it is laid out, and not again', true],
  ['when a quick start leaves it before that', false],
])('the picture lets the launch screen go %s', (_when, isLaidOut) => {
  jest.mocked(hideLaunchScreen).mockClear()
  render(<AnimatedSplash />)
  expect(hideLaunchScreen).not.toHaveBeenCalled()
  if (isLaidOut) fireEvent(screen.root, 'layout')
  expect(hideLaunchScreen).toHaveBeenCalledTimes(isLaidOut ? 1 : 0)
  act(() => screen.unmount())
  expect(hideLaunchScreen).toHaveBeenCalledTimes(1)
})
