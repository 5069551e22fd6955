import type { ReactNode } from 'react'
import { View } from 'react-native'
import { fonts } from '@/core/palette'
import { CardScroll } from './CardScroll'
import { inFullLines } from './letters'
import { Overlay } from './Overlay'
import { shadow } from './shadow'
import { Text } from './Text'
import { createStyles } from './theme'

interface ModalCardProps {
  visible: boolean
  title: string
  message?: string
  /** Large for a question that interrupts a game. */
  size?: 'medium' | 'large'
  opensByItself?: boolean
  onClose: () => void
  /** The controls under the message. */
  children?: ReactNode
}

/** A centred card over the dimmed screen. */
export function ModalCard({
  visible,
  title,
  message,
  size = 'medium',
  opensByItself,
  onClose,
  children,
}: ModalCardProps) {
  const styles = useStyles()
  return (
    <Overlay
      visible={visible}
      title={title}
      opensByItself={opensByItself}
      onClose={onClose}
      dim={0.5}
      style={styles.window}
    >
      <View style={styles.card}>
        <CardScroll>
          <Text role="heading" style={[styles.title, size === 'large' && styles.largeTitle]}>
            {title}
          </Text>
          {message ? (
            <Text style={[styles.message, size === 'large' && styles.largeMessage]}>
              {inFullLines(message)}
            </Text>
          ) : null}
        </CardScroll>
        {children}
      </View>
    </Overlay>
  )
}

const useStyles = createStyles(({ colors, isPhone }) => ({
  window: { alignItems: 'center', justifyContent: 'center', padding: 36 },
  card: {
    maxWidth: 460,
    maxHeight: '100%',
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
