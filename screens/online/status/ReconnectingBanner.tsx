import { useTranslation } from 'react-i18next'
import Animated, { FadeInUp, FadeOutUp } from 'react-native-reanimated'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { fonts, withAlpha } from '@/core/palette'
import { Text } from '@/ui-kit/Text'
import { createStyles } from '@/ui-kit/theme'
import { useAnnounced } from '@/ui-kit/useAnnounced'
import { GlassPill } from '../pieces/labels'
import { WaitingDots } from '../pieces/WaitingDots'

const APPEARS = FadeInUp.duration(200)
const LEAVES = FadeOutUp.duration(200)

export function ReconnectingBanner() {
  const { t } = useTranslation()
  const styles = useStyles()
  useAnnounced(t('online.reconnecting'))
  const { top } = useSafeAreaInsets()
  return (
    <Animated.View entering={APPEARS} exiting={LEAVES} style={[styles.place, { top: top + 8 }]}>
      <GlassPill style={styles.pill}>
        <Text style={styles.label}>{t('online.reconnecting')}</Text>
        <WaitingDots size={5} gap={5} />
      </GlassPill>
    </Animated.View>
  )
}

const useStyles = createStyles(({ colors }) => ({
  place: {
    position: 'absolute',
    zIndex: 20,
    start: 0,
    end: 0,
    alignItems: 'center',
    pointerEvents: 'none',
  },
  pill: {
    paddingVertical: 9,
    paddingHorizontal: 16,
    backgroundColor: withAlpha(colors.violet975, 0.85),
  },
  label: { color: colors.white, fontFamily: fonts.semiBold, fontSize: 13 },
}))
