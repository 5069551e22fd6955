import type { ReactNode } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'
import { useVibration } from '@/services/vibration'
import { AnimatedPressable } from './AnimatedPressable'
import type { PressableProps } from './Pressable'
import { TouchSlop } from './TouchSlop'
import { usePressFeedback } from './usePressFeedback'

const SMALLEST_TOUCH_AREA = 50
const BOUNCE = { damping: 6, stiffness: 40, mass: 1 }

interface IconButtonProps extends Omit<PressableProps, 'style' | 'children'> {
  /** What screen readers say: an icon has no words. */
  'aria-label': string
  /** The icon. */
  children?: ReactNode
  size?: number
  withVibration?: boolean
  pressedScale?: number
  /** The side on which the icon, not its box, lines up with the edge of the content. */
  edge?: 'start' | 'end'
  /** Drawn width of the icon. */
  iconWidth?: number
  style?: StyleProp<ViewStyle>
}

/** The holder of the icons in headers and toolbars. */
export function IconButton({
  children,
  onPress,
  size = 30,
  withVibration = true,
  pressedScale = 0.85,
  edge,
  iconWidth = size,
  style,
  ...pressable
}: IconButtonProps) {
  const { triggerVibration } = useVibration()
  const press = usePressFeedback({ pressedScale, spring: BOUNCE })
  const slop = Math.max(0, (SMALLEST_TOUCH_AREA - size) / 2)
  const overhang = (iconWidth - size) / 2
  return (
    <AnimatedPressable
      role="button"
      hitSlop={slop}
      {...pressable}
      onPress={(event) => {
        if (withVibration) triggerVibration()
        onPress?.(event)
      }}
      onPressIn={press.onPressIn}
      onPressOut={press.onPressOut}
      style={[
        {
          width: size,
          height: size,
          borderRadius: size / 2,
          alignItems: 'center',
          justifyContent: 'center',
        },
        edge === 'start' && { marginStart: overhang },
        edge === 'end' && { marginEnd: overhang },
        style,
        press.animatedStyle,
      ]}
    >
      <TouchSlop size={slop} />
      {children}
    </AnimatedPressable>
  )
}
