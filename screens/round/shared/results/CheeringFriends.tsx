import { Image } from 'react-native'
import Animated, { FadeInDown } from 'react-native-reanimated'
import { colors, withAlpha } from '@/core/palette'
import { GradientView } from '@/ui-kit/GradientView'
import { Bouncing } from '@/ui-kit/scenes/Idle'
import { useTheme } from '@/ui-kit/theme'

const ASPECT_RATIO = 1170 / 731
/** They stand below the edge of the screen: a little, or deeper where there is less room. */
const LEAST_SUNK = 24
const LEAST_VISIBLE_SHARE = 0.7
const GAP_ABOVE = 8
const MELT_HEIGHT = 106
const MELT = { colors: [withAlpha(colors.green600, 0), colors.green600], locations: [0, 0.92] }
const JOIN_IN = FadeInDown.delay(700).duration(240)

/** The group's friends at the foot of a won game, where they don't touch the ticket above. */
export function CheeringFriends({ freeHeight }: { freeHeight: number }) {
  const { columnWidth: width } = useTheme()
  const height = width / ASPECT_RATIO
  const visibleHeight = Math.min(height - LEAST_SUNK, freeHeight - GAP_ABOVE)
  if (visibleHeight < height * LEAST_VISIBLE_SHARE) return null
  return (
    <Animated.View
      entering={JOIN_IN}
      style={{
        position: 'absolute',
        bottom: 0,
        alignSelf: 'center',
        width,
        height: visibleHeight,
        overflow: 'hidden',
        pointerEvents: 'none',
      }}
    >
      <Bouncing>
        <Image
          source={require('@/assets/images/setup/friends-cheering.png')}
          accessible={false}
          style={{ width, height }}
        />
      </Bouncing>
      <GradientView
        gradient={MELT}
        style={{ position: 'absolute', bottom: 0, width, height: MELT_HEIGHT }}
      />
    </Animated.View>
  )
}
