import type { ReactNode } from 'react'
import { Modal, Pressable, Text, View } from 'react-native'
import { fonts, withAlpha } from '@/core/palette'
import { shadow } from './shadow'
import { createStyles } from './theme'

export interface ModalCardProps {
  visible: boolean
  title: string
  message?: string
  /** Large for a question that interrupts a game. */
  size?: 'medium' | 'large'
  onRequestClose: () => void
  /** The controls under the message. */
  children?: ReactNode
}

/** A centred card over the dimmed screen. */
export function ModalCard({
  visible,
  title,
  message,
  size = 'medium',
  onRequestClose,
  children,
}: ModalCardProps) {
  const styles = useStyles()
  return (
    <Modal
      visible={visible}
      transparent={true}
      animationType="fade"
      statusBarTranslucent={true}
      navigationBarTranslucent={true}
      hardwareAccelerated={true}
      onRequestClose={onRequestClose}
    >
      <View style={styles.window}>
        {/* Screen readers close the card with its own button. */}
        <Pressable
          accessible={false}
          tabIndex={-1}
          onPress={onRequestClose}
          style={styles.backdrop}
        />
        <View style={styles.card}>
          <Text role="heading" style={[styles.title, size === 'large' && styles.largeTitle]}>
            {title}
          </Text>
          {message ? (
            <Text style={[styles.message, size === 'large' && styles.largeMessage]}>{message}</Text>
          ) : null}
          {children}
        </View>
      </View>
    </Modal>
  )
}

const useStyles = createStyles(({ colors, isPhone }) => ({
  window: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 36 },
  backdrop: { position: 'absolute', inset: 0, backgroundColor: withAlpha(colors.black, 0.5) },
  card: {
    maxWidth: 460,
    alignItems: 'center',
    padding: 32,
    borderRadius: 30,
    backgroundColor: colors.violet900,
    ...shadow(colors.black, 8, 8, 0.25),
  },
  title: {
    marginBottom: 16,
    color: colors.white,
    fontFamily: fonts.title,
    fontSize: isPhone ? 24 : 28,
    textAlign: 'center',
  },
  largeTitle: { fontSize: isPhone ? 28 : 30 },
  message: {
    marginBottom: 28,
    color: colors.white,
    fontFamily: fonts.semiBold,
    fontSize: isPhone ? 15 : 17,
    lineHeight: isPhone ? 21 : 24,
    textAlign: 'center',
  },
  largeMessage: { fontSize: isPhone ? 16 : 18, lineHeight: isPhone ? 22 : 26 },
}))
