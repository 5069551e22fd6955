import { Image, StyleSheet } from 'react-native'
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated'
import { colors, withAlpha } from '@/core/palette'

const BLUR_RADIUS = 25

export interface BlurredBackdropProps {
  /** A picture of what lies behind; without one there is only the dark layer. */
  snapshot: string | null
  opacity: SharedValue<number>
}

export function BlurredBackdrop({ snapshot, opacity }: BlurredBackdropProps) {
  const fade = useAnimatedStyle(() => ({ opacity: opacity.get() }))
  return (
    <Animated.View style={[styles.layer, fade]}>
      {snapshot && (
        <Image
          source={{ uri: snapshot }}
          blurRadius={BLUR_RADIUS}
          style={StyleSheet.absoluteFill}
        />
      )}
      <Animated.View style={[styles.layer, styles.dark]} />
    </Animated.View>
  )
}

const styles = StyleSheet.create({
  layer: { position: 'absolute', inset: 0, pointerEvents: 'none' },
  dark: { backgroundColor: withAlpha(colors.black, 0.7) },
})
