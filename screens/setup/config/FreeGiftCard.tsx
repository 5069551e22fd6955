import { useTranslation } from 'react-i18next'
import { Image, View } from 'react-native'
import { CTA_GRADIENT, CTA_RIM_GRADIENT, fonts, withAlpha } from '@/core/palette'
import { HapticFeedbackType } from '@/services/vibration'
import { AnimatedCard } from '@/ui-kit'
import { FitText } from '@/ui-kit/FitText'
import { GradientView } from '@/ui-kit/GradientView'
import { Highlighted } from '@/ui-kit/Highlighted'
import { GiftIcon } from '@/ui-kit/icons'
import { shadow } from '@/ui-kit/shadow'
import { Text } from '@/ui-kit/Text'
import { createStyles } from '@/ui-kit/theme'

const PILL_RIM = { colors: CTA_RIM_GRADIENT }
const PILL_FACE = { colors: CTA_GRADIENT, locations: [0.238, 1], direction: 88 }

/** The second look of the unopened gift. */
export function FreeGiftCard({ onPress }: { onPress: () => void }) {
  const { t } = useTranslation()
  const styles = useStyles()
  return (
    <AnimatedCard hapticType={HapticFeedbackType.Medium} onPress={onPress} style={styles.card}>
      <View style={styles.column}>
        <View style={styles.titleLine}>
          <GiftIcon size={21} />
          <FitText lines={2} minScale={0.6} style={styles.title}>
            <Highlighted textKey="combined_menu.gift_title" style={styles.highlight} />
          </FitText>
        </View>
        <Text style={styles.description}>{t('combined_menu.gift_description')}</Text>
        <GradientView gradient={PILL_RIM} style={styles.rim}>
          <GradientView gradient={PILL_FACE} style={styles.pill}>
            <FitText minScale={0.75} style={styles.pillLabel}>
              {t('combined_menu.gift_button')}
            </FitText>
          </GradientView>
        </GradientView>
      </View>
      <View style={styles.pictureBox}>
        <Image
          source={require('@/assets/images/mystery-twist/gift-glow.png')}
          resizeMode="contain"
          style={styles.picture}
        />
      </View>
    </AnimatedCard>
  )
}

const useStyles = createStyles(({ colors, isPhone }) => ({
  card: {
    marginHorizontal: 24,
    paddingVertical: 14,
    paddingStart: 20,
    paddingEnd: isPhone ? 126 : 144,
    borderWidth: 2,
    borderColor: colors.rose400,
    borderRadius: 30,
    backgroundColor: colors.violet950,
    overflow: 'hidden',
  },
  column: { alignItems: 'flex-start', gap: 6 },
  titleLine: { flexDirection: 'row', alignItems: 'center', gap: 6, maxWidth: '100%' },
  title: {
    flexShrink: 1,
    color: colors.white,
    fontFamily: fonts.title,
    fontSize: isPhone ? 20 : 22,
    lineHeight: isPhone ? 25 : 28,
  },
  highlight: { color: colors.pink400 },
  description: {
    color: withAlpha(colors.white, 0.7),
    fontFamily: fonts.semiBold,
    fontSize: isPhone ? 14 : 16,
    lineHeight: isPhone ? 18 : 21,
  },
  rim: {
    minWidth: 128,
    height: 36,
    padding: 2,
    borderRadius: 18,
    ...shadow(colors.black, 6.5, 8.7, 0.1),
  },
  pill: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 14,
    borderRadius: 16,
  },
  pillLabel: { color: colors.white, fontFamily: fonts.title, fontSize: 16 },
  pictureBox: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    end: 2,
    width: isPhone ? 142 : 160,
    justifyContent: 'center',
    pointerEvents: 'none',
  },
  picture: { width: '100%', height: isPhone ? 120 : 136 },
}))
