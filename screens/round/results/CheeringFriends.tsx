import { Image } from 'react-native'
import Animated, { FadeInDown } from 'react-native-reanimated'
import { colors, withAlpha } from '@/core/palette'
import { GradientView } from '@/ui-kit/GradientView'
import { useTheme } from '@/ui-kit/theme'

const ASPECT_RATIO = 1170 / 731
/** They stand a little below the edge of the screen. */
const SUNK_BY = 24
const MELT_HEIGHT = 130
const MELT = { colors: [withAlpha(colors.green600, 0), colors.green600], locations: [0, 0.75] }
const JOIN_IN = FadeInDown.delay(700).duration(240)

/** The group's friends at the foot of a won game, where they don't touch the ticket above. */
export function CheeringFriends({ freeHeight }: { freeHeight: number }) {
  const { isPhone, contentWidth, horizontalPadding } = useTheme()
  const width = isPhone ? contentWidth + 2 * horizontalPadding : contentWidth
  const height = width / ASPECT_RATIO
  if (freeHeight < height - SUNK_BY) return null
  return (
    <Animated.View
      entering={JOIN_IN}
      style={{ position: 'absolute', bottom: -SUNK_BY, alignSelf: 'center', pointerEvents: 'none' }}
    >
      <Image
        source={require('@/assets/images/setup/friends-cheering.png')}
        accessible={false}
        style={{ width, height }}
      />
      <GradientView
        gradient={MELT}
        style={{ position: 'absolute', bottom: 0, width, height: MELT_HEIGHT }}
      />
    </Animated.View>
  )
}
