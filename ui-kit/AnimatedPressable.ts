import { Pressable } from 'react-native'
import Animated from 'react-native-reanimated'

/** A pressable that takes animated styles. */
export const AnimatedPressable = Animated.createAnimatedComponent(Pressable)
