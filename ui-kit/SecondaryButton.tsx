import type { GestureResponderEvent } from 'react-native'
import { type ColorToken, fonts } from '@/core/palette'
import { useVibration } from '@/services/vibration'
import { AnimatedPressable } from './AnimatedPressable'
import { FitText } from './FitText'
import { createStyles, useTheme } from './theme'
import { BUTTON_PRESS_FEEDBACK, usePressFeedback } from './usePressFeedback'

const DISABLED_OPACITY = 0.5

const METRICS = {
  small: {
    phone: { height: 54, width: 120, borderRadius: 24, fontSize: 20 },
    tablet: { height: 60, width: 130, borderRadius: 28, fontSize: 24 },
  },
  large: {
    phone: { height: 54, width: 240, borderRadius: 26, fontSize: 26 },
    tablet: { height: 60, width: 300, borderRadius: 30, fontSize: 30 },
  },
}

interface SecondaryButtonProps {
  onPress?: (event: GestureResponderEvent) => void
  title: string
  /** Color of outline and label. */
  variant?: ColorToken
  size?: 'small' | 'large'
  disabled?: boolean
}

/** An outlined button beside a filled one. */
export function SecondaryButton({
  onPress,
  title,
  variant = 'white',
  size = 'large',
  disabled = false,
}: SecondaryButtonProps) {
  const { colors, isPhone } = useTheme()
  const styles = useStyles()
  const { triggerVibration } = useVibration()
  const press = usePressFeedback({
    ...BUTTON_PRESS_FEEDBACK,
    restingOpacity: disabled ? DISABLED_OPACITY : 1,
  })
  const { fontSize, ...box } = METRICS[size][isPhone ? 'phone' : 'tablet']
  return (
    <AnimatedPressable
      role="button"
      aria-label={title}
      aria-disabled={disabled}
      disabled={disabled}
      onPress={onPress}
      onPressIn={() => {
        triggerVibration()
        press.onPressIn()
      }}
      onPressOut={press.onPressOut}
      style={[styles.body, box, { borderColor: colors[variant] }, press.animatedStyle]}
    >
      <FitText style={[styles.label, { fontSize, color: colors[variant] }]}>{title}</FitText>
    </AnimatedPressable>
  )
}

const useStyles = createStyles(() => ({
  body: {
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 10,
    borderWidth: 2,
  },
  label: { fontFamily: fonts.title, textAlign: 'center', marginBottom: 4 },
}))
