import { useEffect, useRef, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { useSharedValue } from 'react-native-reanimated'
import { scheduleOnRN } from 'react-native-worklets'
import { TutorialStorage } from '@/core/deviceStorage'
import { mixpanelService } from '@/services/analytics/mixpanelService'
import { HapticFeedbackType, useVibration } from '@/services/vibration'
import type { PagerHandle } from '@/ui-kit/pager/Pager'
import { nearestPage } from '@/ui-kit/pager/pages'
import { useModalAnimation } from '@/ui-kit/useModalAnimation'
import { runFirstTutorialClosePrompts } from '../../prompts/rating/prompts'
import type { TutorialSlide } from './tutorialSlides'

const REWIND_AFTER_MS = 100

/** Why the tutorial was opened. */
export type TutorialSource =
  'first_time' | 'categories_info_icon' | 'online_lobby_first_time' | 'online_lobby_info'

const FIRST_TIME_SOURCES: readonly TutorialSource[] = ['first_time', 'online_lobby_first_time']

interface TutorialCarouselOptions {
  visible: boolean
  onClose: () => void
  source: TutorialSource
  slides: readonly TutorialSlide[]
}

export function useTutorialCarousel({ visible, onClose, source, slides }: TutorialCarouselOptions) {
  const { t } = useTranslation()
  const { triggerVibration } = useVibration()
  const motion = useModalAnimation(visible, onClose)
  const carouselRef = useRef<PagerHandle>(null)
  const [currentIndex, setCurrentIndex] = useState(0)
  const progress = useSharedValue(0)
  const shownPage = useSharedValue(0)
  const lastIndex = slides.length - 1
  const isFirstTime = FIRST_TIME_SOURCES.includes(source)

  const logStep = (index: number) =>
    mixpanelService.logEvent('tutorial_viewed', {
      source,
      step: index + 1,
      type: 'new_main_tutor',
    })

  // biome-ignore lint/correctness/useExhaustiveDependencies: reported when the sheet opens, and for another reason.
  useEffect(() => {
    if (visible) logStep(0)
  }, [visible, source])

  const showPage = (index: number) => {
    triggerVibration(HapticFeedbackType.Selection)
    if (visible) logStep(index)
    setCurrentIndex(index)
  }

  /** Runs on the interface thread, which tells the script only of a new page. */
  const handleProgressChange = (position: number) => {
    'worklet'
    progress.set(position)
    const page = nearestPage(position, lastIndex)
    if (page === shownPage.get()) return
    shownPage.set(page)
    scheduleOnRN(showPage, page)
  }

  const handleModalClose = () => {
    triggerVibration(HapticFeedbackType.Light)
    motion.handleClose(() => {
      if (isFirstTime) {
        void TutorialStorage.markTutorialShown()
        void runFirstTutorialClosePrompts()
      }
      setTimeout(() => {
        setCurrentIndex(0)
        shownPage.set(0)
        carouselRef.current?.scrollTo(0, { animated: false })
      }, REWIND_AFTER_MS)
    })
  }

  return {
    carouselRef,
    currentIndex,
    progress,
    motion,
    nextButtonTitle: t(currentIndex >= lastIndex ? 'common.got_it' : 'common.next'),
    handleModalClose,
    handleNext: () =>
      currentIndex >= lastIndex ? handleModalClose() : carouselRef.current?.next(),
    handleDotPress: (index: number) => carouselRef.current?.scrollTo(index),
    handleProgressChange,
  }
}
