import type { GestureResponderEvent } from 'react-native'
import { CTA_GRADIENT, CTA_RIM_GRADIENT, colors, fonts } from '@/core/palette'
import { HapticFeedbackType, useVibration } from '@/services/vibration'
import { AnimatedPressable } from './AnimatedPressable'
import { FitText } from './FitText'
import { GradientView } from './GradientView'
import { gradientStyle } from './gradientStyle'
import { shadow } from './shadow'
import { createStyles } from './theme'
import { BUTTON_PRESS_FEEDBACK, usePressFeedback } from './usePressFeedback'

const RIM_WIDTH = 3

interface GradientButtonProps {
  title: string
  onPress: (event: GestureResponderEvent) => void
}

/** The most festive call to action: a pink and orange pill as wide as its container. */
export function GradientButton({ title, onPress }: GradientButtonProps) {
  const styles = useStyles()
  const { triggerVibration } = useVibration()
  const press = usePressFeedback(BUTTON_PRESS_FEEDBACK)
  return (
    <AnimatedPressable
      role="button"
      aria-label={title}
      onPress={(event) => {
        triggerVibration(HapticFeedbackType.Medium)
        onPress(event)
      }}
      onPressIn={press.onPressIn}
      onPressOut={press.onPressOut}
      style={[styles.rim, gradientStyle({ colors: CTA_RIM_GRADIENT }), press.animatedStyle]}
    >
      <GradientView gradient={{ colors: CTA_GRADIENT, direction: 'right' }} style={styles.face}>
        <FitText style={styles.label}>{title}</FitText>
      </GradientView>
    </AnimatedPressable>
  )
}

const useStyles = createStyles(({ isPhone }) => ({
  rim: {
    width: '100%',
    padding: RIM_WIDTH,
    borderRadius: (isPhone ? 30 : 36) + RIM_WIDTH,
    ...shadow(colors.black, 6, 6, 0.25),
  },
  face: {
    height: 54,
    paddingHorizontal: 20,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: isPhone ? 30 : 36,
  },
  label: { color: colors.white, fontFamily: fonts.title, fontSize: 22, lineHeight: 24 },
}))
