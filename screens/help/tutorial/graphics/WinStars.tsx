import { StyleSheet } from 'react-native'
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated'
import Svg, { Path } from 'react-native-svg'
import { STARS, type Star, starAt } from './voteMotion'

const STAR_PATH =
  'M6 0C7.0287 2.77968 9.22032 4.9713 12 6C9.22032 7.0287 7.0287 9.22032 6 12' +
  'C4.9713 9.22032 2.77968 7.0287 0 6C2.77968 4.9713 4.9713 2.77968 6 0Z'

interface WinStarsProps {
  progress: SharedValue<number>
}

export function WinStars({ progress }: WinStarsProps) {
  return STARS.map((star) => <WinStar key={star.appearAt} star={star} progress={progress} />)
}

function WinStar({ star, progress }: WinStarsProps & { star: Star }) {
  const { box, size, left, top, color } = star
  return (
    <Animated.View
      style={[
        styles.star,
        { start: left, top, width: box, height: box },
        useAnimatedStyle(() => starAt(progress.get(), star)),
      ]}
    >
      <Svg aria-hidden width={size} height={size} viewBox="0 0 12 12">
        <Path d={STAR_PATH} fill={color} />
      </Svg>
    </Animated.View>
  )
}

const styles = StyleSheet.create({
  star: { position: 'absolute', alignItems: 'center', justifyContent: 'center' },
})
