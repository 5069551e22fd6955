import { View } from 'react-native'
import { fonts, withAlpha } from '@/core/palette'
import { useVibration } from '@/services/vibration'
import { DashedBorder, PlusIcon } from '@/ui-kit'
import { AnimatedPressable } from '@/ui-kit/AnimatedPressable'
import { Text } from '@/ui-kit/Text'
import { createStyles, useTheme } from '@/ui-kit/theme'
import { BUTTON_PRESS_FEEDBACK, usePressFeedback } from '@/ui-kit/usePressFeedback'

interface AddPlayerButtonProps {
  label: string
  onPress: () => void
}

export function AddPlayerButton({ label, onPress }: AddPlayerButtonProps) {
  const { isPhone } = useTheme()
  const styles = useStyles()
  const { triggerVibration } = useVibration()
  const press = usePressFeedback(BUTTON_PRESS_FEEDBACK)
  return (
    <AnimatedPressable
      hearsEveryTap
      role="button"
      onPress={() => {
        triggerVibration()
        onPress()
      }}
      onPressIn={press.onPressIn}
      onPressOut={press.onPressOut}
      style={[styles.button, press.animatedStyle]}
    >
      <DashedBorder radius={isPhone ? 30 : 35} strokeWidth={1} dashArray="6,6" />
      <View style={styles.plus}>
        <PlusIcon size={isPhone ? 15 : 18} />
      </View>
      <Text style={styles.label}>{label}</Text>
    </AnimatedPressable>
  )
}

const useStyles = createStyles(({ colors, isPhone }) => ({
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 12,
    height: isPhone ? 64 : 70,
    borderRadius: isPhone ? 30 : 35,
    backgroundColor: withAlpha(colors.violet950, 0.62),
  },
  plus: {
    width: isPhone ? 32 : 38,
    height: isPhone ? 32 : 38,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 19,
    backgroundColor: withAlpha(colors.white, 0.18),
  },
  label: { color: colors.white, fontFamily: fonts.title, fontSize: isPhone ? 21 : 26 },
}))
