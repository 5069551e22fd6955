import type { ReactNode } from 'react'
import { Modal, View, type ViewStyle } from 'react-native'
import Animated, { type AnimatedStyle } from 'react-native-reanimated'
import { colors, withAlpha } from '@/core/palette'
import { ModalCloseButton } from '@/ui-kit'
import { shadow } from '@/ui-kit/shadow'
import { createStyles } from '@/ui-kit/theme'
import { useBackKey } from '@/ui-kit/useBackKey'

interface CenteredCardProps {
  visible: boolean
  width: number
  backdropStyle: AnimatedStyle<ViewStyle>
  cardStyle: AnimatedStyle<ViewStyle>
  /** Without it the card can't be closed. */
  onClose?: () => void
  children: ReactNode
}

/** A card in the middle of the dimmed screen. A tap beside it does nothing. */
export function CenteredCard({
  visible,
  width,
  backdropStyle,
  cardStyle,
  onClose,
  children,
}: CenteredCardProps) {
  const styles = useStyles()
  const close = () => onClose?.()
  useBackKey(close, visible)
  return (
    <Modal
      visible={visible}
      transparent
      animationType="none"
      statusBarTranslucent
      navigationBarTranslucent
      onRequestClose={close}
    >
      <View style={styles.window}>
        <Animated.View style={[styles.backdrop, backdropStyle]} />
        <Animated.View style={[styles.card, { width }, cardStyle]}>
          {onClose && <ModalCloseButton card onPress={onClose} />}
          {children}
        </Animated.View>
      </View>
    </Modal>
  )
}

const useStyles = createStyles(({ isPhone }) => ({
  window: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  backdrop: { position: 'absolute', inset: 0, backgroundColor: withAlpha(colors.black, 0.6) },
  card: {
    alignItems: 'center',
    padding: isPhone ? 24 : 32,
    paddingTop: isPhone ? 32 : 40,
    borderRadius: 36,
    backgroundColor: colors.violet900,
    ...shadow(colors.black, 8, 12, 0.3),
  },
}))
