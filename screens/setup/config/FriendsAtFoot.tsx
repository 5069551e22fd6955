import { Image } from 'react-native'
import Animated, { FadeIn, FadeOut } from 'react-native-reanimated'
import { colors, withAlpha } from '@/core/palette'
import { GradientView } from '@/ui-kit/GradientView'
import { Breathing } from '@/ui-kit/scenes/Idle'
import { useTheme } from '@/ui-kit/theme'

const ASPECT_RATIO = 1170 / 731
const LEAST_FREE_HEIGHT = 230
/** They stand a little below the edge of the screen. */
const SUNK_BY = 24
const MELT_HEIGHT = 130
const MELT = { colors: [withAlpha(colors.red400, 0), colors.red400], locations: [0, 0.75] }
const APPEAR = FadeIn.duration(240)
const LEAVE = FadeOut.duration(160)

/** Five friends behind the main button, where they have room enough not to touch a row. */
export function FriendsAtFoot({ freeHeight }: { freeHeight: number }) {
  const { columnWidth: width } = useTheme()
  const height = width / ASPECT_RATIO
  if (freeHeight < Math.max(LEAST_FREE_HEIGHT, height)) return null
  return (
    <Animated.View
      entering={APPEAR}
      exiting={LEAVE}
      style={{ position: 'absolute', bottom: -SUNK_BY, alignSelf: 'center', pointerEvents: 'none' }}
    >
      <Breathing>
        <Image
          source={require('@/assets/images/setup/friends.png')}
          accessible={false}
          style={{ width, height }}
        />
      </Breathing>
      <GradientView
        gradient={MELT}
        style={{ position: 'absolute', bottom: 0, width, height: MELT_HEIGHT }}
      />
    </Animated.View>
  )
}
