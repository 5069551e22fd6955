import { useTranslation } from 'react-i18next'
import { fonts } from '@/core/palette'
import { useVibration } from '@/services/vibration'
import { AnimatedPressable } from '@/ui-kit/AnimatedPressable'
import { FitText } from '@/ui-kit/FitText'
import { QrScanIcon } from '@/ui-kit/icons'
import { createStyles, useTheme } from '@/ui-kit/theme'
import { BUTTON_PRESS_FEEDBACK, usePressFeedback } from '@/ui-kit/usePressFeedback'

export function ScanButton({ disabled, onPress }: { disabled: boolean; onPress: () => void }) {
  const { t } = useTranslation()
  const { colors, isPhone } = useTheme()
  const styles = useStyles()
  const { triggerVibration } = useVibration()
  const press = usePressFeedback(BUTTON_PRESS_FEEDBACK)
  return (
    <AnimatedPressable
      role="button"
      disabled={disabled}
      onPress={onPress}
      onPressIn={() => {
        triggerVibration()
        press.onPressIn()
      }}
      onPressOut={press.onPressOut}
      style={[styles.button, press.animatedStyle]}
    >
      <QrScanIcon size={isPhone ? 24 : 28} color={colors.violet900} />
      <FitText style={styles.label}>{t('online.scan_qr_code')}</FitText>
    </AnimatedPressable>
  )
}

const useStyles = createStyles(({ colors, isPhone }) => ({
  button: {
    height: isPhone ? 52 : 60,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 10,
    paddingHorizontal: 20,
    borderRadius: 30,
    backgroundColor: colors.white,
  },
  label: {
    flexShrink: 1,
    color: colors.violet900,
    fontFamily: fonts.title,
    fontSize: isPhone ? 18 : 22,
  },
}))
