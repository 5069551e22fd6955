import type { ReactNode } from 'react'
import { Modal, Pressable, type StyleProp, View, type ViewStyle } from 'react-native'
import Animated, { useAnimatedStyle } from 'react-native-reanimated'
import { colors, withAlpha } from '@/core/palette'
import { createStyles } from '@/ui-kit/theme'
import { useBackKey } from '@/ui-kit/useBackKey'
import type { ModalAnimation } from '@/ui-kit/useModalAnimation'

interface BottomSheetProps {
  visible: boolean
  motion: Pick<ModalAnimation, 'slideAnim' | 'fadeAnim'>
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
  motion: { slideAnim, fadeAnim },
  onRequestClose,
  backdropOpacity,
  radius,
  style,
  children,
}: BottomSheetProps) {
  const styles = useStyles()
  useBackKey(onRequestClose, visible)
  const backdrop = useAnimatedStyle(() => ({ opacity: fadeAnim.get() }))
  const slide = useAnimatedStyle(() => ({ transform: [{ translateY: slideAnim.get() }] }))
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
        <Animated.View style={[styles.backdrop, backdrop]}>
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
            slide,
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
  sheet: { backgroundColor: colors.violet950, overflow: 'hidden' },
}))
