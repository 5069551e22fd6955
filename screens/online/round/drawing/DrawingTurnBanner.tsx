import { memo } from 'react'
import { useTranslation } from 'react-i18next'
import { View } from 'react-native'
import { fonts, withAlpha } from '@/core/palette'
import { CharacterAvatar } from '@/ui-kit'
import { FitText } from '@/ui-kit/FitText'
import { createStyles, useTheme } from '@/ui-kit/theme'
import { useAnnounced } from '@/ui-kit/useAnnounced'
import { CountdownRing } from '../../pieces/CountdownRing'

interface TurnTextsProps {
  drawerName: string
  drawerCharacterImageName: string
  isMyTurn: boolean
  roundCurrent: number
  /** 0 while the order of the turns isn't known. */
  roundTotal: number
}

interface DrawingTurnBannerProps extends TurnTextsProps {
  secondsRemaining: number
  totalSeconds: number
  /** The time is running out. */
  alert: boolean
}

/** Who draws, and for how long. */
export const DrawingTurnBanner = memo(function DrawingTurnBanner({
  secondsRemaining,
  totalSeconds,
  alert,
  ...turn
}: DrawingTurnBannerProps) {
  const { colors } = useTheme()
  const styles = useStyles()
  return (
    <View style={styles.banner}>
      <TurnTexts {...turn} />
      <CountdownRing
        secondsLeft={secondsRemaining}
        totalSeconds={totalSeconds}
        color={colors.white}
        trackColor={withAlpha(colors.white, 0.15)}
        arcColor={alert ? colors.rose600 : colors.amber600}
      />
    </View>
  )
})

/** Apart from the countdown, since fitting the name anew every second would cost frames. */
const TurnTexts = memo(function TurnTexts({
  drawerName,
  drawerCharacterImageName,
  isMyTurn,
  roundCurrent,
  roundTotal,
}: TurnTextsProps) {
  const { t } = useTranslation()
  const styles = useStyles()
  const whoseTurn = isMyTurn
    ? t('online.turn_banner_you')
    : t('online.turn_banner_player', { name: drawerName })
  useAnnounced(whoseTurn)
  return (
    <>
      <View style={styles.avatar}>
        <CharacterAvatar characterImageName={drawerCharacterImageName} radius={10} />
      </View>
      <View style={styles.texts}>
        <FitText minScale={0.5} style={[styles.turn, isMyTurn && styles.myTurn]}>
          {whoseTurn}
        </FitText>
        {roundTotal > 0 && (
          <FitText style={styles.progress}>
            {t('online.round_progress', { current: roundCurrent, total: roundTotal })}
          </FitText>
        )}
      </View>
    </>
  )
})

const useStyles = createStyles(({ colors, isPhone }) => ({
  banner: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  avatar: { width: isPhone ? 46 : 56, height: isPhone ? 46 : 56 },
  texts: { flex: 1 },
  turn: { color: colors.white, fontFamily: fonts.title, fontSize: isPhone ? 20 : 24 },
  myTurn: { color: colors.amber600 },
  progress: {
    color: withAlpha(colors.white, 0.75),
    fontFamily: fonts.semiBold,
    fontSize: isPhone ? 14 : 16,
    fontVariant: ['tabular-nums'],
  },
}))
