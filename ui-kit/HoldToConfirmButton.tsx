import { memo, useState } from 'react'
import { View } from 'react-native'
import Animated, {
  ReduceMotion,
  useAnimatedStyle,
  useSharedValue,
  withSequence,
  withSpring,
  withTiming,
} from 'react-native-reanimated'
import { scheduleOnRN } from 'react-native-worklets'
import { colors, fonts, withAlpha } from '@/core/palette'
import { isByFinger } from '@/platform/tap'
import { useIsRTL } from '@/services/language/direction'
import { HapticFeedbackType, useVibration } from '@/services/vibration'
import { FitText } from './FitText'
import { GradientView } from './GradientView'
import { Pressable } from './Pressable'
import { createStyles } from './theme'
import { usePressFeedback } from './usePressFeedback'

// The fill is a time limit, not an ornament: it takes as long with reduced motion.
const FILL = { duration: 600, reduceMotion: ReduceMotion.Never }
const DRAIN = { duration: 280 }
/** So far it fills even at a tap, which shows that holding does more. */
const TAP_FILL = 0.3
const TAP_FILL_MS = 120
const POP_SCALE = 1.06
const POP_MS = 110
const POP_SPRING = { damping: 9, stiffness: 320, mass: 1 }
const FILL_COLORS = [colors.pink700, colors.rose600, colors.orange200]

interface HoldToConfirmButtonProps {
  title: string
  /** Called once for each hold that fills the button. */
  onComplete: () => void
}

/** A button for what must not happen by accident: it has to be held until it is full. */
export const HoldToConfirmButton = memo(function HoldToConfirmButton({
  title,
  onComplete,
}: HoldToConfirmButtonProps) {
  const styles = useStyles()
  const isRTL = useIsRTL()
  const { triggerVibration } = useVibration()
  const press = usePressFeedback()
  const [width, setWidth] = useState(0)
  const progress = useSharedValue(0)
  const pop = useSharedValue(1)

  const complete = () => {
    triggerVibration(HapticFeedbackType.Success)
    onComplete()
  }

  const startFilling = () => {
    triggerVibration()
    press.onPressIn()
    progress.set(
      withTiming(1, FILL, (finished) => {
        if (!finished) return
        pop.set(
          withSequence(withTiming(POP_SCALE, { duration: POP_MS }), withSpring(1, POP_SPRING)),
        )
        scheduleOnRN(complete)
      }),
    )
  }

  const drain = () => {
    press.onPressOut()
    const empty = withTiming(0, DRAIN)
    const tapped = { duration: TAP_FILL_MS, reduceMotion: ReduceMotion.Never }
    progress.set(
      progress.get() < TAP_FILL ? withSequence(withTiming(TAP_FILL, tapped), empty) : empty,
    )
  }

  const bodyMotion = useAnimatedStyle(() => ({
    transform: [{ scale: press.scale.get() * pop.get() }],
  }))
  const fillMotion = useAnimatedStyle(() => ({ width: progress.get() * width }), [width])

  return (
    <Pressable
      role="button"
      aria-label={title}
      // A screen reader's user presses without holding, and never by accident.
      accessibilityActions={[{ name: 'activate' }]}
      onAccessibilityAction={complete}
      // So do keys, and screen readers in browsers.
      onPress={({ nativeEvent }) => {
        if (!isByFinger(nativeEvent)) complete()
      }}
      onPressIn={startFilling}
      onPressOut={drain}
      // Android's browsers open a menu over what is held, and end the press, unless it has one of these.
      onLongPress={() => {}}
      onLayout={(event) => setWidth(event.nativeEvent.layout.width)}
      style={styles.touchArea}
    >
      <Animated.View style={[styles.body, bodyMotion]}>
        <Animated.View style={[styles.fill, fillMotion]}>
          <GradientView
            gradient={{ colors: FILL_COLORS, direction: isRTL ? 270 : 90 }}
            style={[styles.fillGradient, { width: Math.max(0, width - 2) }]}
          />
        </Animated.View>
        <View style={styles.labelLine}>
          <FitText style={styles.label}>{title}</FitText>
        </View>
      </Animated.View>
    </Pressable>
  )
})

const useStyles = createStyles(({ isPhone }) => {
  const radius = isPhone ? 25 : 28
  return {
    touchArea: { width: '100%', height: isPhone ? 50 : 56, borderRadius: radius },
    body: {
      flex: 1,
      justifyContent: 'center',
      overflow: 'hidden',
      borderRadius: radius,
      borderWidth: 1,
      borderColor: withAlpha(colors.white, 0.14),
      backgroundColor: withAlpha(colors.white, 0.09),
    },
    fill: { position: 'absolute', start: 0, top: 0, bottom: 0, overflow: 'hidden' },
    fillGradient: {
      height: '100%',
      borderTopStartRadius: radius - 1,
      borderBottomStartRadius: radius - 1,
    },
    labelLine: { paddingHorizontal: 12, marginBottom: 4 },
    label: {
      // Selecting the word would end the hold too.
      userSelect: 'none',
      color: colors.white,
      fontFamily: fonts.title,
      fontSize: isPhone ? 19 : 23,
      textAlign: 'center',
    },
  }
})
