import { useTranslation } from 'react-i18next'
import { Image, View } from 'react-native'
import { fonts } from '@/core/palette'
import { HapticFeedbackType } from '@/services/vibration'
import { AnimatedCard, DashedBorder } from '@/ui-kit'
import { Text } from '@/ui-kit/Text'
import { createStyles } from '@/ui-kit/theme'
import { rowGap } from './ConfigRow'

/** The mystery twist as a gift that nobody has opened yet. */
export function ClaimGiftSection({ onPress }: { onPress: () => void }) {
  const { t } = useTranslation()
  const styles = useStyles()
  return (
    <AnimatedCard hapticType={HapticFeedbackType.Medium} onPress={onPress} style={styles.card}>
      <Text style={styles.title}>{t('mystery_twist.claim_title')}</Text>
      <View style={styles.row}>
        <Text style={styles.description}>{t('mystery_twist.claim_description')}</Text>
        <Image
          source={require('@/assets/images/mystery-twist/gift-closed.png')}
          resizeMode="contain"
          style={styles.gift}
        />
      </View>
      <DashedBorder radius={30} />
    </AnimatedCard>
  )
}

const useStyles = createStyles(({ colors, isPhone, isShort }) => ({
  card: {
    minHeight: 120,
    marginBottom: rowGap({ isShort }),
    marginHorizontal: 24,
    paddingVertical: isShort ? 10 : 16,
    paddingHorizontal: 22,
    borderRadius: 30,
    backgroundColor: colors.violet900,
  },
  title: { color: colors.white, fontFamily: fonts.title, fontSize: isPhone ? 24 : 26 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  description: {
    flex: 1,
    color: colors.white,
    fontFamily: fonts.semiBold,
    fontSize: isPhone ? 14 : 15,
    lineHeight: isPhone ? 19 : 21,
  },
  gift: {
    width: isShort ? 60 : isPhone ? 80 : 100,
    height: isShort ? 60 : isPhone ? 80 : 100,
    marginTop: -4,
    marginBottom: 4,
  },
}))
