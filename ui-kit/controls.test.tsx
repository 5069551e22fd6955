import {
  act,
  fireEvent,
  render,
  renderHook,
  screen,
  userEvent,
} from '@testing-library/react-native'
import { Pressable } from 'react-native'
import '@/services/language/i18n'
import { BottomActionBar } from './BottomActionBar'
import { HoldToConfirmButton } from './HoldToConfirmButton'
import { NumberSelector } from './NumberSelector'
import { Overlay } from './Overlay'
import { PlayerVoteCard } from './PlayerVoteCard'
import { TimerActions } from './TimerActions'
import { TimeSelector } from './TimeSelector'
import { useModalAnimation } from './useModalAnimation'

const mockVibrate = jest.fn()
jest.mock('@/services/vibration', () => ({
  HapticFeedbackType: { Light: 'light', Medium: 'medium', Success: 'success' },
  useVibration: () => ({ triggerVibration: mockVibrate }),
}))

beforeEach(() => {
  jest.useFakeTimers()
  mockVibrate.mockClear()
})
afterEach(() => jest.useRealTimers())

const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms))

describe('the button that must be held', () => {
  const hold = async (ms: number) => {
    fireEvent(screen.getByRole('button'), 'pressIn')
    await pass(ms)
    fireEvent(screen.getByRole('button'), 'pressOut')
  }

  test('completes once a hold, and only when it is full', async () => {
    const onComplete = jest.fn()
    render(<HoldToConfirmButton title="Vote" onComplete={onComplete} />)
    await hold(300)
    await pass(1000)
    expect(onComplete).not.toHaveBeenCalled()

    await hold(2000)
    expect(onComplete).toHaveBeenCalledTimes(1)
    expect(mockVibrate).toHaveBeenLastCalledWith('success')

    await pass(1000)
    await hold(2000)
    expect(onComplete).toHaveBeenCalledTimes(2)
  })
})

test('buttons that have just appeared take no tap: it was meant for what stood there before', async () => {
  const [onTogglePause, onVote] = [jest.fn(), jest.fn()]
  render(<TimerActions isPaused={false} onTogglePause={onTogglePause} onVote={onVote} />)
  const pressBoth = () => {
    for (const button of screen.getAllByRole('button')) fireEvent.press(button, { timeStamp: 0 })
  }
  await pass(900)
  pressBoth()
  expect([onTogglePause, onVote].map((press) => press.mock.calls.length)).toEqual([0, 0])
  await pass(100)
  pressBoth()
  expect([onTogglePause, onVote].map((press) => press.mock.calls.length)).toEqual([1, 1])
})

describe('steppers', () => {
  const press = (name: '+' | '−') => fireEvent.press(screen.getByRole('button', { name }))

  test.each([
    { seconds: 45, press: '−', requests: [[30]] },
    { seconds: 45, press: '+', requests: [[60]] },
    { seconds: 30, press: '−', requests: [] },
    { seconds: 60, press: '+', requests: [] },
  ] as const)('a time of $seconds within 30 and 60, $press', (step) => {
    const onChange = jest.fn()
    const bounds = { minSeconds: 30, maxSeconds: 60 }
    render(<TimeSelector seconds={step.seconds} {...bounds} onValueChange={onChange} />)
    press(step.press)
    expect(onChange.mock.calls).toEqual(step.requests)
    expect(mockVibrate).toHaveBeenCalledTimes(step.requests.length)
  })

  test.each([
    { value: 1, press: '−', requests: [] },
    { value: 1, press: '+', requests: [[2]] },
    { value: 3, press: '+', requests: [] },
    { value: 5, press: '−', requests: [[3]] },
  ] as const)('a number of $value within 1 and 3, $press', (step) => {
    const onChange = jest.fn()
    render(<NumberSelector value={step.value} minValue={1} maxValue={3} onValueChange={onChange} />)
    press(step.press)
    expect(onChange.mock.calls).toEqual(step.requests)
  })
})

test('the bottom bar takes touches only while it stands', async () => {
  const onPress = jest.fn()
  const bar = (visible: boolean) => (
    <BottomActionBar title="Go" visible={visible} onPress={onPress} />
  )
  const player = userEvent.setup({ advanceTimers: jest.advanceTimersByTime })
  const tap = async () => {
    const button = screen.queryByRole('button')
    if (button) await player.press(button)
    const taps = onPress.mock.calls.length
    onPress.mockClear()
    return taps
  }

  render(bar(true))
  // Somebody has tapped twice on the last screen.
  expect(await tap()).toBe(0)
  await pass(400)
  expect(await tap()).toBe(1)
  screen.rerender(bar(false))
  expect(await tap()).toBe(0)
  await pass(400)
  expect(screen.queryByRole('button')).toBeNull()
  screen.rerender(bar(true))
  expect(await tap()).toBe(0)
  await pass(400)
  expect(await tap()).toBe(1)
})

test('the second of two taps that open a sheet neither closes it nor presses anything on it', async () => {
  const close = jest.fn()
  const remove = jest.fn()
  render(
    <Overlay visible title="Remove Theo?" onClose={close}>
      <Pressable role="button" onPress={remove} />
    </Overlay>,
  )
  const tap = () => {
    fireEvent.press(screen.root.findByProps({ accessible: false }))
    fireEvent.press(screen.getByRole('button'))
  }
  await pass(200)
  tap()
  expect([close, remove].map((press) => press.mock.calls.length)).toEqual([0, 0])
  await pass(300)
  tap()
  expect([close, remove].map((press) => press.mock.calls.length)).toEqual([1, 1])
})

test('a suspect who is tapped twice quickly stays chosen, and a later tap lets them go', async () => {
  const toggle = jest.fn()
  render(
    <PlayerVoteCard
      player={{ name: 'Theo', characterImageName: 'character-dj' }}
      isSelected={false}
      onPress={toggle}
    />,
  )
  const tapAt = (timeStamp: number) => fireEvent.press(screen.getByRole('button'), { timeStamp })
  tapAt(1000)
  // A busy phone hears late of the second one.
  await pass(900)
  tapAt(1250)
  expect(toggle).toHaveBeenCalledTimes(1)
  tapAt(1750)
  expect(toggle).toHaveBeenCalledTimes(2)
})

test('two taps on the way out close a sheet once', async () => {
  const calls: string[] = []
  const { result } = renderHook(() => useModalAnimation(true, () => calls.push('owner')))
  await pass(500)
  act(() => result.current.handleClose(() => calls.push('first')))
  await pass(50)
  act(() => result.current.handleClose(() => calls.push('second')))
  await pass(50)
  expect(calls).toEqual([])
  await pass(500)
  expect(calls).toEqual(['owner', 'first', 'second'])
})
