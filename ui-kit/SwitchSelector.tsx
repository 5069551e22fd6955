import { useEffect } from 'react'
import Animated, {
  interpolateColor,
  useAnimatedStyle,
  useSharedValue,
  withSpring,
} from 'react-native-reanimated'
import { colors, withAlpha } from '@/core/palette'
import { useIsRTL } from '@/services/language/direction'
import { useVibration } from '@/services/vibration'
import { Pressable } from './Pressable'
import { shadow } from './shadow'
import { TouchSlop } from './TouchSlop'
import { useTheme } from './theme'
import { usePressFeedback } from './usePressFeedback'

const SIZES = {
  regular: {
    phone: { track: [88, 34], thumb: [44, 30], inset: 2 },
    tablet: { track: [100, 38], thumb: [50, 34], inset: 2 },
  },
  compact: {
    phone: { track: [60, 30], thumb: [34, 24], inset: 3 },
    tablet: { track: [68, 34], thumb: [38, 28], inset: 3 },
  },
} as const
const TOUCH_SLOP = 8
const SLIDE = { damping: 22, stiffness: 240, mass: 1 }
const TRACK_OFF = withAlpha(colors.white, 0.3)
const TRACK_ON = colors.amber600
const THUMB_SHADOW = shadow(colors.black, 2, 3, 0.25)

interface SwitchSelectorProps {
  enabled: boolean
  /** Receives the state that the player asks for. */
  onToggle: (enabled: boolean) => void
  compact?: boolean
  /** What the switch decides, for screen readers. */
  label?: string
}

/** An on/off switch. It moves when its owner passes the new state. */
export function SwitchSelector({ enabled, onToggle, compact = false, label }: SwitchSelectorProps) {
  const { isPhone } = useTheme()
  const isRTL = useIsRTL()
  const { triggerVibration } = useVibration()
  const { scale, onPressIn, onPressOut } = usePressFeedback({ pressedScale: 1.12 })
  const progress = useSharedValue(enabled ? 1 : 0)
  useEffect(() => {
    progress.set(withSpring(enabled ? 1 : 0, SLIDE))
  }, [enabled, progress])

  const { track, thumb, inset } =
    SIZES[compact ? 'compact' : 'regular'][isPhone ? 'phone' : 'tablet']
  const [trackWidth, trackHeight] = track
  const [thumbWidth, thumbHeight] = thumb
  const travel = (trackWidth - thumbWidth - 2 * inset) * (isRTL ? -1 : 1)
  const trackMotion = useAnimatedStyle(() => ({
    backgroundColor: interpolateColor(progress.get(), [0, 1], [TRACK_OFF, TRACK_ON]),
  }))
  const thumbMotion = useAnimatedStyle(
    () => ({ transform: [{ translateX: progress.get() * travel }, { scale: scale.get() }] }),
    [travel],
  )

  return (
    <Pressable
      role="switch"
      aria-label={label}
      aria-checked={enabled}
      hitSlop={TOUCH_SLOP}
      hearsEveryTap
      onPress={() => {
        triggerVibration()
        onToggle(!enabled)
      }}
      onPressIn={onPressIn}
      onPressOut={onPressOut}
      style={{ borderRadius: trackHeight / 2 }}
    >
      <TouchSlop size={TOUCH_SLOP} />
      <Animated.View
        style={[
          {
            width: trackWidth,
            height: trackHeight,
            borderRadius: trackHeight / 2,
            paddingHorizontal: inset,
            alignItems: 'flex-start',
            justifyContent: 'center',
          },
          trackMotion,
        ]}
      >
        <Animated.View
          style={[
            {
              width: thumbWidth,
              height: thumbHeight,
              borderRadius: thumbHeight / 2,
              backgroundColor: colors.white,
            },
            THUMB_SHADOW,
            thumbMotion,
          ]}
        />
      </Animated.View>
    </Pressable>
  )
}
