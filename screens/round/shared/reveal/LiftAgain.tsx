import type { Ref } from 'react'
import { useTranslation } from 'react-i18next'
import { View } from 'react-native'
import { createStyles } from '@/ui-kit/theme'
import { liftWithoutFinger } from './liftWithoutFinger'

interface LiftAgainProps {
  ref: Ref<View>
  label?: string
  isUp: boolean
  onPress: () => void
}

/**
 * Lies over the arrow at the hem: there a key or a screen reader lifts the curtain once more. It comes
 * before the way on, which is then the next thing for whoever has just covered their secret.
 */
export function LiftAgain({ ref, label, isUp, onPress }: LiftAgainProps) {
  const { t } = useTranslation()
  const styles = useStyles()
  return (
    <View
      ref={ref}
      aria-label={label ?? t('role_reveal.swipe_up_instruction')}
      aria-expanded={isUp}
      {...liftWithoutFinger(onPress)}
      tabIndex={isUp ? -1 : 0}
      style={styles.handle}
    />
  )
}

const SIZE = 44
const ARROW = 20

const useStyles = createStyles(() => ({
  handle: {
    position: 'absolute',
    zIndex: 1,
    bottom: (ARROW - SIZE) / 2,
    alignSelf: 'center',
    width: SIZE,
    height: SIZE,
    borderRadius: SIZE / 2,
    cursor: 'auto',
  },
}))
