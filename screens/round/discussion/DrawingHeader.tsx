import { useEffect, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { View } from 'react-native'
import Animated, {
  cancelAnimation,
  Easing,
  ReduceMotion,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated'
import { colors, fonts, withAlpha } from '@/core/palette'
import { useIsRTL } from '@/services/language/direction'
import { PlovixLogo } from '@/ui-kit'
import { GradientView } from '@/ui-kit/GradientView'
import { BackButton, RulesButton } from '@/ui-kit/HeaderButtons'
import { Text } from '@/ui-kit/Text'
import { createStyles, useTheme } from '@/ui-kit/theme'
import { useLatest } from '@/ui-kit/useLatest'

/** Seconds left from which a countdown looks urgent. */
export const LOW_TIME_THRESHOLD = 10

const FILL_COLORS = [colors.yellow400, colors.orange200, colors.rose600]
const FILL_STOPS = [0, 0.4, 0.8]

interface TimeBarProps {
  timeText: string
  /** Whole seconds. */
  remainingSec: number
  totalSec: number
  running: boolean
  alert: boolean
}

interface DrawingHeaderProps extends TimeBarProps {
  /** For a screen without a heading of its own. */
  heading?: string
  onBack: () => void
  onInfo: () => void
}

/** The header of a discussion that needs the rest of the screen for itself. */
export function DrawingHeader({ heading, onBack, onInfo, ...time }: DrawingHeaderProps) {
  const { t } = useTranslation()
  const { isPhone } = useTheme()
  const styles = useStyles()
  return (
    <View style={styles.header}>
      <BackButton aria-label={t('modals.exit_game.leave')} onPress={onBack} />
      <View style={styles.logo}>
        <PlovixLogo width={isPhone ? 86 : 104} heading={heading} />
      </View>
      <TimeBar {...time} />
      <RulesButton onPress={onInfo} />
    </View>
  )
}

function TimeBar({ timeText, remainingSec, totalSec, running, alert }: TimeBarProps) {
  const { isPhone } = useTheme()
  const isRTL = useIsRTL()
  const styles = useStyles()
  const [trackWidth, setTrackWidth] = useState(0)
  const secondsLeft = useLatest(remainingSec)
  const progress = useSharedValue(
    totalSec > 0 ? Math.min(1, Math.max(0, 1 - remainingSec / totalSec)) : 0,
  )

  useEffect(() => {
    if (running) {
      progress.set(
        withTiming(1, {
          duration: secondsLeft.current * 1000,
          easing: Easing.linear,
          // The bar shows the time, so it moves evenly with reduced motion, too.
          reduceMotion: ReduceMotion.Never,
        }),
      )
      return
    }
    cancelAnimation(progress)
    if (secondsLeft.current <= 0) progress.set(1)
  }, [running, progress])

  const { trackHeight, inset } = BAR[isPhone ? 'phone' : 'tablet']
  const smallest = trackHeight - 2 * (inset + 1)
  const largest = Math.max(smallest, trackWidth - 2 * (inset + 1))
  // The fill slides in and its gradient stands still: browsers needn't lay out anything for that.
  const hidden = (isRTL ? -1 : 1) * (largest - smallest)
  const fillMotion = useAnimatedStyle(
    () => ({ transform: [{ translateX: (progress.get() - 1) * hidden }] }),
    [hidden],
  )
  const gradientMotion = useAnimatedStyle(
    () => ({ transform: [{ translateX: (1 - progress.get()) * hidden }] }),
    [hidden],
  )
  const size = { width: largest, height: smallest }
  return (
    <View
      style={[styles.track, alert && styles.alertTrack]}
      onLayout={({ nativeEvent }) => setTrackWidth(nativeEvent.layout.width)}
    >
      <View style={[styles.fill, styles.fillPlace, size]}>
        <Animated.View style={[styles.fill, size, fillMotion]}>
          <Animated.View style={gradientMotion}>
            <GradientView
              gradient={{
                colors: FILL_COLORS,
                locations: FILL_STOPS,
                direction: isRTL ? 270 : 90,
              }}
              style={size}
            />
          </Animated.View>
        </Animated.View>
      </View>
      <View style={styles.clockLine}>
        <Text role="timer" numberOfLines={1} allowFontScaling={false} style={styles.clock}>
          {timeText}
        </Text>
      </View>
    </View>
  )
}

const BAR = {
  phone: { trackHeight: 30, inset: 4, width: 120, gap: 10 },
  tablet: { trackHeight: 40, inset: 5, width: 240, gap: 14 },
}

const useStyles = createStyles(({ isPhone }) => {
  const { trackHeight, inset, width, gap } = BAR[isPhone ? 'phone' : 'tablet']
  return {
    header: { flexDirection: 'row', alignItems: 'center', marginBottom: isPhone ? 12 : 19 },
    logo: { marginHorizontal: 8 },
    track: {
      flexShrink: 1,
      width,
      height: trackHeight,
      marginStart: 'auto',
      marginEnd: gap,
      overflow: 'hidden',
      borderRadius: trackHeight / 2,
      borderWidth: 1,
      borderColor: withAlpha(colors.white, 0.14),
      backgroundColor: withAlpha(colors.white, 0.08),
    },
    alertTrack: {
      borderColor: withAlpha(colors.rose600, 0.5),
      backgroundColor: withAlpha(colors.rose600, 0.16),
    },
    fill: { overflow: 'hidden', borderRadius: trackHeight / 2 - inset - 1 },
    fillPlace: { position: 'absolute', top: inset, start: inset },
    clockLine: {
      position: 'absolute',
      top: 0,
      bottom: 0,
      start: isPhone ? 8 : 14,
      end: isPhone ? 8 : 14,
      alignItems: 'flex-end',
      justifyContent: 'center',
    },
    clock: {
      color: colors.white,
      fontFamily: fonts.title,
      fontSize: isPhone ? 17 : 19,
      lineHeight: isPhone ? 21 : 23,
      fontVariant: ['tabular-nums'],
    },
  }
})
