import AsyncStorage from '@react-native-async-storage/async-storage'
import { act, renderHook } from '@testing-library/react-native'
import { mixpanelService } from '@/services/analytics/mixpanelService'
import '@/services/language/i18n'
import { getTutorialSlides } from './tutorialSlides'
import { type TutorialSource, useTutorialCarousel } from './useTutorialCarousel'

const mockVibrate = jest.fn()
jest.mock('@/services/vibration', () => ({
  HapticFeedbackType: { Light: 'light', Selection: 'selection' },
  useVibration: () => ({ triggerVibration: mockVibrate }),
}))
const logEvent = jest.spyOn(mixpanelService, 'logEvent').mockImplementation()

beforeEach(async () => {
  jest.useFakeTimers()
  jest.clearAllMocks()
  await AsyncStorage.clear()
})
afterEach(() => jest.useRealTimers())

const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms))

function openTutorial(source: TutorialSource) {
  const onClose = jest.fn()
  const slides = getTutorialSlides((key) => key)
  const { result } = renderHook(() =>
    useTutorialCarousel({ visible: true, onClose, source, slides }),
  )
  return { carousel: result, onClose }
}

test('a page counts from halfway on, forward and back', async () => {
  const { carousel } = openTutorial('categories_info_icon')
  for (const position of [0.2, 0.49, 0.5, 0.8, 0.51, 0.49, 0]) {
    carousel.current.handleProgressChange(position)
    await pass(20)
  }
  const steps = logEvent.mock.calls.map(([name, properties]) => [name, properties?.step])
  expect(steps).toEqual([1, 2, 1].map((step) => ['tutorial_viewed', step]))
  expect(mockVibrate.mock.calls).toEqual([['selection'], ['selection']])

  carousel.current.handleProgressChange(2)
  await pass(20)
  expect(carousel.current.nextButtonTitle).toBe('Got It!')
})

test.each<[TutorialSource, string | null]>([
  ['first_time', 'true'],
  ['online_lobby_first_time', 'true'],
  ['categories_info_icon', null],
  ['online_lobby_info', null],
])(
  'closed on its first page, a tutorial opened by %s leaves the record %s',
  async (source, record) => {
    const { carousel, onClose } = openTutorial(source)
    await pass(300)
    act(() => carousel.current.handleModalClose())
    expect(onClose).not.toHaveBeenCalled()
    await pass(400)
    expect(onClose).toHaveBeenCalledTimes(1)
    expect(await AsyncStorage.getItem('hasShownTutorial')).toBe(record)
    expect(logEvent).toHaveBeenCalledTimes(1)
  },
)
