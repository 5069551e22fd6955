import { useEffect, useRef } from 'react'
import { useTranslation } from 'react-i18next'
import { View } from 'react-native'
import { useSharedValue } from 'react-native-reanimated'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { colors, fonts, withAlpha } from '@/core/palette'
import { mixpanelService } from '@/services/analytics/mixpanelService'
import { ModalCloseButton } from '@/ui-kit'
import { BottomSheet } from '@/ui-kit/BottomSheet'
import { Pager, type PagerHandle } from '@/ui-kit/pager/Pager'
import { PagerDots } from '@/ui-kit/pager/PagerDots'
import { useStageSize } from '@/ui-kit/stageSize'
import { Text } from '@/ui-kit/Text'
import { createStyles, useTheme } from '@/ui-kit/theme'
import { useModalAnimation } from '@/ui-kit/useModalAnimation'
import { CARD_HEIGHT, CrossPromoCard } from './CrossPromoCard'
import { type CrossPromoApp, openCrossPromoApp } from './crossPromo'

interface CrossPromoSheetProps {
  apps: readonly CrossPromoApp[]
  /** Called when the sheet has left. */
  onClose: () => void
}

/** Offers the maker's other games after a round. */
export function CrossPromoSheet({ apps, onClose }: CrossPromoSheetProps) {
  const { t } = useTranslation()
  const { isPhone } = useTheme()
  const styles = useStyles()
  const { width } = useStageSize()
  const { bottom } = useSafeAreaInsets()
  const motion = useModalAnimation(true, onClose)
  const carousel = useRef<PagerHandle>(null)
  const progress = useSharedValue(0)
  const close = () => motion.handleClose()
  const cardWidth = isPhone ? width - 60 : 314
  const gap = isPhone ? 12 : 24

  // biome-ignore lint/correctness/useExhaustiveDependencies: a view is reported when it begins.
  useEffect(() => {
    mixpanelService.logEvent('cross_promo_sheet_viewed', { apps_count: apps.length })
  }, [])

  return (
    <BottomSheet
      visible
      opensByItself
      title={t('cross_promo.title')}
      onClose={close}
      motion={motion}
      dim={0.5}
      radius={22}
      style={[styles.sheet, { paddingBottom: Math.max(bottom, 16) + 46 }]}
    >
      <ModalCloseButton
        onPress={close}
        size={32}
        iconSize={14}
        iconColor={colors.white}
        backgroundColor={withAlpha(colors.white, 0.1)}
      />
      <Text role="heading" style={styles.title}>
        {t('cross_promo.title')}
      </Text>
      <Text style={styles.subtitle}>{t('cross_promo.subtitle')}</Text>
      <Pager
        ref={carousel}
        count={apps.length}
        pageWidth={cardWidth + gap}
        height={CARD_HEIGHT}
        onProgressChange={(position) => {
          'worklet'
          progress.set(position)
        }}
        renderPage={(index) => {
          const app = apps[index]
          return (
            app && (
              <View style={styles.page}>
                <CrossPromoCard
                  app={app}
                  width={cardWidth}
                  onPress={() => {
                    // A browser takes the end of a swipe for a click.
                    const isResting = Number.isInteger(progress.get())
                    if (isResting) openCrossPromoApp(app, 'results', index + 1)
                  }}
                />
              </View>
            )
          )
        }}
      />
      {apps.length > 1 && (
        <View style={styles.dots}>
          <PagerDots
            count={apps.length}
            progress={progress}
            onPress={(index) => carousel.current?.scrollTo(index)}
          />
        </View>
      )}
    </BottomSheet>
  )
}

const useStyles = createStyles(({ isPhone }) => ({
  sheet: { alignItems: 'center', paddingTop: 42 },
  title: {
    color: colors.white,
    fontFamily: fonts.title,
    fontSize: isPhone ? 28 : 32,
    lineHeight: isPhone ? 36 : 41,
    textAlign: 'center',
  },
  subtitle: {
    marginTop: 8,
    marginBottom: 24,
    color: withAlpha(colors.white, 0.8),
    fontFamily: fonts.medium,
    fontSize: isPhone ? 16 : 18,
    textAlign: 'center',
  },
  page: { alignItems: 'center' },
  dots: { marginTop: 24 },
}))
