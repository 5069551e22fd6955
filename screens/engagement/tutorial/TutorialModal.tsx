import { useMemo } from 'react'
import { useTranslation } from 'react-i18next'
import { Text, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { colors, fonts } from '@/core/palette'
import { PrimaryButton } from '@/ui-kit'
import { useScreenSize } from '@/ui-kit/screenSize'
import { createStyles, useTheme } from '@/ui-kit/theme'
import { BottomSheet } from '../BottomSheet'
import { HighlightedText } from '../HighlightedText'
import { Pager } from '../Pager'
import { PagerDots } from '../PagerDots'
import { getTutorialSlides, type TutorialSlide } from './tutorialSlides'
import { type TutorialSource, useTutorialCarousel } from './useTutorialCarousel'

export interface TutorialModalProps {
  visible: boolean
  /** Called when the sheet has left. */
  onClose: () => void
  source: TutorialSource
}

/** The game in three moving pictures. */
export function TutorialModal({ visible, onClose, source }: TutorialModalProps) {
  const { t } = useTranslation()
  const { isPhone } = useTheme()
  const styles = useStyles()
  const { width } = useScreenSize()
  const { bottom } = useSafeAreaInsets()
  const slides = useMemo(() => getTutorialSlides(t), [t])
  const carousel = useTutorialCarousel({ visible, onClose, source, slides })

  return (
    <BottomSheet
      visible={visible}
      title={t('modals.how_to_play.title')}
      onClose={carousel.handleModalClose}
      motion={carousel.motion}
      dim={0.55}
      radius={42}
      style={[styles.sheet, { paddingBottom: bottom + (isPhone ? 0 : 20) }]}
    >
      <Pager
        ref={carousel.carouselRef}
        count={slides.length}
        pageWidth={width}
        height={isPhone ? 350 : 420}
        onProgressChange={carousel.handleProgressChange}
        renderPage={(index) => {
          const slide = slides[index]
          const distance = Math.abs(index - carousel.currentIndex)
          return slide && <Slide slide={slide} isDrawn={distance <= 1} active={distance === 0} />
        }}
      />
      <View style={styles.dots}>
        <PagerDots
          count={slides.length}
          progress={carousel.progress}
          onPress={carousel.handleDotPress}
        />
      </View>
      <PrimaryButton
        variant="whiteOutline"
        title={carousel.nextButtonTitle}
        onPress={carousel.handleNext}
      />
      <View style={styles.foot} />
    </BottomSheet>
  )
}

interface SlideProps {
  slide: TutorialSlide
  /** Whether the slide is near enough to need its picture. */
  isDrawn: boolean
  active: boolean
}

function Slide({ slide: { Graphic, titleKey, description }, isDrawn, active }: SlideProps) {
  const styles = useStyles()
  return (
    <View aria-hidden={!active} style={styles.slide}>
      <View style={styles.graphic}>{isDrawn && <Graphic active={active} />}</View>
      <HighlightedText
        role="heading"
        textKey={titleKey}
        highlight={{ color: colors.pink400 }}
        style={styles.title}
      />
      <Text style={styles.description}>{description}</Text>
    </View>
  )
}

const useStyles = createStyles(({ isPhone, horizontalPadding }) => ({
  sheet: { alignItems: 'center', paddingTop: 16 },
  slide: { flex: 1, alignItems: 'center' },
  graphic: { width: '100%', maxWidth: 500, height: 260 },
  title: {
    marginTop: 6,
    paddingHorizontal: isPhone ? 32 : 2 * horizontalPadding,
    color: colors.white,
    fontFamily: fonts.title,
    fontSize: isPhone ? 28 : 32,
    lineHeight: isPhone ? 36 : 41,
    textAlign: 'center',
  },
  description: {
    marginTop: 8,
    paddingHorizontal: isPhone ? 32 : 2 * horizontalPadding,
    color: colors.white,
    fontFamily: fonts.medium,
    fontSize: isPhone ? 16 : 18,
    lineHeight: isPhone ? 22 : 26,
    textAlign: 'center',
  },
  dots: { paddingTop: 32, paddingBottom: 16 },
  foot: { height: 30 },
}))
