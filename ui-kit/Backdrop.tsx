import { useState } from 'react'
import { Pressable, type ViewStyle } from 'react-native'
import Animated, { type AnimatedStyle } from 'react-native-reanimated'
import { colors, withAlpha } from '@/core/palette'

/** The second of two quick taps on what opens a sheet falls on its backdrop within this time. */
const SECOND_TAP_WITHIN_MS = 400

interface BackdropProps {
  opacity?: number
  /** The motion of the sheet's owner. */
  style?: AnimatedStyle<ViewStyle>
  onPress: () => void
}

/** The dark behind a sheet. A tap on it closes the sheet. */
export function Backdrop({ opacity = 0.6, style, onPress }: BackdropProps) {
  const [openedAt] = useState(Date.now)
  return (
    <Animated.View style={[{ position: 'absolute', inset: 0 }, style]}>
      <Pressable
        // Keys and screen readers close the sheet with its own button.
        accessible={false}
        tabIndex={-1}
        onPress={() => Date.now() - openedAt > SECOND_TAP_WITHIN_MS && onPress()}
        style={{ flex: 1, backgroundColor: withAlpha(colors.black, opacity) }}
      />
    </Animated.View>
  )
}
