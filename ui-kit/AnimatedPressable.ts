import Animated from 'react-native-reanimated'
import { Pressable } from './Pressable'

/** A pressable that takes animated styles. */
export const AnimatedPressable = Animated.createAnimatedComponent(Pressable)
