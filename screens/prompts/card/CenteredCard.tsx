import type { ReactNode } from 'react'
import type { ViewStyle } from 'react-native'
import Animated, { type AnimatedStyle, type SharedValue } from 'react-native-reanimated'
import { colors } from '@/core/palette'
import { ModalCloseButton } from '@/ui-kit'
import { CardScroll } from '@/ui-kit/CardScroll'
import { Overlay } from '@/ui-kit/Overlay'
import { shadow } from '@/ui-kit/shadow'
import { createStyles } from '@/ui-kit/theme'

interface CenteredCardProps {
  visible: boolean
  title: string
  width: number
  fade: SharedValue<number>
  cardStyle: AnimatedStyle<ViewStyle>
  /** Without it the card can't be closed. */
  onClose?: () => void
  children: ReactNode
}

/** A card that comes by itself, in the middle of the dimmed screen. A tap beside it does nothing. */
export function CenteredCard({
  width,
  cardStyle,
  onClose,
  children,
  ...overlay
}: CenteredCardProps) {
  const styles = useStyles()
  return (
    <Overlay
      {...overlay}
      opensByItself
      onClose={() => onClose?.()}
      closesOnTap={false}
      style={styles.window}
    >
      <Animated.View style={[styles.card, { width }, cardStyle]}>
        {onClose && <ModalCloseButton card onPress={onClose} />}
        <CardScroll contentContainerStyle={styles.content}>{children}</CardScroll>
      </Animated.View>
    </Overlay>
  )
}

const useStyles = createStyles(({ isPhone }) => ({
  window: { alignItems: 'center', justifyContent: 'center' },
  card: {
    maxHeight: '100%',
    borderRadius: 36,
    backgroundColor: colors.violet900,
    ...shadow(colors.black, 8, 12, 0.3),
  },
  content: {
    alignItems: 'center',
    padding: isPhone ? 24 : 32,
    paddingTop: isPhone ? 32 : 40,
  },
}))
