import type { ReactNode } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'
import Animated from 'react-native-reanimated'
import { colors } from '@/core/palette'
import { Overlay, type OverlayProps } from './Overlay'
import { createStyles } from './theme'
import type { ModalAnimation } from './useModalAnimation'

interface BottomSheetProps
  extends Pick<OverlayProps, 'visible' | 'title' | 'onClose' | 'opensByItself' | 'dim'> {
  motion: Pick<ModalAnimation, 'fadeAnim' | 'slideStyle'>
  radius: number
  style?: StyleProp<ViewStyle>
  children: ReactNode
}

/** A night-dark sheet that rises from the lower edge over the dimmed screen. */
export function BottomSheet({ motion, radius, style, children, ...overlay }: BottomSheetProps) {
  const styles = useStyles()
  return (
    <Overlay {...overlay} fade={motion.fadeAnim} style={styles.window}>
      <Animated.View
        style={[
          styles.sheet,
          { borderTopStartRadius: radius, borderTopEndRadius: radius },
          style,
          motion.slideStyle,
        ]}
      >
        {children}
      </Animated.View>
    </Overlay>
  )
}

const useStyles = createStyles(() => ({
  window: { justifyContent: 'flex-end', overflow: 'hidden' },
  sheet: { maxHeight: '100%', backgroundColor: colors.violet950, overflow: 'hidden' },
}))
