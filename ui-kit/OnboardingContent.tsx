import type { ReactNode } from 'react'
import { type GestureResponderEvent, View } from 'react-native'
import { fonts, headingShadow, withAlpha } from '@/core/palette'
import { inFullLines } from './letters'
import { PrimaryButton } from './PrimaryButton'
import { RoomForPicture } from './RoomForPicture'
import { useStageSize } from './stageSize'
import { Text } from './Text'
import { createStyles } from './theme'

/** The texts bring their own line breaks, which fit from this width on, and no larger letters. */
const FULL_SIZE_WIDTH = 390
/** Below this height, as between the bars of a phone's browser, the picture gets the space around. */
const ROOMY_HEIGHT = 740

interface OnboardingContentProps {
  renderImage: () => ReactNode
  title: string
  description: string
  buttonText: string
  onButtonPress: (event: GestureResponderEvent) => void
}

/** One page of the first start: a picture, what it says, and the way on. */
export function OnboardingContent({
  renderImage,
  title,
  description,
  buttonText,
  onButtonPress,
}: OnboardingContentProps) {
  const styles = useStyles()
  const { width, height } = useStageSize()
  const isShort = height < ROOMY_HEIGHT
  const scale = Math.min(1, width / FULL_SIZE_WIDTH)
  const scaled = ({ fontSize, lineHeight }: { fontSize: number; lineHeight: number }) => ({
    fontSize: fontSize * scale,
    lineHeight: lineHeight * scale,
  })
  return (
    <View style={styles.page}>
      <RoomForPicture style={[styles.picture, isShort && { marginTop: 24 }]}>
        {renderImage()}
      </RoomForPicture>
      <View style={[styles.texts, isShort && { gap: 14 }]}>
        <Text role="heading" style={[styles.title, scaled(styles.title)]}>
          {title}
        </Text>
        <Text style={[styles.description, scaled(styles.description)]}>
          {inFullLines(description)}
        </Text>
      </View>
      <View style={[styles.button, isShort && { paddingTop: 24, paddingBottom: 32 }]}>
        <PrimaryButton title={buttonText} onPress={onButtonPress} />
      </View>
    </View>
  )
}

const useStyles = createStyles(({ colors, isPhone }) => ({
  page: { flex: 1 },
  picture: { marginTop: 60, alignItems: 'center', justifyContent: 'center' },
  texts: { alignItems: 'center', paddingHorizontal: 20, gap: 30 },
  title: {
    color: colors.white,
    fontFamily: fonts.title,
    fontSize: isPhone ? 36 : 44,
    lineHeight: isPhone ? 46 : 56,
    textAlign: 'center',
    ...headingShadow(withAlpha(colors.black, 0.35)),
  },
  description: {
    color: colors.white,
    fontFamily: fonts.semiBold,
    fontSize: isPhone ? 20 : 24,
    lineHeight: isPhone ? 28 : 32,
    letterSpacing: -0.6,
    textAlign: 'center',
  },
  button: {
    alignItems: 'center',
    paddingTop: isPhone ? 40 : 50,
    paddingBottom: isPhone ? 60 : 100,
  },
}))
