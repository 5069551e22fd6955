import {
  act,
  fireEvent,
  render,
  renderHook,
  screen,
  userEvent,
} from '@testing-library/react-native'
import { Pressable } from './Pressable'
import '@/services/language/i18n'
import { BottomActionBar } from './BottomActionBar'
import { HoldToConfirmButton } from './HoldToConfirmButton'
import { NumberSelector } from './NumberSelector'
import { Overlay } from './Overlay'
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

const SCREEN_READER = { nativeEvent: {} }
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
    for (const button of screen.getAllByRole('button')) fireEvent.press(button, { nativeEvent: {} })
  }
  await pass(900)
  pressBoth()
  expect([onTogglePause, onVote].map((press) => press.mock.calls.length)).toEqual([0, 0])
  await pass(100)
  pressBoth()
  expect([onTogglePause, onVote].map((press) => press.mock.calls.length)).toEqual([1, 1])
})

describe('steppers', () => {
  const press = (name: '+' | '−') =>
    fireEvent.press(screen.getByRole('button', { name }), SCREEN_READER)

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

describe('of two quick taps at one place', () => {
  const finger = (timestamp: number, pageX = 100) => ({
    nativeEvent: { pageX, pageY: 100, timestamp },
  })

  test.each([
    { how: 'which is heard by nobody', second: finger(1300), isHeard: false },
    { how: 'a little beside the first', second: finger(1300, 120), isHeard: false },
    { how: 'that was meant for something else', second: finger(1300, 130), isHeard: true },
    { how: 'that comes later', second: finger(1450), isHeard: true },
    { how: 'by a screen reader', second: SCREEN_READER, isHeard: true },
  ])('the second, $how', ({ second, isHeard }) => {
    const [open, close, remove] = [jest.fn(), jest.fn(), jest.fn()]
    render(
      <>
        <Pressable role="button" aria-label="Theo" onPress={open} />
        <Overlay visible title="Remove Theo?" onClose={close}>
          <Pressable role="button" aria-label="Remove" onPress={remove} />
        </Overlay>
      </>,
    )
    const theo = screen.getByLabelText('Theo')
    const remover = screen.getByLabelText('Remove')
    const [backdrop = theo] = screen.UNSAFE_getAllByProps({ accessible: false }).slice(-1)
    for (const [below, press] of [
      [theo, open],
      [remover, remove],
      [backdrop, close],
    ] as const) {
      fireEvent.press(theo, SCREEN_READER)
      fireEvent.press(theo, finger(1000))
      press.mockClear()
      fireEvent.press(below, second)
      expect(press).toHaveBeenCalledTimes(isHeard ? 1 : 0)
    }
  })

  test('and of many, the first alone is heard', () => {
    const press = jest.fn()
    render(<Pressable role="button" onPress={press} />)
    for (const at of [5000, 5300, 5600, 5900])
      fireEvent.press(screen.getByRole('button'), finger(at))
    expect(press).toHaveBeenCalledTimes(1)
  })

  test('all count where one taps many times in a row, but none that was meant for what lay there', () => {
    const [close, onChange] = [jest.fn(), jest.fn()]
    render(
      <>
        <Pressable role="button" aria-label="Close" onPress={close} />
        <NumberSelector value={1} minValue={1} maxValue={9} onValueChange={onChange} />
      </>,
    )
    const more = screen.getByRole('button', { name: '+' })
    fireEvent.press(screen.getByLabelText('Close'), finger(8000))
    fireEvent.press(more, finger(8200))
    expect(onChange).not.toHaveBeenCalled()
    for (const at of [9000, 9100, 9200]) fireEvent.press(more, finger(at))
    expect(onChange).toHaveBeenCalledTimes(3)
  })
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
