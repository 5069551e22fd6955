import type { ReactNode } from 'react'
import { Modal, Pressable, type StyleProp, View, type ViewStyle } from 'react-native'
import Animated, { type AnimatedStyle, useAnimatedStyle } from 'react-native-reanimated'
import { colors, withAlpha } from '@/core/palette'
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
        <Animated.View style={[styles.backdrop, backdropStyle]}>
          {/* Screen readers close the sheet with its own button. */}
          <Pressable
            accessible={false}
            tabIndex={-1}
            onPress={onRequestClose}
            style={{ flex: 1, backgroundColor: withAlpha(colors.black, backdropOpacity) }}
          />
        </Animated.View>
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
  backdrop: { position: 'absolute', inset: 0 },
  sheet: { maxHeight: '100%', backgroundColor: colors.violet950, overflow: 'hidden' },
}))
