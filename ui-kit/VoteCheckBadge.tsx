import { View } from 'react-native'
import Animated, { Extrapolation, interpolate, useAnimatedStyle } from 'react-native-reanimated'
import Svg, { Path } from 'react-native-svg'
import { colors } from '@/core/palette'
import { useSelectionPop } from './useSelectionPop'

const HIDDEN_SCALE = 0.72

interface VoteCheckBadgeProps {
  size?: number
  selected: boolean
  fill?: string
  checkColor?: string
}

/** A check mark that pops up on what is chosen. */
export function VoteCheckBadge({
  size = 28,
  selected,
  fill = colors.white,
  checkColor = colors.gray900,
}: VoteCheckBadgeProps) {
  const pop = useSelectionPop(selected)
  const disc = useAnimatedStyle(() => ({
    opacity: Math.min(1, pop.get()),
    transform: [{ scale: HIDDEN_SCALE + (1 - HIDDEN_SCALE) * pop.get() }],
  }))
  const check = useAnimatedStyle(() => ({
    opacity: interpolate(pop.get(), [0.55, 0.9], [0, 1], Extrapolation.CLAMP),
  }))
  return (
    <View style={{ width: size, height: size, pointerEvents: 'none' }}>
      <Animated.View
        style={[
          { position: 'absolute', inset: 0, borderRadius: size / 2, backgroundColor: fill },
          disc,
        ]}
      />
      <Animated.View style={check}>
        <Svg aria-hidden width={size} height={size} viewBox="0 0 28 28" fill="none">
          <Path
            d="M8.3 14.2L12.4 18.5L20.7 9.9"
            stroke={checkColor}
            strokeWidth={2.86}
            strokeLinecap="round"
            strokeLinejoin="round"
          />
        </Svg>
      </Animated.View>
    </View>
  )
}
