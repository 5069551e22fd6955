import { useTranslation } from 'react-i18next'
import { View } from 'react-native'
import { fonts, withAlpha } from '@/core/palette'
import { useVibration } from '@/services/vibration'
import { DashedBorder, PlusIcon } from '@/ui-kit'
import { BouncePressable } from '@/ui-kit/BouncePressable'
import { FitText } from '@/ui-kit/FitText'
import { createStyles, useTheme } from '@/ui-kit/theme'
import { TILE_ASPECT_RATIO, TILE_RADIUS } from './tile'

interface MinPlayersCardProps {
  /** How many players the game still needs. */
  missing: number
  onInvite: () => void
}

/** The empty seat that asks for more players. */
export function MinPlayersCard({ missing, onInvite }: MinPlayersCardProps) {
  const { t } = useTranslation()
  const { colors, isPhone } = useTheme()
  const styles = useStyles()
  const { triggerVibration } = useVibration()
  return (
    <BouncePressable
      onPress={() => {
        triggerVibration()
        onInvite()
      }}
      style={styles.tile}
    >
      <DashedBorder
        radius={TILE_RADIUS}
        stroke={withAlpha(colors.white, 0.7)}
        strokeWidth={2}
        dashArray="6,5"
      />
      <View style={styles.plus}>
        <PlusIcon size={isPhone ? 14 : 18} />
      </View>
      <FitText lines={3} minScale={0.8} maxFontSizeMultiplier={1.25} style={styles.label}>
        {t('online.invite_more', { count: missing })}
      </FitText>
    </BouncePressable>
  )
}

const useStyles = createStyles(({ colors, isPhone, isShort }) => ({
  tile: {
    width: '100%',
    aspectRatio: TILE_ASPECT_RATIO,
    alignItems: 'center',
    justifyContent: 'center',
    gap: isShort ? 3 : 6,
    paddingHorizontal: 8,
    borderRadius: TILE_RADIUS,
    backgroundColor: withAlpha(colors.white, 0.1),
  },
  plus: {
    width: isShort ? 24 : isPhone ? 30 : 38,
    height: isShort ? 24 : isPhone ? 30 : 38,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 19,
    backgroundColor: withAlpha(colors.white, 0.2),
  },
  label: {
    color: colors.white,
    fontFamily: fonts.bold,
    fontSize: isPhone ? 12 : 15,
    lineHeight: isPhone ? 15 : 19,
    textAlign: 'center',
  },
}))
