import { useCallback } from 'react'
import { useTranslation } from 'react-i18next'
import { View, type ViewStyle } from 'react-native'
import Animated, {
  type AnimatedStyle,
  ReduceMotion,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withSequence,
  withTiming,
} from 'react-native-reanimated'
import { colors, fonts, withAlpha } from '@/core/palette'
import { HandDrawIcon } from '@/ui-kit'
import { Text } from '@/ui-kit/Text'
import { createStyles, useTheme } from '@/ui-kit/theme'

// With reduced motion it has to stand as long: nothing else says who begins.
const FADE_IN = { duration: 300, reduceMotion: ReduceMotion.Never }
const HOLD_MS = 2300
const FADE_OUT = { duration: 400, reduceMotion: ReduceMotion.Never }
const DISMISS = { duration: 200 }

export function useStartToast() {
  const opacity = useSharedValue(0)
  const toastStyle = useAnimatedStyle(() => ({ opacity: opacity.get() }))
  const playToast = useCallback(
    () =>
      opacity.set(
        withSequence(
          withTiming(1, FADE_IN),
          withDelay(HOLD_MS, withTiming(0, FADE_OUT), ReduceMotion.Never),
        ),
      ),
    [opacity],
  )
  const dismissToast = useCallback(() => opacity.set(withTiming(0, DISMISS)), [opacity])
  return { toastStyle, playToast, dismissToast }
}

interface StartToastProps {
  name: string
  subtitle: string
  /** The opacity of `useStartToast`. */
  style: AnimatedStyle<ViewStyle>
}

/** Says over the empty paper who begins, and with what. One can draw right through it. */
export function StartToast({ name, subtitle, style }: StartToastProps) {
  const { t } = useTranslation()
  const { isPhone, isShort, isLow } = useTheme()
  // There the paper is no larger than the card.
  const grows = !isShort
  const styles = useStyles()
  return (
    <View style={styles.layer}>
      <Animated.View style={[styles.card, style]}>
        {!isLow && <HandDrawIcon size={isPhone ? 50 : 60} />}
        <Text allowFontScaling={grows} style={styles.title}>
          {t('drawing.starts', { name })}
        </Text>
        <Text allowFontScaling={grows} style={styles.subtitle}>
          {subtitle}
        </Text>
      </Animated.View>
    </View>
  )
}

const useStyles = createStyles(({ isPhone }) => ({
  layer: {
    position: 'absolute',
    inset: 0,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'none',
  },
  card: {
    maxWidth: isPhone ? 260 : 320,
    alignItems: 'center',
    gap: 8,
    paddingVertical: 22,
    paddingHorizontal: 24,
    borderRadius: 28,
    backgroundColor: withAlpha(colors.violet980, 0.7),
  },
  title: {
    color: colors.white,
    fontFamily: fonts.title,
    fontSize: isPhone ? 24 : 28,
    textAlign: 'center',
  },
  subtitle: {
    color: withAlpha(colors.white, 0.8),
    fontFamily: fonts.semiBold,
    fontSize: isPhone ? 14 : 16,
    lineHeight: isPhone ? 19 : 22,
    textAlign: 'center',
  },
}))
