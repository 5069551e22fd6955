import type { ReactNode } from 'react'
import { View } from 'react-native'
import { Gesture } from 'react-native-gesture-handler'
import Animated, {
  FadeIn,
  FadeOutUp,
  interpolate,
  useAnimatedStyle,
  useSharedValue,
  withSpring,
  withTiming,
} from 'react-native-reanimated'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { scheduleOnRN } from 'react-native-worklets'
import { fonts, withAlpha } from '@/core/palette'
import { GestureDetector } from '@/platform/GestureDetector'
import { lineLimit } from '@/ui-kit/letters'
import { shadow } from '@/ui-kit/shadow'
import { Text } from '@/ui-kit/Text'
import { createStyles } from '@/ui-kit/theme'
import { useAnnounced } from '@/ui-kit/useAnnounced'

const APPEARS = FadeIn.duration(200)
const LEAVES = FadeOutUp.duration(200)
const GONE_AT = -120
const SWIPE_DISTANCE = 24
/** Points a second. */
const FLING_SPEED = 500
const SWIPE_OUT = { duration: 150 }

interface ToastProps {
  message: string
  /** The message with its highlights. */
  children?: ReactNode
  leading?: ReactNode
  trailing?: ReactNode
  /** Lets the player swipe or tap the toast away; without it, it takes no touches. */
  onDismiss?: () => void
}

/** News at the top of the screen. */
export function Toast({ message, children = message, leading, trailing, onDismiss }: ToastProps) {
  const styles = useStyles()
  useAnnounced(message)
  const { top } = useSafeAreaInsets()
  const offset = useSharedValue(0)
  const drag = useAnimatedStyle(() => ({
    opacity: interpolate(offset.get(), [GONE_AT, 0], [0, 1], 'clamp'),
    transform: [{ translateY: offset.get() }],
  }))
  const dismiss = () => onDismiss?.()
  const slideOut = () => {
    'worklet'
    offset.set(withTiming(GONE_AT, SWIPE_OUT, () => scheduleOnRN(dismiss)))
  }
  const swipe = Gesture.Pan()
    .enabled(onDismiss !== undefined)
    .activeOffsetY([-10, 10])
    .onUpdate(({ translationY }) => {
      offset.set(Math.min(0, translationY))
    })
    .onEnd(({ translationY, velocityY }) => {
      if (translationY < -SWIPE_DISTANCE || velocityY < -FLING_SPEED) {
        slideOut()
      } else {
        offset.set(withSpring(0))
      }
    })
  // It lies over the way out of the room, perhaps for as long as the round lasts.
  const tap = Gesture.Tap()
    .enabled(onDismiss !== undefined)
    .onEnd(slideOut)

  return (
    <Animated.View
      entering={APPEARS}
      exiting={LEAVES}
      pointerEvents={onDismiss ? 'box-none' : 'none'}
      style={[styles.place, { top: top + 8 }]}
    >
      <GestureDetector gesture={Gesture.Race(swipe, tap)}>
        <Animated.View style={[styles.toast, drag]}>
          {leading}
          <View style={styles.message}>
            <Text numberOfLines={lineLimit(2)} style={styles.text}>
              {children}
            </Text>
          </View>
          {trailing}
        </Animated.View>
      </GestureDetector>
    </Animated.View>
  )
}

const useStyles = createStyles(({ colors, isPhone }) => ({
  place: { position: 'absolute', zIndex: 20, start: 16, end: 16, alignItems: 'center' },
  toast: {
    width: '100%',
    maxWidth: isPhone ? '100%' : 480,
    minHeight: isPhone ? 62 : 72,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingVertical: 10,
    paddingHorizontal: isPhone ? 14 : 16,
    borderRadius: 24,
    borderWidth: 1,
    borderColor: withAlpha(colors.white, 0.5),
    backgroundColor: colors.violet950,
    ...shadow(colors.black, 6, 10, 0.35),
  },
  message: { flex: 1 },
  text: {
    color: colors.white,
    fontFamily: fonts.semiBold,
    fontSize: isPhone ? 16 : 18,
    lineHeight: isPhone ? 22 : 24,
  },
}))
