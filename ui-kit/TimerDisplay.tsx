import { useTranslation } from 'react-i18next'
import { View } from 'react-native'
import { fonts, withAlpha } from '@/core/palette'
import { FitText } from './FitText'
import { PlovixLogo } from './PlovixLogo'
import { createStyles, useTheme } from './theme'

/** The big clock under the word-mark. */
export function TimerDisplay({ timeText }: { timeText: string }) {
  const { t } = useTranslation()
  const { isPhone } = useTheme()
  const styles = useStyles()
  return (
    <View style={styles.column}>
      <View style={styles.logo}>
        <PlovixLogo width={isPhone ? 194 : 230} heading={t('mode_selection.classic_title')} />
      </View>
      <FitText role="timer" allowFontScaling={false} style={styles.clock}>
        {timeText}
      </FitText>
    </View>
  )
}

const useStyles = createStyles(({ colors, isPhone }) => ({
  column: { alignItems: 'center', paddingHorizontal: 24 },
  logo: { marginBottom: isPhone ? -10 : -16 },
  clock: {
    maxWidth: '100%',
    color: colors.white,
    fontFamily: fonts.title,
    fontSize: isPhone ? 90 : 106,
    fontVariant: ['tabular-nums'],
    textShadowColor: withAlpha(colors.black, 0.15),
    textShadowOffset: { width: 0, height: 2 },
    textShadowRadius: 4,
  },
}))
