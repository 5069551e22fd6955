import { useTranslation } from 'react-i18next'
import { Image, View } from 'react-native'
import { colors, fonts, withAlpha } from '@/core/palette'
import { useIsRTL } from '@/services/language/direction'
import { useVibration } from '@/services/vibration'
import { BouncePressable } from '@/ui-kit/BouncePressable'
import { FitText } from '@/ui-kit/FitText'
import { GradientView } from '@/ui-kit/GradientView'
import { createStyles } from '@/ui-kit/theme'
import type { CrossPromoApp } from './crossPromo'

export const CARD_HEIGHT = 204

const REGULAR = {
  padding: 24,
  rowGap: 12,
  radius: 42,
  iconBox: 86,
  icon: 80,
  iconGap: 14,
  name: 28,
  tagline: 16,
  pill: 58,
  label: 24,
}
const COMPACT: typeof REGULAR = {
  padding: 12,
  rowGap: 8,
  radius: 28,
  iconBox: 62,
  icon: 58,
  iconGap: 12,
  name: 24,
  tagline: 12,
  pill: 42,
  label: 18,
}
/** The icon's picture has room for its shadow. */
const ICON_PICTURE_SCALE = 59 / 43
const ICON_DROP = 25 / 516

interface CrossPromoCardProps {
  app: CrossPromoApp
  width: number
  compact?: boolean
  onPress: () => void
}

export function CrossPromoCard({ app, width, compact = false, onPress }: CrossPromoCardProps) {
  const { t } = useTranslation()
  const styles = useStyles()
  const { triggerVibration } = useVibration()
  const glowX = useIsRTL() ? 77 : 23
  const [inner, outer] = app.gradient
  const tagline = t(`cross_promo.taglines.${app.id}`)
  const sizes = compact ? COMPACT : REGULAR
  const picture = sizes.icon * ICON_PICTURE_SCALE
  return (
    <BouncePressable
      aria-label={`${app.name}. ${tagline}`}
      feedback={{ pressedScale: 0.97 }}
      onPress={() => {
        triggerVibration()
        onPress()
      }}
      style={{ width, borderRadius: sizes.radius, overflow: 'hidden' }}
    >
      <GradientView
        gradient={`radial-gradient(ellipse 37.5% 60.3% at ${glowX}% 43.4%, ${colors[inner]} 0%, ${colors[outer]} 100%)`}
        style={{ padding: sizes.padding, gap: sizes.rowGap }}
      >
        <View style={[styles.top, { gap: sizes.iconGap }]}>
          <View style={[styles.icon, { width: sizes.iconBox, height: sizes.iconBox }]}>
            <Image
              source={app.icon}
              style={{
                width: picture,
                height: picture,
                transform: [{ translateY: picture * ICON_DROP }],
              }}
            />
          </View>
          <View style={styles.texts}>
            <FitText
              style={[
                styles.name,
                {
                  fontSize: sizes.name,
                  lineHeight: sizes.name * 1.2,
                  textShadowColor: withAlpha(colors[app.shadow], 0.45),
                },
              ]}
            >
              {app.name}
            </FitText>
            <FitText
              lines={2}
              style={[
                styles.tagline,
                { fontSize: sizes.tagline, lineHeight: sizes.tagline * 1.25 },
              ]}
            >
              {tagline}
            </FitText>
          </View>
        </View>
        <View style={[styles.pill, { height: sizes.pill, borderRadius: sizes.pill / 2 }]}>
          <FitText style={[styles.label, { fontSize: sizes.label }]}>
            {t('cross_promo.play_now')}
          </FitText>
        </View>
      </GradientView>
    </BouncePressable>
  )
}

const useStyles = createStyles(() => ({
  top: { flexDirection: 'row', alignItems: 'center' },
  icon: { alignItems: 'center', justifyContent: 'center' },
  texts: { flex: 1 },
  name: {
    color: colors.white,
    fontFamily: fonts.title,
    textShadowOffset: { width: 0, height: 2 },
    textShadowRadius: 2,
  },
  tagline: { color: colors.white, fontFamily: fonts.semiBold },
  pill: {
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 16,
    backgroundColor: colors.white,
  },
  label: { marginTop: -3, color: colors.violet875, fontFamily: fonts.title },
}))
