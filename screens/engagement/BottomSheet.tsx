import type { ReactNode } from 'react'
import { Modal, type StyleProp, View, type ViewStyle } from 'react-native'
import Animated, { type AnimatedStyle, useAnimatedStyle } from 'react-native-reanimated'
import { colors } from '@/core/palette'
import { Backdrop } from '@/ui-kit/Backdrop'
import { createStyles } from '@/ui-kit/theme'
import { useBackKey } from '@/ui-kit/useBackKey'
import { useModalAnimation } from '@/ui-kit/useModalAnimation'

/** The motion of a sheet and its backdrop. */
export function useSheetMotion(visible: boolean, onClose: () => void) {
  const { slideAnim, fadeAnim, handleClose } = useModalAnimation(visible, onClose)
  const backdropStyle = useAnimatedStyle(() => ({ opacity: fadeAnim.get() }))
  const sheetStyle = useAnimatedStyle(() => ({ transform: [{ translateY: slideAnim.get() }] }))
  return { backdropStyle, sheetStyle, handleClose }
}

interface BottomSheetProps {
  visible: boolean
  backdropStyle: AnimatedStyle<ViewStyle>
  sheetStyle: AnimatedStyle<ViewStyle>
  /** The tap beside the sheet and the back key. */
  onRequestClose: () => void
  backdropOpacity: number
  radius: number
  style?: StyleProp<ViewStyle>
  children: ReactNode
}

/** A night-dark sheet that rises from the lower edge over the dimmed screen. */
export function BottomSheet({
  visible,
  backdropStyle,
  sheetStyle,
  onRequestClose,
  backdropOpacity,
  radius,
  style,
  children,
}: BottomSheetProps) {
  const styles = useStyles()
  useBackKey(onRequestClose, visible)
  return (
    <Modal
      visible={visible}
      transparent
      animationType="none"
      statusBarTranslucent
      navigationBarTranslucent
      onRequestClose={onRequestClose}
    >
      <View style={styles.window}>
        <Backdrop opacity={backdropOpacity} style={backdropStyle} onPress={onRequestClose} />
        <Animated.View
          style={[
            styles.sheet,
            { borderTopStartRadius: radius, borderTopEndRadius: radius },
            style,
            sheetStyle,
          ]}
        >
          {children}
        </Animated.View>
      </View>
    </Modal>
  )
}

const useStyles = createStyles(() => ({
  window: { flex: 1, justifyContent: 'flex-end', overflow: 'hidden' },
  sheet: { maxHeight: '100%', backgroundColor: colors.violet950, overflow: 'hidden' },
}))
