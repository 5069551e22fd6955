import { useMemo, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { ScrollView, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { colors, fonts } from '@/core/palette'
import { PrimaryButton } from '@/ui-kit'
import { BottomSheet } from '@/ui-kit/BottomSheet'
import { Highlighted } from '@/ui-kit/Highlighted'
import { Pager } from '@/ui-kit/pager/Pager'
import { PagerDots } from '@/ui-kit/pager/PagerDots'
import { useFullStageSize } from '@/ui-kit/stageSize'
import { Text } from '@/ui-kit/Text'
import { createStyles, useTheme } from '@/ui-kit/theme'
import { useAnnouncedChange } from '@/ui-kit/useAnnounced'
import { useTutorialStageHeight } from './graphics/Stage'
import { getTutorialSlides, type TutorialSlide } from './tutorialSlides'
import { type TutorialSource, useTutorialCarousel } from './useTutorialCarousel'

interface TutorialModalProps {
  visible: boolean
  /** Called when the sheet has left. */
  onClose: () => void
  source: TutorialSource
  opensByItself: boolean
}

/** The game in three moving pictures. */
export function TutorialModal({ visible, onClose, source, opensByItself }: TutorialModalProps) {
  const { t } = useTranslation()
  const { isPhone } = useTheme()
  const styles = useStyles()
  const { width } = useFullStageSize()
  const { bottom } = useSafeAreaInsets()
  const graphicHeight = useTutorialStageHeight()
  const [textsHeight, setTextsHeight] = useState(isPhone ? 90 : 160)
  const slides = useMemo(() => getTutorialSlides(t), [t])
  const carousel = useTutorialCarousel({ visible, onClose, source, slides })

  const shown = slides[carousel.currentIndex]
  useAnnouncedChange(
    shown ? `${t(shown.titleKey).replace(/<\/?hl>/g, '')}. ${shown.description}` : '',
  )

  return (
    <BottomSheet
      visible={visible}
      title={t('modals.how_to_play.title')}
      opensByItself={opensByItself}
      onClose={carousel.handleModalClose}
      motion={carousel.motion}
      dim={0.55}
      radius={42}
      style={[styles.sheet, { paddingBottom: bottom + (isPhone ? 0 : 20) }]}
    >
      {/* Large letters need more than a small screen has. */}
      <ScrollView style={styles.slides} showsVerticalScrollIndicator={false}>
        <Pager
          ref={carousel.carouselRef}
          count={slides.length}
          pageWidth={width}
          height={graphicHeight + textsHeight}
          onProgressChange={carousel.handleProgressChange}
          renderPage={(index) => {
            const slide = slides[index]
            const distance = Math.abs(index - carousel.currentIndex)
            return (
              slide && (
                <Slide
                  slide={slide}
                  isDrawn={distance <= 1}
                  active={distance === 0}
                  onTextsMeasured={(height) => setTextsHeight((most) => Math.max(most, height))}
                />
              )
            )
          }}
        />
      </ScrollView>
      {/* Keys and screen readers come to the button first. */}
      <View style={styles.wayOn}>
        <PrimaryButton
          variant="whiteOutline"
          title={carousel.nextButtonTitle}
          onPress={carousel.handleNext}
        />
        <View style={styles.dots}>
          <PagerDots
            count={slides.length}
            progress={carousel.progress}
            onPress={carousel.handleDotPress}
          />
        </View>
      </View>
      <View style={styles.foot} />
    </BottomSheet>
  )
}

interface SlideProps {
  slide: TutorialSlide
  /** Whether the slide is near enough to need its picture. */
  isDrawn: boolean
  active: boolean
  onTextsMeasured: (height: number) => void
}

function Slide({ slide, isDrawn, active, onTextsMeasured }: SlideProps) {
  const { Graphic, titleKey, description } = slide
  const styles = useStyles()
  const height = useTutorialStageHeight()
  return (
    <View aria-hidden={!active} style={styles.slide}>
      <View style={[styles.graphic, { height }]}>{isDrawn && <Graphic active={active} />}</View>
      <View
        onLayout={({ nativeEvent }) => onTextsMeasured(nativeEvent.layout.height)}
        style={styles.texts}
      >
        <Text role="heading" style={styles.title}>
          <Highlighted textKey={titleKey} style={{ color: colors.pink400 }} />
        </Text>
        <Text style={styles.description}>{description}</Text>
      </View>
    </View>
  )
}

const useStyles = createStyles(({ isPhone, isLow, horizontalPadding }) => ({
  sheet: { alignItems: 'center', paddingTop: 16 },
  slides: { flexGrow: 0, flexShrink: 1 },
  slide: { flex: 1, alignItems: 'center' },
  graphic: { width: '100%', maxWidth: 500, justifyContent: 'center' },
  texts: {
    width: '100%',
    gap: 8,
    paddingTop: 6,
    paddingHorizontal: isPhone ? 24 : 2 * horizontalPadding,
  },
  title: {
    color: colors.white,
    fontFamily: fonts.title,
    fontSize: isPhone ? 28 : 32,
    lineHeight: isPhone ? 36 : 41,
    textAlign: 'center',
  },
  description: {
    color: colors.white,
    fontFamily: fonts.medium,
    fontSize: isPhone ? 16 : 18,
    lineHeight: isPhone ? 22 : 26,
    textAlign: 'center',
  },
  wayOn: { flexDirection: 'column-reverse', alignItems: 'center' },
  // Where their touch areas meet, the button's counts.
  dots: { zIndex: -1, paddingTop: isLow ? 8 : 32, paddingBottom: isLow ? 8 : 16 },
  foot: { height: isLow ? 12 : 30 },
}))
