import { useCallback, useEffect, useRef } from 'react'
import { StyleSheet, View } from 'react-native'
import Animated, {
  Easing,
  useSharedValue,
  withDelay,
  withRepeat,
  withTiming,
} from 'react-native-reanimated'
import { colors } from '@/core/palette'
import { hideLaunchScreen } from '@/platform/launchScreen'
import { splashPicture } from './splashPicture'

const PICTURE_SIZE = 260
const BREATHES_AFTER_MS = 3000
const BREATH = { duration: 1000, easing: Easing.inOut(Easing.ease) }

/**
 * Looks like the system's launch screen, which fades out onto it. It breathes while the game is long in
 * coming, as the picture in `public/index.html` does before it.
 */
export function AnimatedSplash() {
  const isHandedOver = useRef(false)

  const handOver = useCallback(() => {
    if (isHandedOver.current) return
    isHandedOver.current = true
    // Where there is no launch screen, nothing has to be hidden.
    hideLaunchScreen().catch(() => {})
  }, [])
  const opacity = useSharedValue(1)
  useEffect(() => {
    opacity.set(withDelay(BREATHES_AFTER_MS, withRepeat(withTiming(0.5, BREATH), -1, true)))
  }, [opacity])
  // A quick start may leave this picture before the phone tells that it is laid out.
  useEffect(() => handOver, [handOver])

  return (
    <View style={styles.page} onLayout={handOver}>
      <Animated.Image
        source={splashPicture}
        style={[styles.picture, { opacity }]}
        resizeMode="contain"
      />
    </View>
  )
}

const styles = StyleSheet.create({
  page: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.black,
  },
  picture: { width: PICTURE_SIZE, height: PICTURE_SIZE },
})
