import { memo, useEffect, useState } from 'react'
import { useTranslation } from 'react-i18next'
import Animated, { FadeOut } from 'react-native-reanimated'
import { colors, fonts, withAlpha } from '@/core/palette'
import { FitText } from '@/ui-kit/FitText'
import { Text } from '@/ui-kit/Text'
import { createStyles, useTheme } from '@/ui-kit/theme'
import { useAnnounced } from '@/ui-kit/useAnnounced'

const SHOWN_MS = 5000
const FADE_MS = 500
/** On short screens it stands close under the header, clear of the clock. */
const BELOW_HEADER = { tall: 80, short: 36 }

interface StartingPlayerHeaderProps {
  name: string
  visible: boolean
}

/** Says who begins, just long enough to be read. */
export const StartingPlayerHeader = memo(function StartingPlayerHeader({
  name,
  visible,
}: StartingPlayerHeaderProps) {
  const { t } = useTranslation()
  const styles = useStyles()
  const { isShort, isLow, headerTopPadding } = useTheme()
  const [hasBeenRead, setHasBeenRead] = useState(false)
  const isShown = visible && !hasBeenRead

  useAnnounced(isShown && `${name} ${t('timer.goes_first')}`)
  useEffect(() => {
    const timer = setTimeout(() => setHasBeenRead(true), SHOWN_MS)
    return () => clearTimeout(timer)
  }, [])

  if (!isShown) return null
  return (
    <Animated.View
      exiting={FadeOut.duration(FADE_MS)}
      style={[
        styles.banner,
        { top: headerTopPadding + BELOW_HEADER[isShort ? 'short' : 'tall'] },
        isLow && styles.belowClock,
      ]}
    >
      <FitText style={[styles.name, isLow && styles.smallName]}>{name}</FitText>
      <Text style={styles.goesFirst}>{t('timer.goes_first')}</Text>
    </Animated.View>
  )
})

const useStyles = createStyles(({ isPhone, horizontalPadding }) => ({
  banner: {
    position: 'absolute',
    start: 0,
    end: 0,
    zIndex: 5,
    alignItems: 'center',
    // Arabic dots hang below the name.
    gap: 6,
    paddingHorizontal: horizontalPadding,
    pointerEvents: 'none',
  },
  belowClock: { top: '58%', flexDirection: 'row', justifyContent: 'center' },
  smallName: { fontSize: 20 },
  name: {
    maxWidth: '100%',
    color: colors.white,
    fontFamily: fonts.title,
    fontSize: isPhone ? 36 : 40,
    textAlign: 'center',
  },
  goesFirst: {
    color: withAlpha(colors.white, 0.8),
    fontFamily: fonts.semiBold,
    fontSize: isPhone ? 18 : 20,
    textAlign: 'center',
  },
}))
