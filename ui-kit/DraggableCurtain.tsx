import type { ReactNode } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'
import type { GestureType } from 'react-native-gesture-handler'
import Animated, { type AnimatedStyle } from 'react-native-reanimated'
import { GestureDetector } from '@/platform/GestureDetector'
import { ScallopedHem } from './ScallopedHem'
import { Stage } from './Stage'
import { useFullStageSize, useWings } from './stageSize'

interface DraggableCurtainProps {
  panGesture: GestureType
  /** Moves the curtain. */
  curtainAnimatedStyle: StyleProp<AnimatedStyle<StyleProp<ViewStyle>>>
  backgroundColor: string
  /** The color that the curtain's content has at its foot, where that isn't the background's. */
  hemColor?: string
  children?: ReactNode
}

/** A cover as high as the screen. Whoever uses it decides how it follows the finger. */
export function DraggableCurtain({
  panGesture,
  curtainAnimatedStyle,
  backgroundColor,
  hemColor = backgroundColor,
  children,
}: DraggableCurtainProps) {
  const { height } = useFullStageSize()
  const marginHorizontal = -useWings()
  return (
    <GestureDetector gesture={panGesture}>
      <Animated.View
        style={[
          { position: 'absolute', top: 0, start: 0, end: 0, height, marginHorizontal },
          curtainAnimatedStyle,
          { backgroundColor },
        ]}
      >
        <Stage>{children}</Stage>
        <ScallopedHem color={hemColor} />
      </Animated.View>
    </GestureDetector>
  )
}
