import type { ReactNode } from 'react'
import { Image, type ImageSourcePropType, View } from 'react-native'
import Animated from 'react-native-reanimated'
import { fonts } from '@/core/palette'
import { ModalCloseButton, PrimaryButton } from '@/ui-kit'
import { BouncePressable } from '@/ui-kit/BouncePressable'
import { CardScroll } from '@/ui-kit/CardScroll'
import { FitText } from '@/ui-kit/FitText'
import { areLettersLarge } from '@/ui-kit/letters'
import { Overlay } from '@/ui-kit/Overlay'
import { shadow } from '@/ui-kit/shadow'
import { useStageSize } from '@/ui-kit/stageSize'
import { Text } from '@/ui-kit/Text'
import { createStyles, useTheme } from '@/ui-kit/theme'
import { useModalAnimation } from '@/ui-kit/useModalAnimation'

const TABLET_SCALE = 1.2
/** Leaves a low window room for a title of two lines. */
const LOW = { below: 600, scale: 0.85 }
/** A longer title, often one with a player's name, takes two lines rather than tiny letters. */
const LONGEST_ON_ONE_LINE = 24

/** Measures at phone size: the box in the card, and the picture in the box, which may overhang it. */
interface ImageLayout {
  readonly frameWidth: number
  readonly frameHeight: number
  readonly imageWidth: number
  readonly imageHeight: number
  readonly offsetX: number
  readonly offsetY: number
}

/** The picture looks out over the card's top edge. */
const PHONE_LAYOUT: ImageLayout = {
  frameWidth: 266,
  frameHeight: 163,
  imageWidth: 266,
  imageHeight: 283,
  offsetX: 0,
  offsetY: -72,
}
const TABLET_LAYOUT: ImageLayout = {
  frameWidth: 320,
  frameHeight: 196,
  imageWidth: 320,
  imageHeight: 340,
  offsetX: 0,
  offsetY: -86,
}

interface ImageConfirmModalProps {
  visible: boolean
  image: ImageSourcePropType
  imageLayout?: ImageLayout
  title: string
  message: string
  messageMaxWidth?: number
  /** Stands under the message. */
  badge?: ReactNode
  primaryLabel: string
  /** Called at once: the owner takes the card away. */
  onPrimary: () => void
  secondaryLabel?: string
  /** Without it the second button closes the card. */
  onSecondary?: () => void
  /** Called after the card has slid away. */
  onDismiss: () => void
}

/** A question on a card with a picture. */
export function ImageConfirmModal({
  visible,
  image,
  imageLayout,
  title,
  message,
  messageMaxWidth = 210,
  badge,
  primaryLabel,
  onPrimary,
  secondaryLabel,
  onSecondary,
  onDismiss,
}: ImageConfirmModalProps) {
  const { isPhone } = useTheme()
  const styles = useStyles()
  const { slideStyle, fadeAnim, handleClose } = useModalAnimation(visible, onDismiss)
  const close = () => handleClose()
  return (
    <Overlay visible={visible} title={title} onClose={close} fade={fadeAnim} style={styles.window}>
      <Animated.View style={[styles.card, slideStyle]}>
        <View style={styles.explanation}>
          <Illustration image={image} layout={imageLayout} />
          <CardScroll contentContainerStyle={styles.texts}>
            <FitText
              role="heading"
              lines={title.length > LONGEST_ON_ONE_LINE ? 2 : 1}
              minScale={0.6}
              style={styles.title}
            >
              {title}
            </FitText>
            <Text style={[styles.message, !areLettersLarge() && { maxWidth: messageMaxWidth }]}>
              {message}
            </Text>
            {badge}
          </CardScroll>
        </View>
        <View style={styles.buttons}>
          <PrimaryButton
            fullWidth
            size="small"
            variant="whiteOutline"
            title={primaryLabel}
            onPress={onPrimary}
          />
          {secondaryLabel !== undefined && (
            <BouncePressable onPress={onSecondary ?? close} style={styles.secondary}>
              <FitText style={styles.secondaryLabel}>{secondaryLabel}</FitText>
            </BouncePressable>
          )}
        </View>
        <ModalCloseButton
          top={isPhone ? 24 : 28}
          right={isPhone ? 24 : 28}
          size={isPhone ? 32 : 40}
          iconSize={isPhone ? 14 : 16}
          onPress={close}
        />
      </Animated.View>
    </Overlay>
  )
}

function Illustration({ image, layout }: { image: ImageSourcePropType; layout?: ImageLayout }) {
  const { isPhone } = useTheme()
  const { height } = useStageSize()
  const scale = height < LOW.below ? LOW.scale : layout && !isPhone ? TABLET_SCALE : 1
  const measures = layout ?? (isPhone ? PHONE_LAYOUT : TABLET_LAYOUT)
  const size = (points: number) => Math.round(points * scale)
  return (
    <View style={{ width: size(measures.frameWidth), height: size(measures.frameHeight) }}>
      <Image
        source={image}
        resizeMode="contain"
        style={{
          position: 'absolute',
          left: size(measures.offsetX),
          top: size(measures.offsetY),
          width: size(measures.imageWidth),
          height: size(measures.imageHeight),
        }}
      />
    </View>
  )
}

const useStyles = createStyles(({ colors, isPhone }) => ({
  window: { alignItems: 'center', justifyContent: 'center' },
  card: {
    width: isPhone ? 300 : 360,
    maxHeight: '100%',
    alignItems: 'center',
    gap: 26,
    padding: 17,
    borderRadius: 30,
    backgroundColor: colors.violet950,
    ...shadow(colors.black, 8, 12, 0.35),
  },
  explanation: { flexShrink: 1, alignItems: 'center', gap: 20, maxWidth: '100%' },
  texts: { alignItems: 'center', gap: 12 },
  title: {
    maxWidth: '100%',
    color: colors.white,
    fontFamily: fonts.title,
    fontSize: isPhone ? 28 : 32,
    lineHeight: isPhone ? 36 : 42,
    textAlign: 'center',
  },
  message: {
    color: colors.white,
    fontFamily: fonts.medium,
    fontSize: isPhone ? 16 : 18,
    lineHeight: isPhone ? 20 : 23,
    textAlign: 'center',
  },
  buttons: { alignSelf: 'stretch', gap: 6 },
  secondary: {
    height: isPhone ? 52 : 58,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 20,
    borderRadius: 30,
    backgroundColor: colors.gray600,
  },
  secondaryLabel: {
    marginTop: -4,
    color: colors.white,
    fontFamily: fonts.title,
    fontSize: isPhone ? 20 : 24,
    textAlign: 'center',
  },
}))
