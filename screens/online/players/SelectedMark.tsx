import { View } from 'react-native'
import Animated, { FadeOut, useAnimatedStyle } from 'react-native-reanimated'
import { useTheme } from '@/ui-kit/theme'
import { useSelectionPop } from '@/ui-kit/useSelectionPop'
import { VoteCheckBadge } from '@/ui-kit/VoteCheckBadge'
import { TILE_RADIUS } from './tile'

const RING_WIDTH = 2
const RING_GAP = 2
const LEAVES = FadeOut.duration(100)

/** A ring and a check mark over the card that is chosen. */
export function SelectedMark() {
  const { colors, isPhone } = useTheme()
  const pop = useSelectionPop(true)
  const ring = useAnimatedStyle(() => ({ opacity: Math.min(1, pop.get()) }))
  const overhang = RING_WIDTH + RING_GAP
  return (
    <Animated.View
      exiting={LEAVES}
      style={{ position: 'absolute', inset: 0, pointerEvents: 'none' }}
    >
      <Animated.View
        style={[
          {
            position: 'absolute',
            inset: -overhang,
            borderWidth: RING_WIDTH,
            borderRadius: TILE_RADIUS + overhang,
            borderColor: colors.white,
          },
          ring,
        ]}
      />
      <View style={{ position: 'absolute', top: 10, end: 9 }}>
        <VoteCheckBadge selected size={isPhone ? 28 : 32} />
      </View>
    </Animated.View>
  )
}
