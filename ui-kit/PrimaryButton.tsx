import type { ReactNode } from 'react'
import { ActivityIndicator, type GestureResponderEvent, View } from 'react-native'
import Animated from 'react-native-reanimated'
import { colors, fonts, withAlpha } from '@/core/palette'
import { HapticFeedbackType, useVibration } from '@/services/vibration'
import { FitText } from './FitText'
import { Pressable } from './Pressable'
import { shadow } from './shadow'
import { createStyles, useTheme } from './theme'
import { BUTTON_PRESS_FEEDBACK, usePressFeedback } from './usePressFeedback'

export type PrimaryButtonVariant =
  'dark' | 'whiteOutline' | 'whiteRed' | 'whiteGreen' | 'black' | 'danger'
export type PrimaryButtonSize = 'small' | 'large'

interface PrimaryButtonProps {
  onPress?: (event: GestureResponderEvent) => void
  title: string
  variant?: PrimaryButtonVariant
  size?: PrimaryButtonSize
  disabled?: boolean
  loading?: boolean
  /** Stands beside the spinner while loading. */
  loadingTitle?: string
  fullWidth?: boolean
  /** Outer width, ring included. */
  width?: number
  trailingIcon?: ReactNode
  shadowColor?: string
}

const RING_WIDTH = 4
const BODY_RADIUS = 60
const DISABLED_OPACITY = 0.5

interface Look {
  readonly background: string
  readonly text: string
  readonly ring?: string
  readonly shadow: ReturnType<typeof shadow>
  readonly disabled?: { readonly background: string; readonly text: string }
}

const standardShadow = shadow(colors.black, 8, 6, 0.25)

const LOOKS: Record<PrimaryButtonVariant, Look> = {
  dark: { background: colors.violet900, text: colors.white, shadow: standardShadow },
  whiteOutline: {
    background: colors.white,
    ring: withAlpha(colors.black, 0.5),
    text: colors.violet900,
    shadow: shadow(colors.black, 4, 6, 0.25),
  },
  whiteRed: {
    background: colors.white,
    ring: colors.red900,
    text: colors.violet900,
    shadow: shadow(colors.red950, 12, 10, 0.42),
  },
  whiteGreen: {
    background: colors.white,
    ring: colors.green900,
    text: colors.violet900,
    shadow: shadow(colors.green900, 12, 10, 0.42),
  },
  black: {
    background: colors.black,
    text: colors.white,
    shadow: standardShadow,
    disabled: {
      background: withAlpha(colors.violet950, 0.5),
      text: withAlpha(colors.white, 0.5),
    },
  },
  danger: {
    background: colors.red400,
    text: colors.white,
    shadow: shadow(colors.black, 4, 9, 0.25),
  },
}

const METRICS = {
  small: {
    phone: { height: 54, width: 120, fontSize: 20 },
    tablet: { height: 60, width: 130, fontSize: 24 },
  },
  large: {
    phone: { height: 64, width: 251, fontSize: 24 },
    tablet: { height: 72, width: 308, fontSize: 28 },
  },
}

/** The pill-shaped call to action of a screen. */
export function PrimaryButton({
  onPress,
  title,
  variant = 'dark',
  size = 'large',
  disabled = false,
  loading = false,
  loadingTitle,
  fullWidth = false,
  width,
  trailingIcon,
  shadowColor,
}: PrimaryButtonProps) {
  const { isPhone } = useTheme()
  const styles = useStyles()
  const { triggerVibration } = useVibration()
  const look = LOOKS[variant]
  const disabledLook = disabled ? look.disabled : undefined
  const press = usePressFeedback({
    ...BUTTON_PRESS_FEEDBACK,
    restingOpacity: disabled && !look.disabled ? DISABLED_OPACITY : 1,
  })

  const metrics = METRICS[size][isPhone ? 'phone' : 'tablet']
  const ringWidth = look.ring ? RING_WIDTH : 0
  const bodyWidth = width === undefined ? metrics.width : width - 2 * ringWidth
  const textColor = disabledLook?.text ?? look.text
  const label = [styles.label, { fontSize: metrics.fontSize, color: textColor }]
  const castShadow = shadowColor ? shadow(shadowColor, 6, 5, 0.4) : look.shadow

  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={loading ? (loadingTitle ?? title) : title}
      aria-busy={loading}
      disabled={disabled}
      onPress={loading ? undefined : onPress}
      onPressIn={() => {
        if (loading) return
        triggerVibration(HapticFeedbackType.Medium)
        press.onPressIn()
      }}
      onPressOut={press.onPressOut}
      style={[styles.touchArea, fullWidth && styles.fullWidth]}
    >
      <Animated.View
        style={[
          styles.body,
          {
            height: metrics.height,
            margin: ringWidth,
            backgroundColor: disabledLook?.background ?? look.background,
          },
          fullWidth ? styles.fullWidthBody : { width: bodyWidth },
          !disabledLook && castShadow,
          press.animatedStyle,
        ]}
      >
        {look.ring && <View style={[styles.ring, { borderColor: look.ring }]} />}
        {loading ? (
          <>
            <ActivityIndicator color={textColor} />
            {loadingTitle ? <FitText style={label}>{loadingTitle}</FitText> : null}
          </>
        ) : (
          <>
            <FitText minScale={0.5} style={label}>
              {title}
            </FitText>
            {trailingIcon}
          </>
        )}
      </Animated.View>
    </Pressable>
  )
}

const useStyles = createStyles(() => ({
  touchArea: { borderRadius: BODY_RADIUS + RING_WIDTH },
  fullWidth: { width: '100%' },
  body: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    paddingHorizontal: 10,
    borderRadius: BODY_RADIUS,
  },
  fullWidthBody: { alignSelf: 'stretch', paddingHorizontal: 24 },
  ring: {
    position: 'absolute',
    inset: -RING_WIDTH,
    borderRadius: BODY_RADIUS + RING_WIDTH,
    borderWidth: RING_WIDTH,
    pointerEvents: 'none',
  },
  label: {
    flexShrink: 1,
    fontFamily: fonts.title,
    textAlign: 'center',
    marginTop: -4,
  },
}))
