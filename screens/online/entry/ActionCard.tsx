import { Image, type ImageSourcePropType, View } from 'react-native'
import { fonts, headingShadow, withAlpha } from '@/core/palette'
import { useVibration } from '@/services/vibration'
import { AnimatedPressable } from '@/ui-kit/AnimatedPressable'
import { FitText } from '@/ui-kit/FitText'
import { GradientView } from '@/ui-kit/GradientView'
import { CircleArrowRightIcon } from '@/ui-kit/icons'
import { shadow } from '@/ui-kit/shadow'
import { useStageSize } from '@/ui-kit/stageSize'
import { createStyles, useTheme } from '@/ui-kit/theme'
import { usePressFeedback } from '@/ui-kit/usePressFeedback'

export interface ActionCardLook {
  /** From top to bottom. */
  readonly face: readonly [string, string]
  readonly rim: string
  readonly depth: string
}

/** On narrower screens the picture leaves more room to the texts. */
const NARROW_BELOW = 375

interface ActionCardProps {
  source: ImageSourcePropType
  /** From the card's start edge. */
  imageLeft: number
  title: string
  description: string
  look: ActionCardLook
  onPress: () => void
}

/** One of the two ways into a room. */
export function ActionCard({
  source,
  imageLeft,
  title,
  description,
  look,
  onPress,
}: ActionCardProps) {
  const { isPhone } = useTheme()
  const styles = useStyles()
  const { width } = useStageSize()
  const { triggerVibration } = useVibration()
  const press = usePressFeedback()
  return (
    <AnimatedPressable
      role="button"
      aria-label={`${title}. ${description}`}
      onPress={onPress}
      onPressIn={() => {
        triggerVibration()
        press.onPressIn()
      }}
      onPressOut={press.onPressOut}
      style={press.animatedStyle}
    >
      <GradientView
        gradient={{ colors: look.face }}
        style={[styles.card, { borderColor: look.rim }]}
      >
        <Image
          source={source}
          accessible={false}
          resizeMode="contain"
          style={[
            styles.picture,
            width < NARROW_BELOW ? styles.smallPicture : { marginStart: imageLeft },
          ]}
        />
        <View style={styles.texts}>
          <FitText lines={2} minScale={0.6} style={[styles.title, headingShadow(look.depth)]}>
            {title}
          </FitText>
          <FitText lines={3} minScale={0.8} style={styles.description}>
            {description}
          </FitText>
        </View>
        <CircleArrowRightIcon size={isPhone ? 32 : 38} />
      </GradientView>
    </AnimatedPressable>
  )
}

const useStyles = createStyles(({ colors, isPhone }) => ({
  card: {
    minHeight: isPhone ? 176 : 216,
    flexDirection: 'row',
    alignItems: 'center',
    gap: isPhone ? 10 : 20,
    paddingVertical: 12,
    paddingEnd: isPhone ? 14 : 24,
    borderWidth: 3,
    borderRadius: 34,
    ...shadow(colors.red950, 6, 8, 0.35),
  },
  picture: { width: isPhone ? 142 : 200, height: isPhone ? 128 : 180 },
  smallPicture: { width: 96, height: 87, marginStart: 8 },
  texts: { flex: 1, gap: 6 },
  title: {
    color: colors.white,
    fontFamily: fonts.title,
    fontSize: isPhone ? 24 : 32,
    lineHeight: isPhone ? 29 : 39,
  },
  description: {
    color: withAlpha(colors.white, 0.92),
    fontFamily: fonts.semiBold,
    fontSize: isPhone ? 14 : 18,
    lineHeight: isPhone ? 19 : 24,
  },
}))
